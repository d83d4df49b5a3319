/*
 * Opens one of four panels when the download manager raises the matching event, and hands the
 * player's answer back to the manager. The event's chapter and level are kept in
 * CurrentChapterIndex and CurrentLevelIndex, and a click on the panel's button reads them from
 * there, since the click itself carries no number. OnFirstFrame ties events, buttons and toggles
 * to the methods, so no question can appear before it has run. The toggles write their settings
 * straight to the player's record, apart from the answer.
 */
#include "content/AddressableDownloadPopUp.h"

#include "content/AddressableDownloadManager.h"
#include "engine/Class.h"
#include "engine/Widgets.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::AddressableDownloadPopUp)

namespace ZARN_QOX {

namespace {

// Kept at once, whether or not the question is then answered.
void Keep(bool GameData::*dontShow, bool isOn) {
  DataManager::Instance->gameData.*dontShow = isOn;
  DataManager::Instance->SaveGameData();
}

}  // namespace

void AddressableDownloadPopUp::OnFirstFrame() {
  using Self = AddressableDownloadPopUp;
  // The manager must exist by now, as it is used at once without a test. It is also remembered for
  // OnDestroyed, which has to take the same four handlers away again.
  AddressableDownloadManager = ZARN_QOX::AddressableDownloadManager::Instance;
  ZARN_QOX::AddressableDownloadManager& manager = *AddressableDownloadManager;
  manager.ShowDownloadChapterPopUp.Add(this, &Self::ShowAddressableDownloadChapter);
  manager.ShowDeleteChapterPopUp.Add(this, &Self::ShowAddressableDeleteChapter);
  manager.ShowDownloadLevelPopUp.Add(this, &Self::ShowAddressableDownloadLevel);
  manager.ShowDeleteLevelPopUp.Add(this, &Self::ShowAddressableDeleteLevel);
  AddressableDownloadChapterButton->click.Add(this, &Self::OnClickAddressableDownloadChapterButton);
  AddressableDeleteChapterButton->click.Add(this, &Self::OnClickAddressableDeleteChapterButton);
  AddressableDownloadLevelButton->click.Add(this, &Self::OnClickAddressableDownloadLevelButton);
  AddressableDeleteLevelButton->click.Add(this, &Self::OnClickAddressableDeleteLevelButton);
  AddressableDownloadChapterPanelToggle->change.Add(this, &Self::OnAddressableDownloadChapterToggle);
  AddressableDeleteChapterPanelToggle->change.Add(this, &Self::OnAddressableDeleteChapterToggle);
  AddressableDownloadLevelPanelToggle->change.Add(this, &Self::OnAddressableDownloadLevelToggle);
  AddressableDeleteLevelPanelToggle->change.Add(this, &Self::OnAddressableDeleteLevelToggle);
}

void AddressableDownloadPopUp::OnDestroyed() {
  // Without a manager there is nothing to take back. Otherwise it has to be done, because the
  // manager stays when scenes change and its events would go on calling a pop-up that is gone.
  if (!AddressableDownloadManager) return;
  AddressableDownloadManager->ShowDownloadChapterPopUp.Remove(this);
  AddressableDownloadManager->ShowDeleteChapterPopUp.Remove(this);
  AddressableDownloadManager->ShowDownloadLevelPopUp.Remove(this);
  AddressableDownloadManager->ShowDeleteLevelPopUp.Remove(this);
}

void AddressableDownloadPopUp::ShowAddressableDownloadChapter(int chapter) {
  AddressableDownloadChapter->Activate(true);
  CurrentChapterIndex = chapter;
}
void AddressableDownloadPopUp::ShowAddressableDeleteChapter(int chapter, std::string sizeText) {
  AddressableDeleteChapter->Activate(true);
  CurrentChapterIndex = chapter;
  AddressableDeleteBundleSizeText->Write(std::move(sizeText));
}
void AddressableDownloadPopUp::ShowAddressableDownloadLevel(int chapter, int level) {
  AddressableDownloadLevel->Activate(true);
  // Both numbers are set together, as the answer passes them on as a pair. The chapter questions
  // leave CurrentLevelIndex as it was, and their answers do not read it.
  CurrentChapterIndex = chapter;
  CurrentLevelIndex = level;
}
void AddressableDownloadPopUp::ShowAddressableDeleteLevel(int chapter, int level) {
  AddressableDeleteLevel->Activate(true);
  CurrentChapterIndex = chapter;
  CurrentLevelIndex = level;
}

// Hiding changes nothing but the panel: the numbers stay, and no request reaches the manager. This
// makes these four fit for closing a question without an answer.
void AddressableDownloadPopUp::HideAddressableDownloadChapter() { AddressableDownloadChapter->Activate(false); }
void AddressableDownloadPopUp::HideAddressableDeleteChapter() { AddressableDeleteChapter->Activate(false); }
void AddressableDownloadPopUp::HideAddressableDownloadLevel() { AddressableDownloadLevel->Activate(false); }
void AddressableDownloadPopUp::HideAddressableDeleteLevel() { AddressableDeleteLevel->Activate(false); }

void AddressableDownloadPopUp::OnClickAddressableDownloadChapterButton() {
  AddressableDownloadManager->OnStartDownloadQMChapter(CurrentChapterIndex);
  HideAddressableDownloadChapter();
}
void AddressableDownloadPopUp::OnClickAddressableDeleteChapterButton() {
  // The manager may turn the request down, for instance while the chapter is still being fetched.
  // It only logs that, and the panel closes either way.
  AddressableDownloadManager->DeleteQMChapter(CurrentChapterIndex);
  HideAddressableDeleteChapter();
}
void AddressableDownloadPopUp::OnClickAddressableDownloadLevelButton() {
  AddressableDownloadManager->OnStartDownloadQMLevel(CurrentChapterIndex, CurrentLevelIndex, true);
  HideAddressableDownloadLevel();
}
void AddressableDownloadPopUp::OnClickAddressableDeleteLevelButton() {
  AddressableDownloadManager->DeleteQMLevel(CurrentChapterIndex, CurrentLevelIndex);
  HideAddressableDeleteLevel();
}

void AddressableDownloadPopUp::OnAddressableDownloadChapterToggle(bool isOn) {
  // A toggle that is on means "do not ask again", so its state is stored as it is. The Show
  // methods above open their panels without looking at these settings, so they have to be heeded
  // before an event is raised.
  Keep(&GameData::DontShowDownloadChapterPanel, isOn);
}
void AddressableDownloadPopUp::OnAddressableDeleteChapterToggle(bool isOn) {
  Keep(&GameData::DontShowDeleteChapterPanel, isOn);
}
void AddressableDownloadPopUp::OnAddressableDownloadLevelToggle(bool isOn) {
  Keep(&GameData::DontShowDownloadLevelPanel, isOn);
}
void AddressableDownloadPopUp::OnAddressableDeleteLevelToggle(bool isOn) {
  Keep(&GameData::DontShowDeleteLevelPanel, isOn);
}

}  // namespace ZARN_QOX
