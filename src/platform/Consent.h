#pragma once
#include <string>
#include <vector>

#include "engine/Task.h"

// Whether the player agrees to adverts that are chosen for them. It gates nothing: the networks ask for it themselves.
namespace platform::Consent {

enum class State { Unknown, NotRequired, Required, Obtained };
enum class Place { AsItIs, Europe, Elsewhere };  // where test devices pretend to be

struct Request {
  bool isUnderAge = false;
  Place place = Place::AsItIs;
  std::vector<std::string> testDevices{};
};

// Each throws std::runtime_error when it fails.
engine::Task<> Update(Request request);  // asks what holds for this player
bool HasForm();
State Current();
engine::Task<> LoadForm();
engine::Task<> ShowForm();  // ends when the player has answered, which is remembered

void SetState(State state, bool hasForm);  // for tests: of players who have not answered yet

}  // namespace platform::Consent
