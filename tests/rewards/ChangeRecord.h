#pragma once
#include "engine/Files.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "tests/Player.h"

// Changes the player's record while the game is closed. The next step starts it with that.
template <class Change>
void ChangeRecord(Player& game, Change change) {
  game.Wait(0.05f);  // makes the records of a new player
  game.Quit();
  engine::Files::SetFolder(game.DataFolder());
  ZARN_QOX::GameData player;
  ZARN_QOX::EncryptedFile::Load("GameData.json", player);
  change(player);
  ZARN_QOX::EncryptedFile::Save("GameData.json", player);
}

// Home asks a new player how they want to play, and welcomes them. Here that is done.
inline void KnowsHome(ZARN_QOX::GameData& player) {
  player.IsDifficultSelected = player.StartingWelcomeBonusClaimed = player.ondayOfferPopUp = true;
}
