#pragma once
#include <string>
#include <utility>
#include <vector>

#include "engine/Json.h"
#include "engine/Task.h"

// Single values that all players can reach, by paths: "referrals/DEVICE/Coins". What fails has changed nothing, and
// throws where it is awaited.
namespace platform::SharedValues {

engine::Task<> Connect();  // once, at the start; throws when there is no such service

// A number or a text; of a path with others below it all of them, by the rest of their path; none where nothing is.
engine::Task<engine::Json> Read(std::string path);
engine::Task<> Set(std::vector<std::pair<std::string, engine::Json>> values);  // all or none
engine::Task<> Remove(std::string path);                                       // with all below it
// Adds to a number, which begins with 0, and answers the sum. The same mark counts once for a path, however often it is
// tried, also after the value was removed.
engine::Task<long> Add(std::string path, long number, std::string mark);

}  // namespace platform::SharedValues
