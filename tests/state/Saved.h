#pragma once
#include "engine/Files.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "tests/Player.h"

// The records of a played game, read and written while it is closed.
template <class Record>
Record Saved(const Player& game, const std::string& file) {
  engine::Files::SetFolder(game.DataFolder());
  Record record;
  EXPECT_TRUE(ZARN_QOX::EncryptedFile::Load(file, record));
  return record;
}
template <class Record>
void Save(const Player& game, const std::string& file, const Record& record) {
  engine::Files::SetFolder(game.DataFolder());
  ZARN_QOX::EncryptedFile::Save(file, record);
}

// Changes the player's record between two runs: the next step starts the game with it.
template <class Change>
void ChangePlayer(Player& game, Change change) {
  game.Wait(0.05f);  // makes the records of a new player
  game.Quit();
  auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  change(player);
  Save(game, "GameData.json", player);
}

// Home asks a new player how they want to play, welcomes them, and gives something each day. Here all that is done, and
// nothing opens by itself until the next day.
inline void AnswerHome(ZARN_QOX::GameData& player) {
  player.IsOldUsers = player.IsDifficultSelected = player.StartingWelcomeBonusClaimed = player.ondayOfferPopUp = true;
  player.DailyGiftOffer.completed = true;
}

// Home also asks whoever is signed out for a name, once.
inline void TellName(Player& game) {
  game.WaitFor("create-user/question/yes");
  game.Click("create-user/question/yes");
}
