/*
 * Connects the pause page's buttons and passes each changed setting on to the running level. Some
 * buttons call their function directly; the ways out go through Ask, which may put a question
 * first. A setting is handled by SettingsPage first and then told to GameManager. The level's
 * managers are looked up on the first frame, and LevelSkip and CompleteTask rely on that.
 */
#include "completion/LevelSettingsPage.h"

#include <algorithm>

#include "completion/GameManager.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "engine/Slider.h"
#include "engine/Task.h"
#include "level/BaseLevelManager.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "level/story/TaskManager.h"
#include "pages/PopUpPage.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LevelSettingsPage)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

void LevelSettingsPage::OnEnabled() {
  SettingsPage::OnEnabled();
  if (DataManager::Instance) QM_Common::Write({SkipCountText}, DataManager::Instance->gameData.SkipCount);
  for (const Ref<Object>& some : SkipObjects) SetShown(some, !CurrentActiveChallenge::IsInChallenge);
}
void LevelSettingsPage::OnFirstFrame() {
  SettingsPage::OnFirstFrame();
  using Page = LevelSettingsPage;
  // The first entry spells out std::pair to fix the element type, which the braced ones below then
  // take. A button that the scene lacks is passed over.
  for (const auto& [button, act] : {std::pair(CloseButton, &Page::CloseSettingsPage),
                                    {StoreButton, &Page::OpenStorePage},
                                    {RateUsButton, &Page::RateUs},
                                    {SupportButton, &Page::Support},
                                    {LevelSkipButton, &Page::LevelSkip}})
    if (button) button->click.Add(this, act);
  // The lambda keeps its own copy of out, which lives on after the loop; Ask decides at the press
  // whether to run it.
  for (const auto& [button, out] : {std::pair(LevelsButton, &Page::GoToLevelsPage),
                                    {HomeButton, &Page::GoHome},
                                    {ResetButton, &Page::ResetLevel},
                                    {ReloadAssetsButton, &Page::ReloadAssets}})
    if (button) button->click.Add(this, [this, out] { Ask(out); });
  SetShown(LevelSkipButton, false);  // for whoever makes the game
  SetShown(ReloadAssetsButton, true);
  taskManager = engine::Scenes::Find<QM_Common::TaskManager>();
  baseLevelManager = engine::Scenes::Find<QM_Common::BaseLevelManager>();
}

void LevelSettingsPage::OpenSettingsPage() { Owner().Activate(true); }
void LevelSettingsPage::CloseSettingsPage() {
  // Once a way out has begun the page stays where it is, and GameManager isn't told of a closing.
  if (isLeaving) return;
  Owner().Activate(false);
  GameManager->CloseSettingsPage();
}

void LevelSettingsPage::ChangeHintPopUp() {
  SettingsPage::ChangeHintPopUp();
  // The switch brings no value along, so the state is read back, after the base has dealt with the
  // press.
  GameManager->ChangeNeedHintConfirmation(DataManager::Instance->GetNeedHintConfirmation());
}
void LevelSettingsPage::ChangeVoiceOver() {
  SettingsPage::ChangeVoiceOver();
  GameManager->ChangeIsVoiceOverOn(DataManager::Instance->GetIsVoiceOverOn());
}
void LevelSettingsPage::ChangeMusicVolume(float value) {
  SettingsPage::ChangeMusicVolume(value);
  GameManager->ChangeMusicVolume(value);
}
void LevelSettingsPage::ChangeSFXVolume(float value) {
  SettingsPage::ChangeSFXVolume(value);
  GameManager->ChangeSFXVolume(value);
}

}  // namespace ZARN_QOX
