/*
 * Shows how far the player's stars have come towards six gifts and passes a collected gift on to
 * DataManager. UpdateUI redraws everything from the saved record, when the page is enabled and
 * after each UI update. The bars, the buttons and the milestones belong together by their position
 * in the lists.
 */
#include "rewards/PiggyBank.h"

#include <algorithm>
#include <iterator>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Group.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "rewards/StorePage.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::PiggyBank)

using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// Totals, not steps, in rising order. The last two are equal, so the fifth and the sixth gift are
// both reached at 105.
constexpr int milestones[] = {12, 30, 45, 75, 105, 105};  // stars for each gift

const GameData& Player() { return DataManager::Instance->gameData; }
// How far the stars have come on the way to a gift from the one before.
float PartOf(int milestone, int stars) {
  const int from = milestone == 0 ? 0 : milestones[milestone - 1], to = milestones[milestone];
  // With 20 stars on the way from 12 to 30 the part is 8 / 18, about 0.44. The last bar runs from
  // 105 to 105; UpdateUI gets there only with 105 stars or more, so this return comes before a
  // division by zero.
  if (stars >= to) return 1;
  return static_cast<float>(std::max(stars, from) - from) / static_cast<float>(to - from);
}

}  // namespace

void PiggyBank::OnEnabled() {
  shown.Join(&DataManager::OnUIUpdate, this, &PiggyBank::UpdateUI);
  UpdateUI();
}
void PiggyBank::OnFirstFrame() {
  Bind(this, CloseButton, &PiggyBank::ClosePiggyBank);
  // The button passes on the id of its entry, whereas UpdateUI goes by position, so the entries
  // have to stand in the order of the gifts.
  for (const RewardCollect& reward : rewardCollects)
    Bind(this, reward.FreeCollectButton, [this, id = reward.id] { CollectFreeReward(id); });
}
void PiggyBank::Check(engine::Report& report) const {
  constexpr int gifts = std::size(milestones);
  if (starFills.Count() != gifts) report.Problem("starFills", "there are six gifts");
  if (rewardCollects.Count() != gifts) report.Problem("rewardCollects", "there are six gifts");
}

void PiggyBank::OpenPiggyBank() { PiggyBankPanel->Activate(true); }
void PiggyBank::ClosePiggyBank() { PiggyBankPanel->Activate(false); }
void PiggyBank::CollectFreeReward(int id) { DataManager::Instance->PiggyBankFreeRewardCollect(id); }
void PiggyBank::OpenStorePage(int storePageID) {
  ClosePiggyBank();
  UTF::UtilityData::StorePageID = static_cast<StorePageID>(storePageID);
  if (StorePageScript) StorePageScript->OpenStorePage();
}

void PiggyBank::UpdateUI() {
  const GameData& player = Player();
  Write(HintCountText, player.HintCount);
  Write(SkipCountText, player.SkipCount);
  Write(VideoCountText, player.VideoCount);
  Write(KeyCountText, player.KeyCount);
  const int stars = player.TotalStarCount;
  Write(TotalStarText, std::max(stars, 0));
  for (const StarFill& fill : starFills)
    if (fill.StarText)
      fill.StarText->Write(engine::ToText(std::clamp(stars, 0, fill.MaxCount)) + " / " + engine::ToText(fill.MaxCount));

  const std::string& taken = player.PiggyBankFreeReward1;  // "010000"
  for (int i = 0; i < static_cast<int>(std::size(milestones)) && starFills.IsIndex(i); ++i) {
    if (starFills[i].StarFillImage) starFills[i].StarFillImage->SetFilled(PartOf(i, stars));
    // Milestones never fall, so the first one out of reach ends the work. With 40 stars two gifts
    // are open, the third bar stands at 10 / 15, and the rest stays untouched.
    if (stars < milestones[i]) return;
    SetShown(starFills[i].Star, true);
    if (!rewardCollects.IsIndex(i)) continue;
    const RewardCollect& reward = rewardCollects[i];
    if (reward.FreePanel) reward.FreePanel->SetAlpha(1);
    // Position i stands for gift i + 1, so "010000" means that the second is taken. A string that
    // is too short counts as not taken.
    const bool isTaken = taken.size() > static_cast<size_t>(i) && taken[i] == '1';
    isTaken ? SetShown(reward.FreeCollectButton, false) : reward.FreeCollectButton->SetClickable(true);
  }
}

}  // namespace ZARN_QOX
