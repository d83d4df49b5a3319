#pragma once
#include <string>
#include <vector>

#include "engine/Task.h"
#include "platform/GameAccount.h"

// Boards of times that older chapters keep with the player's account.
namespace ZARN_QOX::DeviceBoards {

std::string Of(int level);               // empty: the level has none there
bool MayRead(const std::string& board);  // only who is signed in

struct Place {
  std::string name;
  int time;  // milliseconds
  int rank;
};
// The first ones of a board that counts in so many milliseconds, without those whom nobody knows any more. Throws where
// it is awaited when the board can't be read.
engine::Task<std::vector<Place>> Read(std::string board, int count,
                                      platform::GameAccount::Of of = platform::GameAccount::Of::All, int unit = 1);

}  // namespace ZARN_QOX::DeviceBoards
