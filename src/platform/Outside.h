#pragma once
#include <string>

#include "engine/Json.h"
#include "engine/Task.h"

namespace platform {

// How the services outside the program answer; each of their operations begins with it: "SavedGames.Read". It ends a
// frame later, or as a test wants it.
engine::Task<> Answer(std::string operation);
// For a service that answers at once: with what a test wants the operation to fail, or empty.
std::string FailureOf(const std::string& operation);

// For tests: what becomes of an operation, or of all of a service: a text to fail with, or seconds to be late.
//   game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill", "SavedGames": 3})"));
void SetAnswers(engine::Json answers);

}  // namespace platform
