/*
 * Shows a level with its time as a choice on the challenge page. Initialize derives the category
 * and chapter from the level number, and a press hands all of it to the page that was given there.
 */
#include "social/challenges/ChallengeLevelItem.h"

#include "engine/Class.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/challenges/Challenges.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::ChallengeLevelItem)

using namespace UTF;

namespace ZARN_QOX {

void ChallengeLevelItem::OnCreated() { QM_Common::Bind(this, ChallengeLevelButton, &ChallengeLevelItem::SelectLevel); }

void ChallengeLevelItem::Initialize(int level, int seconds, Ref<ChallengeFriendsMainMenu> page) {
  LevelNo = level;
  LevelTimer = seconds;
  challengeFriendsMainMenu = std::move(page);
  // The category comes first because the chapter's name is looked up by it.
  Category = static_cast<EnumLevelCategory>(UtilityClass::GetCategoryFromLevelNumber(level));
  ChapterName = UtilityClass::GetLevelCategoryProperName(Category);
  QM_Common::Write(LevelName, Challenges::NameOf(level));
  QM_Common::Write(LevelTime, UtilityClass::SecondsToHoursFormat(seconds));
}

void ChallengeLevelItem::SelectLevel() {
  // Passes itself too, so the page can call ChangeState on the chosen row.
  challengeFriendsMainMenu->ShowFriendsListForLevelChallenge(LevelNo, Category, LevelTimer, this);
}
// Button and sign are opposites: false locks the button and shows the sign.
void ChallengeLevelItem::ChangeState(bool value) {
  QM_Common::SetClickable(ChallengeLevelButton, value);
  QM_Common::SetShown(ChosenSign, !value);
}

}  // namespace ZARN_QOX
