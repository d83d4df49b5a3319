#pragma once
#include "state/GameData.h"

// What of the player's progress follows them from device to device. The records of the account may come from other
// versions of the game: a list of fixed length keeps it and takes what both have, and what the account's record lacks
// stays as it is on the device.
namespace ZARN_QOX::CloudMerge {

// What a record holds before the account's text is read into it: the device's own values, and nothing in lists, whose
// defaults would look like progress.
void Prepare(GameData& cloud, const GameData& device);
void Prepare(LevelData& cloud, const LevelData& device);

// The device gets the best of both. Joining twice changes nothing, so neither a game that is killed meanwhile nor two
// devices that send at the same time lose anything.
void Join(const GameData& cloud, GameData& device);
void Join(const LevelData& cloud, LevelData& device);
// The account follows the device, and only completed levels go both ways.
void Push(GameData& device, GameData& cloud);
void Push(LevelData& device, LevelData& cloud);
// The player wants what the device has.
void Replace(const GameData& device, GameData& cloud);
void Replace(const LevelData& device, LevelData& cloud);
// The player wants what the account has. Both sides are one then: what is spent next isn't brought back.
void Restore(const GameData& cloud, GameData& device);
void Restore(LevelData cloud, LevelData& device);  // the whole map

}  // namespace ZARN_QOX::CloudMerge
