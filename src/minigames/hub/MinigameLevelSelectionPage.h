#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "state/GameData.h"

namespace ZARN_QOX {

class MiniGameLevel;

// The levels of a mini-game, with the stars of those that the player has won.
class MinigameLevelSelectionPage : public engine::Component {
 public:
  List<Ref<MiniGameLevel>> miniGameLevels;
  MiniGameType::MiniGameName miniGameName = {};
  std::string GreenTv, RedTv;  // the window of a level with stars, and of any other
  Ref<engine::Text> goldCoinText;
  List<Shared<MiniGamesData>> miniGamesDatas;
  int levelCount = 0;
  Ref<Object> firstRow;  // copied until there is a window for each level

  void updateminiGamesDatas();
  List<Shared<MiniGamesData>> GetSortedMiniGames() const;

  void OnCreated() override;
  void OnEnabled() override { updateminiGamesDatas(); }

  FIELDS(miniGameName, GreenTv, RedTv, goldCoinText, levelCount, firstRow)
  OPERATIONS(updateminiGamesDatas)
};

}  // namespace ZARN_QOX
