/*
 * Turns the wheel to a random angle and pays what lies at the marker. Most prizes are granted as
 * soon as the wheel stops; the slot machine is only noted in the saved record and pays when its
 * button is pressed. Both ways run through Give, which shows the panel, grants, plays the effects
 * and hides the panel again. The table of rewards ties each place to its panel, prize and effects.
 */
#include "rewards/SpinWheel.h"

#include "engine/Button.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "rewards/Prize.h"
#include "rewards/StorePage.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/TextImageChanger.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::SpinWheel)

using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

// One place on the wheel. The table is shared by all wheels, so panels and effects are pointers to
// members, resolved on the wheel that pays. A place without a panel is empty.
struct SpinWheel::Reward {
  Ref<Object> SpinWheel::*panel = nullptr;
  Prize prize;
  float wait = 0.5f;  // until it flies
  std::vector<Ref<CollectEffect> SpinWheel::*> effects;
};

// Clockwise from the marker
const SpinWheel::Reward SpinWheel::rewards[] = {
    {&SpinWheel::SlotMachine,
     {.skips = 2, .videos = 1},
     1,
     {&SpinWheel::VideoCollectEffect, &SpinWheel::SkipCollectEffect}},
    {&SpinWheel::Skip5, {.skips = 5}, 0.5f, {&SpinWheel::SkipCollectEffect}},
    {&SpinWheel::Video2, {.videos = 2}, 0.5f, {&SpinWheel::VideoCollectEffect}},
    {},
    {},
    {&SpinWheel::Hint4, {.hints = 4}, 0.5f, {&SpinWheel::HintCollectEffect}},
    {&SpinWheel::Hint7, {.hints = 7}, 0.5f, {&SpinWheel::HintCollectEffect}},
    {&SpinWheel::GiftBox, {.hints = 5}, 1, {&SpinWheel::HintCollectEffect}},
};

namespace {

constexpr int slotMachine = 0;  // pays when its button is pressed, also after the game was left in between

}  // namespace

void SpinWheel::OnEnabled() {
  if (!DataManager::Instance) return;
  shown.Join(&DataManager::OnUIUpdate, this, &SpinWheel::UpdateUI);
  shown.Join(&DataManager::OnHintCollectEffect, this, [this] { Play(HintCollectEffect); });
  shown.Join(&DataManager::OnSkipCollectEffect, this, [this] { Play(SkipCollectEffect); });
  shown.Join(&DataManager::OnVideoCollectEffect, this, [this] { Play(VideoCollectEffect); });
  shown.Join(&DataManager::OnKeyCollectEffect, this, [this](int) { Play(KeyCollectEffect); });
  UpdateUI();
}
void SpinWheel::OnFirstFrame() {
  BaseSpinWheel::OnFirstFrame();
  Bind(this, SpinWheelButton, &SpinWheel::RotateWheel);
  Bind(this, CollectSlotMachineButton, &SpinWheel::CollectSlotMachine);
  // A slot machine won earlier but not collected is offered again at the start.
  SetShown(SlotMachine, DataManager::Instance->gameData.SlotMachineWaits);
}

void SpinWheel::Check(engine::Report& report) const {
  for (const Reward& reward : rewards)
    if (reward.panel && !(this->*reward.panel)) report.Problem("Wheel", "a prize has no panel that tells it");
}

void SpinWheel::UpdateUI() {
  const GameData& player = DataManager::Instance->gameData;
  if (SpinWheelText) SpinWheelText->Write(LocalizationManager::Localize("QM_Common_Spin"));
  SetShown(SpinWheelButton, true);
  if (textImageChanger) textImageChanger->SetImageText();
  Write(HintText, player.HintCount);
  Write(SkipText, player.SkipCount);
  Write(VideoText, player.VideoCount);
  Write(KeyText, player.KeyCount);
}

void SpinWheel::OpenSpinWheel() { Owner().Activate(true); }
void SpinWheel::OpenStorePage(StorePageID storePageID) {
  CloseSpinWheel();
  // Chosen before the store opens, so that it can open at this tab.
  UTF::UtilityData::StorePageID = storePageID;
  if (StorePageScript) StorePageScript->OpenStorePage();
}

void SpinWheel::RotateWheel() {
  // A press while the wheel turns is ignored, so one turn can't replace another.
  if (_isStarted) return;
  SetShown(Nothing, false);
  Turn(engine::Chance::OneOf(_sectorsAngles));
}

// Place 0 waits for its button and places with a panel pay at once. Places 3 and 4 have none, so
// they tell the player that there is nothing; a place below 0 ends there too.
void SpinWheel::GiveAwardByAngle() {
  const int place = PlaceAt(_startAngle);
  if (place == slotMachine) {
    // Saved before the panel shows, so that leaving the game now doesn't lose the prize.
    DataManager::Instance->gameData.SlotMachineWaits = true;
    DataManager::Instance->SaveGameData();
    SetShown(SlotMachine, true);
  } else if (place > slotMachine && rewards[place].panel) {
    Start(Give(place));
  } else {
    SetShown(Nothing, true);
  }
}
void SpinWheel::CollectSlotMachine() {
  // Stays off until Give has hidden the panel, so a second press can't pay again.
  CollectSlotMachineButton->SetClickable(false);
  // Grant saves this together with the prize, so the record never holds the prize paid and still
  // waiting.
  DataManager::Instance->gameData.SlotMachineWaits = false;  // saved with what it pays
  Start(Give(slotMachine));
}

engine::Routine SpinWheel::Give(int place) {
  const Reward& reward = rewards[place];
  SetShown(this->*reward.panel, true);
  // Granted before the first wait: if the routine is cut short, only the show is lost.
  Grant(reward.prize);
  co_await engine::Seconds(reward.wait);
  for (const auto effect : reward.effects) Play(this->*effect);
  // Time for the effects before the panel goes. The slot machine's is up for 1 + 2 = 3 seconds,
  // that of five skips for 2.5.
  co_await engine::Seconds(2);
  SetShown(this->*reward.panel, false);
  if (place == slotMachine) CollectSlotMachineButton->SetClickable(true);
}
// Whatever flew, the labels are refreshed when the effect is over.
void SpinWheel::Play(const Ref<CollectEffect>& effect) {
  CollectEffect::Play(effect, [] { DataManager::Instance->InvokeUIUpdate(); });
}

}  // namespace ZARN_QOX
