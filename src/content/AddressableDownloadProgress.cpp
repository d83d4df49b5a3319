/*
 * Keeps the download, remove, cancel and progress controls of one chapter or level in step with
 * the player's lists of downloaded and downloading content. Presses go to the manager, directly or
 * by way of a pop-up event, and the manager's events come back here to redraw the controls. No
 * download state is stored here: SetButtonStatus reads it afresh from gameData on each call.
 * OnCreated has to run first, since it fetches the two instances that the other methods work
 * through.
 */
#include "content/AddressableDownloadProgress.h"

#include "content/AddressableDownloadManager.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Widgets.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::AddressableDownloadProgress)

namespace ZARN_QOX {

namespace UtilityClass = UTF::UtilityClass;

void AddressableDownloadProgress::OnCreated() {
  DataManager = ZARN_QOX::DataManager::Instance;
  AddressableDownloadManager = ZARN_QOX::AddressableDownloadManager::Instance;
}

void AddressableDownloadProgress::OnFirstFrame() {
  using Self = AddressableDownloadProgress;
  // An entry may lack some of the buttons, so each is tested before a handler is added to it.
  if (DownloadChapterButton) DownloadChapterButton->click.Add(this, &Self::DownloadAllFilesProcess);
  if (RemoveChapterButton) RemoveChapterButton->click.Add(this, &Self::DeleteAllFilesProcess);
  if (CancelChapterButton) CancelChapterButton->click.Add(this, &Self::CancelAllFilesProcess);
}

void AddressableDownloadProgress::OnEnabled() {
  using Self = AddressableDownloadProgress;
  // An entry without a chapter of its own takes the player's current one at each activation, and
  // so follows the player from chapter to chapter.
  if (!CustomCurrentCategory) LevelCategory = DataManager->gameData.CurrentLevelCategory;
  // Categories count from 0 and chapters from 1: category 4 is chapter 5. This has to precede
  // SetButtonStatus, which looks the chapter up by this number.
  CurrentCategory = LevelCategory + 1;
  // No events arrive while the entry is inactive, so the whole state is read again before it
  // relies on them.
  SetButtonStatus();
  ZARN_QOX::AddressableDownloadManager& manager = *AddressableDownloadManager;
  // Each handler is added under this object, by which OnDisabled takes it away again. An event
  // added here needs its Remove there, or a disabled entry would still be called.
  manager.OnQMChapterDownloadStarted.Add(this, &Self::OnChapterDownloadStarted);
  manager.OnQMChapterDownloadProgress.Add(this, &Self::OnChapterDownloadProgress);
  manager.OnQMChapterDownloadCompleted.Add(this, &Self::OnChapterDownloadCompleted);
  manager.OnQMChapterDownloadFailed.Add(this, &Self::OnChapterDownloadFailed);
  manager.OnQMLevelDownloadStarted.Add(this, &Self::OnLevelDownloadStarted);
  manager.OnQMLevelDownloadProgress.Add(this, &Self::OnLevelDownloadProgress);
  manager.OnQMLevelDownloadCompleted.Add(this, &Self::OnLevelDownloadCompleted);
  manager.OnQMLevelDownloadFailed.Add(this, &Self::OnLevelDownloadFailed);
}

void AddressableDownloadProgress::OnDisabled() {
  // Without a manager there are no events to leave.
  if (!AddressableDownloadManager) return;
  ZARN_QOX::AddressableDownloadManager& manager = *AddressableDownloadManager;
  manager.OnQMChapterDownloadStarted.Remove(this);
  manager.OnQMChapterDownloadProgress.Remove(this);
  manager.OnQMChapterDownloadCompleted.Remove(this);
  manager.OnQMChapterDownloadFailed.Remove(this);
  manager.OnQMLevelDownloadStarted.Remove(this);
  manager.OnQMLevelDownloadProgress.Remove(this);
  manager.OnQMLevelDownloadCompleted.Remove(this);
  manager.OnQMLevelDownloadFailed.Remove(this);
}

void AddressableDownloadProgress::SetCurrentLevelCategory(EnumLevelCategory category) {
  // The two fields change together and nothing is redrawn. If CustomCurrentCategory is false, the
  // next OnEnabled replaces both with the player's chapter.
  LevelCategory = category;
  CurrentCategory = category + 1;
}

void AddressableDownloadProgress::SetCurrentLevelNumber(int levelNumber) {
  CurrentLevelNumber = levelNumber;
  SetButtonStatus();
}

void AddressableDownloadProgress::SetCurrentCategoryLevel(EnumLevelCategory category, int levelNumber) {
  // The category goes first, because setting the number redraws at once and the check of
  // availability reads LevelCategory.
  SetCurrentLevelCategory(category);
  SetCurrentLevelNumber(levelNumber);
}

// What the player sees

void AddressableDownloadProgress::SetButtonStatus() {
  // SetCurrentLevelNumber can lead here before OnCreated has filled DataManager.
  if (!DataManager) return;  // it is seen when it is first activated
  const GameData& player = DataManager->gameData;
  // The chapter lists hold numbers counted from 1, the level lists hold level numbers; this picks
  // the one that fits the lists read below.
  const int number = IsDownloadChapter ? CurrentCategory : CurrentLevelNumber;
  const bool isOnItsWay = (IsDownloadChapter ? player.DownloadingQMChapters : player.DownloadingQMLevels).Has(number);
  // Being on its way wins over being here, so a number found in both lists shows progress and no
  // remove button. With chapter 5 only in DownloadedQMChapters, isOnItsWay is false and isHere
  // true: remove button, downloaded image and size appear, the rest is hidden.
  const bool isHere =
      !isOnItsWay && (IsDownloadChapter ? player.DownloadedQMChapters : player.DownloadedQMLevels).Has(number);
  SetDownloadButtonState(!isOnItsWay && !isHere);
  SetRemoveButtonState(isHere);
  SetDownloadedImageState(isHere);
  SetDownloadProgressImage(isOnItsWay);
  // Only a chapter can be cancelled; CancelAllFilesProcess does nothing for a level.
  SetCancelButtonState(isOnItsWay && IsDownloadChapter);
  SetBundleSize(isHere && IsDownloadChapter);
  if (IsDownloadChapter)
    CheckChapterAvailable();
  else
    CheckIsLevelAvailable();
}

void AddressableDownloadProgress::CheckChapterAvailable() {
  // The check takes the category counted from 0, not CurrentCategory.
  AllParent->Activate(UtilityClass::CheckIsChapterAvailable(LevelCategory, DataManager->levelData));
}

void AddressableDownloadProgress::CheckIsLevelAvailable() {
  // All three conditions must hold; if one fails, the whole entry is hidden, whatever the buttons
  // were set to.
  AllParent->Activate(UtilityClass::CheckIsLevelAvailable(LevelCategory, CurrentLevelNumber, DataManager->levelData) &&
                      !UtilityClass::IsLevelStillToCome(CurrentLevelNumber) &&
                      !UtilityClass::CheckIsCurrentIsOfflineSendedData(CurrentLevelNumber));
}

void AddressableDownloadProgress::SetDownloadButtonState(bool state) {
  // The flag is tested before the object is touched, so an entry that lacks this part can leave
  // its reference empty. The setters below keep the same rule.
  if (HasDownloadButton) DownloadButtonParent->Activate(state);
}
void AddressableDownloadProgress::SetRemoveButtonState(bool state) {
  if (HasRemoveButton) RemoveButtonParent->Activate(state);
}
void AddressableDownloadProgress::SetCancelButtonState(bool state) {
  if (HasCancelButton) CancelChapterParent->Activate(state);
}
void AddressableDownloadProgress::SetDownloadProgressImage(bool state) {
  if (HasProgressImage) DownloadProgressParent->Activate(state);
}
void AddressableDownloadProgress::SetDownloadedImageState(bool state) {
  if (HasDownloadedImage) DownloadedImageParent->Activate(state);
}
void AddressableDownloadProgress::SetBundleSize(bool state) {
  if (!HasBundleSize) return;
  BundleSizeParent->Activate(state);
  // The text is written only when it is shown, so it belongs to the chapter that is current at
  // that moment.
  if (state) BundleSizeText->Write(engine::ToText(GetLevelBundleSize()) + " MB");
}

int AddressableDownloadProgress::GetLevelBundleSize() {
  // Sizes in the order of the chapters, fixed here and not measured, so a bundle that changes in
  // size needs a new number. Chapter 1 reads index 0 and gives 591; chapter 34 reads index 33 and
  // gives 0.
  static const List<int> sizes{591, 339, 401, 453, 301, 500, 555, 550, 351, 429, 527, 348, 472, 192, 404, 345, 143,
                               369, 293, 545, 446, 283, 464, 349, 594, 338, 118, 534, 463, 263, 387, 392, 368, 0,
                               470, 340, 331, 263, 0,   453, 316, 296, 0,   425, 289, 168, 67,  0,   0,   0,   0};
  const int index = CurrentCategory - 1;
  // CurrentCategory starts at 0, which makes the index -1; that and any other place outside the
  // list give 0.
  return sizes.IsIndex(index) ? sizes[index] : 0;
}

// What the player presses

void AddressableDownloadProgress::DownloadAllFilesProcess() {
  // Without a connection only the pop-up is raised, and no download is asked for.
  if (!UtilityClass::IsConnectedToInternet()) return DataManager->NoInternetPopUp.Raise();
  const GameData& player = DataManager->gameData;
  ZARN_QOX::AddressableDownloadManager& manager = *AddressableDownloadManager;
  // A player who has turned the question off starts the download directly. Otherwise only the
  // pop-up event is raised, and this method itself starts nothing.
  if (IsDownloadChapter && player.DontShowDownloadChapterPanel)
    manager.OnStartDownloadQMChapter(CurrentCategory);
  else if (IsDownloadChapter)
    manager.ShowDownloadChapterPopUp.Raise(CurrentCategory);
  else if (player.DontShowDownloadLevelPanel)
    manager.OnStartDownloadQMLevel(CurrentCategory, CurrentLevelNumber, true);
  else
    manager.ShowDownloadLevelPopUp.Raise(CurrentCategory, CurrentLevelNumber);
}

void AddressableDownloadProgress::DeleteAllFilesProcess() {
  const GameData& player = DataManager->gameData;
  ZARN_QOX::AddressableDownloadManager& manager = *AddressableDownloadManager;
  // The same choice as for downloads, with settings of its own. The chapter's pop-up also gets the
  // size as finished text, while the level's gets only numbers.
  if (IsDownloadChapter && player.DontShowDeleteChapterPanel)
    manager.DeleteQMChapter(CurrentCategory);
  else if (IsDownloadChapter)
    manager.ShowDeleteChapterPopUp.Raise(CurrentCategory, engine::ToText(GetLevelBundleSize()) + " MB");
  else if (player.DontShowDeleteLevelPanel)
    manager.DeleteQMLevel(CurrentCategory, CurrentLevelNumber);
  else
    manager.ShowDeleteLevelPopUp.Raise(CurrentCategory, CurrentLevelNumber);
}

void AddressableDownloadProgress::CancelAllFilesProcess() {
  if (IsDownloadChapter) AddressableDownloadManager->CancelQMChapter(CurrentCategory);
}

// What the manager tells

void AddressableDownloadProgress::OnChapterDownloadStarted(int chapter) {
  // The event reaches each entry that listens, so an entry has to pick out its own chapter. The
  // redraw reads the lists in gameData, which must therefore be up to date before the event is
  // raised.
  if (IsDownloadChapter && chapter == CurrentCategory) SetButtonStatus();
}
void AddressableDownloadProgress::OnChapterDownloadProgress(int chapter, float percent) {
  // The percentage becomes a share: 45 fills 0.45 of the picture. The buttons stay as the last
  // redraw left them.
  if (IsDownloadChapter && chapter == CurrentCategory) DownloadProgressImage->SetFilled(percent / 100);
}
// Start, completion and failure share one handler, because the lists and not the kind of event
// decide what is shown.
void AddressableDownloadProgress::OnChapterDownloadCompleted(int chapter) { OnChapterDownloadStarted(chapter); }
void AddressableDownloadProgress::OnChapterDownloadFailed(int chapter, std::string) {
  OnChapterDownloadStarted(chapter);
}
void AddressableDownloadProgress::OnLevelDownloadStarted(int level) {
  // Level events name no chapter, so the match rests on the level number alone.
  if (!IsDownloadChapter && level == CurrentLevelNumber) SetButtonStatus();
}
void AddressableDownloadProgress::OnLevelDownloadProgress(int level, float percent) {
  if (!IsDownloadChapter && level == CurrentLevelNumber) DownloadProgressImage->SetFilled(percent / 100);
}
void AddressableDownloadProgress::OnLevelDownloadCompleted(int level) { OnLevelDownloadStarted(level); }
void AddressableDownloadProgress::OnLevelDownloadFailed(int level, std::string) { OnLevelDownloadStarted(level); }

}  // namespace ZARN_QOX
