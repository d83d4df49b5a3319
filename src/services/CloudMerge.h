#pragma once
#include "state/GameData.h"

// What of the player's progress follows them from device to device, and whose value counts when both have one. The
// records of the account may come from other versions of the game: a list of fixed length keeps it and takes what both
// have, and what the account's record lacks stays as it is on the device.
namespace ZARN_QOX::CloudMerge {

// What a record holds before the account's text is read into it: the device's own values, and nothing in lists, whose
// defaults would look like progress.
void Prepare(GameData& cloud, const GameData& device);
inline void Prepare(LevelData&, const LevelData&) {}

// The first meeting of device and account: the device gets the best of both.
void Pull(const GameData& cloud, GameData& device);
void Pull(const LevelData& cloud, LevelData& device);
// From then on the account follows the device, and only completed levels go both ways.
void Push(GameData& device, GameData& cloud);
void Push(LevelData& device, LevelData& cloud);
// The player wants what the account has.
void Restore(const GameData& cloud, GameData& device);
void Restore(LevelData cloud, LevelData& device);  // the whole map

}  // namespace ZARN_QOX::CloudMerge
