/*
 * Starts either the played game or the Google tests, for which it loads the settings and appends
 * FreshStart; that listener resets the engine's shared state and clears the test's folder around
 * each test.
 */
#include <gtest/gtest.h>

#include <iostream>

#include "engine/Files.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "platform/Settings.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"
#include "tests/PlayedGame.h"
#include "tests/Player.h"

namespace {

// A test finds scenes and other files in its own folders before those of the game, and nothing of an earlier test.
class FreshStart : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo& test) override {
    engine::Scenes::Close();
    engine::Time::SetScale(1);
    engine::Web::SetReachable(true);
    std::filesystem::remove_all(OwnFolder());
    engine::Files::SetFolder(OwnFolder() / "data");
    for (const auto& folder : Player::FoldersOf(test)) engine::Resources::AddFolder(folder);
    engine::Resources::AddFolder(OwnFolder());
  }
  void OnTestEnd(const testing::TestInfo&) override { std::filesystem::remove_all(OwnFolder()); }
};

}  // namespace

int main(int argc, char** argv) {
  // Asked before InitGoogleTest, which takes the flags it knows out of argc and argv.
  if (PlayedGame::IsWanted(argc, argv)) return PlayedGame::Run(argc, argv);
  testing::InitGoogleTest(&argc, argv);
  try {
    platform::Settings::Load();
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
  }
  // The list of listeners owns FreshStart from here on and deletes it.
  testing::UnitTest::GetInstance()->listeners().Append(new FreshStart);
  WatchErrors();
  return RUN_ALL_TESTS();
}
