#pragma once
#include "engine/Ref.h"
#include "level/Names.h"

namespace QM_Common {

// What the hosts of puzzles, riddles, small games and hunts share.
namespace Hosts {

// The game manager of the level, once it is there.
QMGameManager* GameManagerOf(const Ref<BaseLevelManager>& level);

// Begins or ends to hear an event; who begins twice hears it once.
template <class Owner, class Event, class Answer>
void Listen(Owner* owner, Event& event, Answer answer, bool on) {
  event.Remove(owner, answer);
  if (on) event.Add(owner, answer);
}

void SolveHint(const Ref<BaseLevelManager>& level, int hintID);  // -1: none

// For what was finished without a skip, if the game pays for that at all.
void Reward(const Ref<BaseLevelManager>& level, bool isSkipped, int coins);

constexpr float resetSeconds = 1.5f;     // touches are blocked while a game returns to its beginning
constexpr float celebrationSeconds = 4;  // of the animation after a win
// A skipped game reports its end sooner. One that lacks a piece stumbles over it and never does: then its host goes on.
constexpr float skipSeconds = 5;

}  // namespace Hosts

}  // namespace QM_Common
