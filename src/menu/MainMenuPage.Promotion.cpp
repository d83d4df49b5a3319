#include <span>

#include "engine/Object.h"
#include "engine/Task.h"
#include "menu/MainMenuPage.h"
#include "rewards/OneByOne.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// When the panel with the newest game comes up. Two schedules are kept in the player's record: one counts levels and
// visits, the other one starts of the program. Installing the game ends both.
namespace ZARN_QOX {

namespace UtilityData = UTF::UtilityData;

namespace {

GameData& Player() { return DataManager::Instance->gameData; }
void Save() { DataManager::Instance->SaveGameData(); }
bool IsOver() { return Player().newPromotionIndex == UtilityData::lastPromotionIndex; }

constexpr const char* timeForm = "yyyy-MM-ddTHH:mm:ss";

// From one stage to the next at exactly that start of the program, or at any.
struct Rung {
  int stage, start;
  bool shows;
  int next;
};
constexpr int any = 0, lastStage = 6;
constexpr Rung firstDay[] = {{0, 3, true, 2}, {1, 3, true, 2}}, laterDays[] = {{0, any, true, 1}, {1, 3, false, 2}},
               withoutDays[] = {{1, 3, true, 2}},
               always[] = {{2, 6, true, 3}, {3, 9, true, 4}, {4, 12, true, 5}, {5, 15, true, lastStage}};

engine::Task<> ShowInTurn(Ref<Object> panel) {
  co_await UntilNoPageIsOpen();
  if (panel) panel->Activate(true);
}

// False: the player stands on a rung whose time hasn't come.
bool Climb(MainMenuPage& page, std::span<const Rung> rungs) {
  for (const Rung& rung : rungs) {
    if (Player().newPromotionScenarioCompleted != rung.stage) continue;
    if (rung.start != any && Player().afterfirstdayScenarioAppOpenClose != rung.start) return false;
    if (rung.shows) page.LoadPopScene(true);
    Player().newPromotionScenarioCompleted = rung.next;
    Save();
  }
  return true;
}

// Who has seen it at all those starts sees it again after every third level left.
void ShowAfterLeftLevels(MainMenuPage& page) {
  if (Player().newPromotionScenarioCompleted != lastStage || Player().appExit != 3) return;
  page.LoadPopScene(false);
  Player().appExit = 0;
  Save();
}

bool IsFirstDay() {
  const engine::DateTime now = engine::DateTime::Now();
  if (Player().newPromotionScenario == 0) {
    Player().firstDayTime = now.Write(timeForm);
    Player().secondDayTime = now.AddDays(1).Write(timeForm);
    Player().newPromotionScenario = 1;
    Save();
  }
  engine::DateTime end;
  return engine::DateTime::Read(Player().secondDayTime, timeForm, end) && end > now;
}

}  // namespace

void MainMenuPage::LoadPopScene(bool delayed) {
  UTF::UtilityClass::AnalyticsNewRelease();
  if (delayed)
    CallLater(&MainMenuPage::DelayLoadPopUp, 2);
  else
    DelayLoadPopUp();
}
void MainMenuPage::DelayLoadPopUp() {
  CancelCalls(&MainMenuPage::DelayLoadPopUp);  // two stages may have asked for it at once
  ShowInTurn(NewReleasePanel);
}

void MainMenuPage::PromotionCheck() {
  if (IsOver()) return;
  GameData& player = Player();
  std::string& condition = player.promotionCondition;
  const int levels = player.promotionNormallyGoToLevel;
  if (condition == "000" && player.promotionLvlCompletion == List<int>{1, 1}) {
    condition = "100";
  } else if (condition == "100") {
    if (player.promotionappClose <= player.numOfTimeAppClose) return;
    condition = "110";
  } else if (condition == "110" && levels >= player.numOfTimeAppClose) {
    condition = "111";
  } else if (condition == "111" && levels >= UtilityData::newPromotionAppClose_6 && player.newPromotionIndex == 0) {
    player.newPromotionIndex = 1;
  } else if (player.newPromotionIndex == 1 && levels >= UtilityData::newPromotionAppClose_10) {
    player.newPromotionIndex = UtilityData::lastPromotionIndex;
  } else {
    return;
  }
  LoadPopScene(true);
  Save();
}

void MainMenuPage::NewPromotionAddon() {
  if (IsOver()) return;
  const bool isFirstDay = IsFirstDay();
  if (isFirstDay && UTF::UtilityClass::NoOfLevelsCompleted(Player().levelCompleted) >= 3)
    Climb(*this, {{Rung{0, any, true, 1}}});
  if (Climb(*this, isFirstDay ? firstDay : laterDays) && Climb(*this, always)) ShowAfterLeftLevels(*this);
}

void MainMenuPage::NewPromotionAddonIOS() {
  if (IsOver()) return;
  if (DataManager::Instance->GetTotalLevelsCompleted() > 2) Climb(*this, {{Rung{0, any, true, 1}}});
  if (Climb(*this, withoutDays) && Climb(*this, always)) ShowAfterLeftLevels(*this);
}
void MainMenuPage::NewPromotionAddonPart2() {}

}  // namespace ZARN_QOX
