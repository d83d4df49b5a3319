/*
 * Lays the levels of the current chapter along a horizontal path and scrolls it to where the
 * player stands. Enabling fills the buttons from the level data and connects those in use; later
 * changes of data fill them again without connecting them twice. The width, the end of the path
 * and the place to scroll to come from tables chosen by the number of levels. Disabling leaves the
 * events and takes the click handlers off, so that the next enabling starts afresh.
 */
#include "menu/NewLevelSelectionManager.h"

#include <algorithm>
#include <stdexcept>

#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Picture.h"
#include "engine/ScrollView.h"
#include "engine/Text.h"
#include "menu/NewLevelSelect.h"
#include "pages/PopUpPage.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::NewLevelSelectionManager)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

DataManager& Manager() { return *DataManager::Instance; }
EnumLevelCategory Chapter() { return Manager().gameData.CurrentLevelCategory; }

// How long the path is, and where the things behind its end stand, by the number of levels.
struct PathSize {
  int levels;
  float width, end;
};
constexpr PathSize sizes[] = {{10, 5200, 3000}, {16, 6800, 4600}, {19, 7620, 5400}, {20, 7900, 5700},
                              {24, 9000, 6800}, {25, 9300, 7050}, {26, 9550, 7350}};
PathSize SizeOf(int levels) {
  for (const PathSize& size : sizes)
    if (size.levels == levels) return size;
  // Only exact counts match above. A chapter of 12 levels, say, ends up here with width 0 and end
  // 3000, so a new length needs an entry of its own.
  return {levels, 0, 3000};
}

// The part of the path that shows a level, by the last level that is seen there.
struct Stop {
  int last;
  float place;
};
constexpr Stop shortPath[] = {{1, 0}, {3, 0.2f}, {5, 0.3f}, {7, 0.4f}, {10, 0.6f}};
constexpr Stop middlePath[] = {{1, 0}, {3, 0.1f}, {5, 0.2f}, {7, 0.3f}, {9, 0.4f}, {11, 0.5f}, {15, 0.6f}};
constexpr Stop longPath[] = {{2, 0}, {5, 0.1f}, {8, 0.2f}, {11, 0.3f}, {14, 0.4f}, {17, 0.5f}, {20, 0.6f}, {24, 0.7f}};
template <size_t count>
float PlaceOf(int number, const Stop (&stops)[count], float otherwise) {
  // The stops rise, so the first one that reaches the number wins: on longPath, level 10 passes 2,
  // 5 and 8 and stops at 11, which gives 0.3.
  if (number >= 1)
    for (const Stop& stop : stops)
      if (number <= stop.last) return stop.place;
  return otherwise;
}
float PlaceOf(int number, int levels) {
  if (levels <= 10) return PlaceOf(number, shortPath, 0);
  if (levels <= 15) return PlaceOf(number, middlePath, 0);
  if (levels <= 20) return number > 20 ? 0 : PlaceOf(number, longPath, 0);
  // The table ends at level 24, and the last argument serves the levels behind it: level 25 of 25
  // gets 1, level 25 of 26 gets 0.8.
  return PlaceOf(number, longPath, levels <= 25 ? 1 : 0.8f);
}

}  // namespace

void NewLevelSelectionManager::OnEnabled() {
  if (!DataManager::Instance) return;
  shown.Join(&DataManager::OnUIUpdate, this, &NewLevelSelectionManager::UpdateUIChanges);
  shown.Join(&DataManager::OnLevelUnlocked, this, &NewLevelSelectionManager::OpenNextLevelOnUnlock);
  AddState(Chapter());
}
void NewLevelSelectionManager::OnDisabled() {
  shown.Leave();
  RemoveListenter();
}
void NewLevelSelectionManager::OnFirstFrame() {
  if (DataManager::Instance) GetTargetCurrentLevelPos(0);  // the path has its place on the screen only now
  if (BestGamesLinkButtons.Count() == 0) return;
  const std::vector<std::string> games = platform::Settings::Texts("otherGames");
  // Buttons and addresses are paired by position, and the shorter of the two ends the loop. Each
  // handler keeps a copy of its address, as the list is gone when this method returns.
  for (int i = 0; i < BestGamesLinkButtons.Count() && i < static_cast<int>(games.size()); ++i)
    BestGamesLinkButtons[i]->click.Add(this, [address = games[i]] { platform::Device::OpenAddress(address); });
}

void NewLevelSelectionManager::AddState(EnumLevelCategory chapter) {
  // Has to come first: it switches on as many buttons as the chapter has levels, and the loop
  // below skips those that are off.
  AddStateUIChanges(chapter);
  for (const Ref<NewLevelSelect>& button : LevelSelctionButtons) {
    if (!button->Owner().IsSetActive()) continue;
    button->btn->click.Add(&*button, &NewLevelSelect::LevelSelection);
    button->SetDownloader();
  }
}
void NewLevelSelectionManager::AddStateUIChanges(EnumLevelCategory chapter) {
  LevelData& map = Manager().levelData;
  const List<int>* const states = UtilityClass::GetLevelStateArrayLevelState(chapter, map);
  const List<int>* const stars = UtilityClass::GetLevelStateArrayLevelStars(chapter, map);
  const List<int>* const completed = UtilityClass::GetLevelStateArrayLevelCompleted(chapter, map);
  // Without states for the chapter the buttons, the width and the scroll position stay as they
  // are.
  if (!states) return;
  const int first = UtilityClass::GetFirstLevelNumberFromCategory(chapter);
  const int levels = UtilityClass::GetTotalNoOfLevels(chapter, map);
  for (int i = 0; i < LevelSelctionButtons.Count(); ++i) {
    NewLevelSelect& button = *LevelSelctionButtons[i];
    button.Owner().Activate(i < levels);
    if (i >= levels) continue;
    // The button holds the number counted over all chapters, its text the one within this chapter.
    // If the chapter begins at 41, the third button gets level 43 and shows 3.
    button.level = first + i;
    button.star = (*stars)[i];
    // Completion outranks the stored state, so a finished level looks finished whatever its state
    // says.
    button.currentlevelState =
        (*completed)[i] == UtilityData::COMPLETED_STATE ? UtilityData::COMPLETED_STATE : (*states)[i];
    if (button.LevelNumberText) button.LevelNumberText->Write(engine::ToText(i + 1));
    button.NewUpdateLevels();
    // The last level has no next one to lead to; with 10 levels this is the button with i = 9.
    for (const auto& line : {button.line, button.line1})
      if (line && i == levels - 1) line->Owner().Activate(false);
  }
  ChangeRectWidth(rectTransform, CalculateValue(levels), levels);
  GetTargetCurrentLevelPos(levels);
}
// Coins that arrive, say, don't take the player away from what they look at.
void NewLevelSelectionManager::UpdateUIChanges() {
  // Filling the buttons also scrolls to the target, so the place in view is noted beforehand and
  // put back if the target is the same. When progress moves the target, say from 0.2 to 0.3, the
  // new place stands.
  const float current = targetHorizontalPosition, seen = QMScrollRect ? QMScrollRect->NormalisedPosition().x : 0;
  AddStateUIChanges(Chapter());
  if (targetHorizontalPosition == current) MoveScrollViewHorizontally(seen);
}
// Goes over all buttons, not just the active ones, since a button may have been switched off after
// it was connected.
void NewLevelSelectionManager::RemoveListenter() {
  for (const Ref<NewLevelSelect>& button : LevelSelctionButtons)
    if (button->btn) button->btn->click.Remove(&*button, &NewLevelSelect::LevelSelection);
}

float NewLevelSelectionManager::CalculateValue(int totalLevels) { return SizeOf(totalLevels).width; }
void NewLevelSelectionManager::ChangeRectWidth(Ref<Object> rect, float width, int totalLevels) {
  if (rect) rect->SetSize({width, rect->Size().y});
  if (OtherPositionRectTransform) OtherPositionRectTransform->SetLocalPosition({SizeOf(totalLevels).end, 0, 0});
}
// The parameter is ignored and the count read anew from the level data, which is why OnFirstFrame
// can pass 0.
void NewLevelSelectionManager::GetTargetCurrentLevelPos(int /*totalLevels*/) {
  const LevelData& map = Manager().levelData;
  const int number = UtilityClass::GetCurrentLevelNumberFromCategory(
      Chapter(), UtilityClass::GetCurrentLevelFromCategoryValue(Chapter(), map));
  const int levels = UtilityClass::GetTotalNoOfLevels(Chapter(), map);
  engine::Log::Info(engine::ToText(number) + " totallevels:" + engine::ToText(levels));
  targetHorizontalPosition = PlaceOf(number, levels);
  MoveScrollViewHorizontally(targetHorizontalPosition);
}
void NewLevelSelectionManager::MoveScrollViewHorizontally(float position) {
  // The position may come from the scroll view itself and not from the tables, so it is held
  // between 0 and 1 here.
  if (QMScrollRect) QMScrollRect->SetHorizontalPosition(std::clamp(position, 0.0f, 1.0f));
}

// The second part of a chapter goes on with the numbers of the first.
void NewLevelSelectionManager::SetLevelNumberImg() {
  const ChapterDataPart* const part = UtilityClass::GetChapterData(Chapter());
  // Levels count from 1 and pictures from 0: a part from 11 to 20 takes the pictures 10 to 19.
  // Without a part, all pictures are used from the first.
  const List<std::string> numbers = part ? GetSprite(part->startLevel - 1, part->endLevel - 1) : allNumbers;
  for (int i = 0; i < LevelSelctionButtons.Count() && i < numbers.Count(); ++i)
    if (const auto& picture = LevelSelctionButtons[i]->NumberImage) picture->Show(numbers[i]);
}
List<std::string> NewLevelSelectionManager::GetSprite(int start, int end) {
  // Both ends are included, so end must itself be an index. A range that doesn't fit throws
  // instead of giving a shorter list.
  if (start < 0 || end < start || end >= allNumbers.Count()) throw std::out_of_range("Invalid start or end indices.");
  List<std::string> some;
  for (int i = start; i <= end; ++i) some.Add(allNumbers[i]);
  return some;
}
// Gives the position, counted from 1, of the first level being played: 3 for the third button. If
// none of 10 is, the answer is 11, and for a total of 0 or less it is 1. The total must not exceed
// the number of buttons.
int NewLevelSelectionManager::CheckLevelState(int totalLevels) {
  for (int i = 0; i < totalLevels; ++i)
    if (LevelSelctionButtons[i]->currentlevelState == UtilityData::CURRENTLY_PLAYING_STATE) return i + 1;
  return std::max(totalLevels, 0) + 1;
}

}  // namespace ZARN_QOX
