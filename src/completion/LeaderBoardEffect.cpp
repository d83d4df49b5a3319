/*
 * Draws the leaderboard panel and runs its buttons and movements. The reading code fills the lists
 * of names, times and ranks and then calls one of the callbacks here, which turn them into rows;
 * UpdateRank does the same for the player's own rank and time. Row 0 of the main board is kept for
 * the player, and the fastest follow from row 1.
 */
#include "completion/LeaderBoardEffect.h"

#include "completion/ScoreRows.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Tween.h"
#include "platform/GameAccount.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LeaderBoardEffect)

using namespace UTF;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// Nobody finishes a level that fast.
bool IsPossible(long milliseconds) { return milliseconds > UtilityData::LEADERBOARD_REPORT_RESTRICT_VALUE; }

}  // namespace

void LeaderBoardEffect::OnFirstFrame() {
  Write(LevelNumberText, UtilityClass::GetCurrentLevelNumberFromCategory(DataManager::Instance->gameData));
  QM_Common::Bind(this, exitBtn, &LeaderBoardEffect::CloseFunc);
  QM_Common::Bind(this, ShowLeaderboardBtn, &LeaderBoardEffect::ShowLeaderBoardCurrentLevel);
  QM_Common::Bind(this, RefreshBtn, &LeaderBoardEffect::Refresh);
  // The throbber has its own binding, so it also appears when Refresh returns early because a read
  // is under way. It goes after 3 seconds, whether or not an answer has come.
  QM_Common::Bind(this, RefreshBtn, &LeaderBoardEffect::ShowLoadingThrobber);
}
// Without this, the next level's report would still take the time of a skipped level.
void LeaderBoardEffect::OnDisabled() { UtilityData::LEVEL_SKIPED = 0; }

// Rows

void LeaderBoardEffect::CreateScoreEntry(const std::string& name, const std::string& time, int row) {
  if (scoreBoardObjects.IsIndex(row)) ScoreRows::Fill(*scoreBoardObjects[row], name, time);
}
void LeaderBoardEffect::CreateScoreEntryLocalUser(const std::string& name, const std::string& time,
                                                  const std::string& rank, int row) {
  if (scoreBoardObjects.IsIndex(row)) ScoreRows::Fill(*scoreBoardObjects[row], name, time, rank);
}
void LeaderBoardEffect::CreateScoreEntryFriends(const std::string& name, const std::string& time,
                                                const std::string& rank, int row) {
  if (scoreBoardObjectsFriends.IsIndex(row)) ScoreRows::Fill(*scoreBoardObjectsFriends[row], name, time, rank);
}

void LeaderBoardEffect::UpdateRank() {
  // A rank of 0 or less means there is none to show, so its text is hidden. A rank of 12 is
  // written as "12." in the row and as "12" in PlayerRankText.
  SetShown(myRankText ? Ref<Object>(myRankText->Owner()) : nullptr, myRank > 0);
  const std::string name = platform::GameAccount::Name(), time = ScoreRows::Written(myScore),
                    rank = engine::ToText(myRank);
  Write(myRankText, rank + ".");
  CreateScoreEntryLocalUser(name, time, rank + ".", 0);
  ScoreRows::WriteName(PlayerNameText, name);
  Write(PlayerRankText, rank);
  Write(PlayerScoreText, time);
}

void LeaderBoardEffect::AllDataLoadedCallback() {
  ShowTop();
  if (!userNames.IsEmpty()) DataManager::Instance->LeaderBoardDataFetched.Raise(true);
}
// A refresh redraws the rows but doesn't raise LeaderBoardDataFetched again.
void LeaderBoardEffect::AllDataLoadedCallbackRefresh() { ShowTop(); }
// The first row is the player's own, so the last of the list has none.
void LeaderBoardEffect::ShowTop() {
  Owner().Activate(true);
  engine::Log::Info("All data loaded. " + engine::ToText(userNames.Count()));
  // The row moves on only after a possible time, so skipped entries leave no gap. With four
  // entries, the first of them impossible, the second and third go to rows 1 and 2.
  int row = 1;
  for (int i = 0; i < userNames.Count() - 1; ++i)
    if (IsPossible(scores[i])) CreateScoreEntry(userNames[i], ScoreRows::Written(scores[i]), row++);
}
void LeaderBoardEffect::AllDataLoadedCallbackFriends() {
  // Friends have separate rows that start at 0. None is set aside for the player, so the last
  // entry is drawn as well.
  for (int i = 0; i < userNamesFriends.Count(); ++i)
    if (IsPossible(scoresFriends[i]))
      CreateScoreEntryFriends(userNamesFriends[i], ScoreRows::Written(scoresFriends[i]),
                              engine::ToText(ranksFriends[i]) + ".", i);
}

// The panel

void LeaderBoardEffect::CloseFunc() {
  if (animator) animator->Trigger("LowToUp");
  // The object stays active for half a second so that the closing animation can be seen;
  // deactivating it at once would cut it off.
  CallLater(&LeaderBoardEffect::CloseObj, 0.5f);
}
void LeaderBoardEffect::CloseObj() { Owner().Activate(false); }
void LeaderBoardEffect::ShowLoadingThrobber() {
  SetShown(LoadingThrobber, true);
  CallLater(&LeaderBoardEffect::HideLoadingThrobber, 3);
}
void LeaderBoardEffect::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

engine::Routine LeaderBoardEffect::ScaleInRoutine() {
  for (int i = 0; i < scoreBoardObjects.Count(); ++i) {
    const Ref<Object> row = scoreBoardObjects[i];
    row->Activate(true);
    // The scale drops to zero in the same step that activates the row, so it isn't seen at full
    // size first. Each row waits for the one before; the first grows to 1 and the others to 0.9.
    row->SetLocalScale({0, 0, 0});
    co_await engine::Tweens::Scale(*row, i == 0 ? 1 : 0.9f, scaleDuration).With(engine::Ease::Linear);
  }
}
// The normalised position is 0 at the bottom of the list and 1 at the top.
void LeaderBoardEffect::ScrollTillEnd() { ScrollTo(0); }
void LeaderBoardEffect::Scrolltotop() { ScrollTo(1); }
void LeaderBoardEffect::ScrollTo(float place) {
  if (!scrollRect) return;
  engine::Tweens::Value(*this, scrollRect->NormalisedPosition().y, place, scrollDuration, [this](float value) {
    scrollRect->SetVerticalPosition(value);
  }).With(engine::Ease::Linear);
}
void LeaderBoardEffect::MoveObj() {
  if (scoreBoardRects.IsEmpty() || !scoreParentRect) return;
  engine::Tweens::MoveAnchoredY(*scoreBoardRects.Last(), scoreParentRect->Position().y, moveDuration)
      .With(engine::Ease::Linear);
}

}  // namespace ZARN_QOX
