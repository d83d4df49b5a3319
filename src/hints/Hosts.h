#pragma once
#include <initializer_list>

#include "engine/Button.h"
#include "level/Names.h"

namespace QM_Common {

// What the hosts of puzzles, riddles, small games and hunts share.
namespace Hosts {

// Parts and buttons that a scene leaves out are skipped.
void Show(std::initializer_list<Ref<Object>> parts, bool value);

template <class Host>
void Bind(Host* host, const Ref<engine::Button>& button, void (Host::*answer)()) {
  if (button) button->click.Add(host, answer);
}

// The game manager of the level, once it is there.
QMGameManager* GameManagerOf(const Ref<BaseLevelManager>& level);

// However often a host is opened, it hears of stops and continuations once.
template <class Host>
void Listen(Host* host, Event<>& event, void (Host::*answer)(), bool on) {
  event.Remove(host, answer);
  if (on) event.Add(host, answer);
}

void SolveHint(const Ref<BaseLevelManager>& level, int hintID);  // -1: none

// For what was finished without a skip, if the game pays for that at all.
void Reward(const Ref<BaseLevelManager>& level, bool isSkipped, int coins);

constexpr float resetSeconds = 1.5f;     // touches are blocked while a game returns to its beginning
constexpr float celebrationSeconds = 4;  // of the animation after a win

}  // namespace Hosts

}  // namespace QM_Common
