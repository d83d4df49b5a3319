#pragma once
#include <string>

#include "engine/List.h"
#include "engine/Task.h"
#include "state/GameData.h"

namespace ZARN_QOX {

struct GameEntry {
  std::string Name, Link;  // of its picture, without ending, and of its store page
};

// Lists and pictures of the games that are recommended. Both are fetched from the promotion servers once and kept until
// these announce newer ones.
namespace PromotedGames {

const List<GameEntry>& ListOf(FullPromotionType type);

engine::Task<bool> LoadLists();
// The numbers that the servers announce: a new one stands for new lists and pictures.
engine::Task<List<int>> LoadNumbers(std::string primaryUrl, std::string fallbackUrl);
// Answers the name to show it by; empty when there is none.
engine::Task<std::string> LoadPicture(std::string name);
bool IsFetchingPictures();
void Forget();  // what is stored; the next requests fetch it anew

}  // namespace PromotedGames

}  // namespace ZARN_QOX
