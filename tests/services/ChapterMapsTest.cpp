/*
 * Checks how the chapter maps of phone and account are merged, and that the phone remembers having
 * met an account.
 */
#include "services/IosCloudSavedGames.h"
#include "tests/state/PlayerState.h"

namespace Cloud = ZARN_QOX::IosCloudSavedGames;
using ZARN_QOX::LevelData;

// The chapter map between two phones of the other kind.
class ChapterMaps : public PlayerState {};

TEST_F(ChapterMaps, GetStatesFromOneSideAndCompletedLevelsFromBoth) {
  LevelData phone, account;
  // Gives one side lists of three levels, with the state at the first level and 3 at the completed
  // one.
  const auto fill = [](LevelData& side, int state, int completed) {
    for (List<int>* list : {&side.QM1LevelState, &side.QM1LevelStars, &side.QM1LevelCompleted, &side.QM13LevelState,
                            &side.QM13LevelStars, &side.QM13LevelCompleted})
      *list = {0, 0, 0};
    side.QM1LevelState[0] = side.QM13LevelState[0] = state;
    side.QM1LevelCompleted[completed] = side.QM13LevelCompleted[completed] = 3;
  };
  fill(phone, 4, 0);
  fill(account, 1, 2);
  Cloud::MergeLoadedDataIntoLocal(account, phone);
  EXPECT_EQ(phone.QM1LevelState[0], 1);
  // The phone has {3, 0, 0} and the account {0, 0, 3}, so both sides end with {3, 0, 3}. The state
  // isn't joined: the account's 1 replaces the phone's 4.
  EXPECT_EQ(phone.QM1LevelCompleted, (List<int>{3, 0, 3}));
  EXPECT_EQ(account.QM1LevelCompleted, (List<int>{3, 0, 3}));
  EXPECT_EQ(phone.QM13LevelState[0], 4);  // only the first twelve chapters
  EXPECT_EQ(phone.QM13LevelCompleted, (List<int>{3, 0, 0}));
}

TEST_F(ChapterMaps, KnowWhenTheyHaveMetTheAccount) {
  LevelData account;
  Cloud::UpdateLocalLevelData(account);
  // Reloading shows that the flag was saved, even for an account with empty lists.
  Reload();
  EXPECT_TRUE(map.FirstTimeLogin);
}
