#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

class AddressableDownloadManager;
class DataManager;

// The controls of one chapter or level with which the player fetches it ahead of play, sees how far it is, and removes
// it again. It sits on an object that stays active, above all that it shows and hides.
class AddressableDownloadProgress : public engine::Component {
 public:
  Ref<ZARN_QOX::DataManager> DataManager;
  Ref<ZARN_QOX::AddressableDownloadManager> AddressableDownloadManager;
  Ref<Object> AllParent;  // hidden when there is nothing to fetch
  Ref<engine::Button> DownloadChapterButton;
  Ref<Object> DownloadButtonParent;
  Ref<engine::Button> RemoveChapterButton;
  Ref<Object> RemoveButtonParent;
  Ref<engine::Button> CancelChapterButton;
  Ref<Object> CancelChapterParent;
  Ref<engine::Picture> DownloadProgressImage;
  Ref<Object> DownloadProgressParent;
  Ref<engine::Picture> DownloadedImage;
  Ref<Object> DownloadedImageParent;
  Ref<engine::Text> BundleSizeText;
  Ref<Object> BundleSizeParent;
  EnumLevelCategory LevelCategory = QM1;
  int CurrentCategory = 0;     // the chapter counted from 1
  int CurrentLevelNumber = 0;  // of a level's entry
  // The parts that this entry has; the others are never touched.
  bool HasDownloadButton = true, HasRemoveButton = true, HasProgressImage = true;
  bool HasDownloadedImage = false, HasCancelButton = false;
  bool IsDownloadChapter = true;      // otherwise it belongs to a level
  bool CustomCurrentCategory = true;  // otherwise the chapter is the one that the player is in
  bool HasBundleSize = false;

  void SetCurrentLevelCategory(EnumLevelCategory category);  // shown when it is next activated
  void SetCurrentLevelNumber(int levelNumber);
  void SetCurrentCategoryLevel(EnumLevelCategory category, int levelNumber);
  void SetButtonStatus();

  void DownloadAllFilesProcess();
  void DeleteAllFilesProcess();
  void CancelAllFilesProcess();

  int GetLevelBundleSize();  // of its chapter, in MB
  void SetBundleSize(bool state);
  void CheckIsLevelAvailable();
  void CheckChapterAvailable();
  void SetDownloadButtonState(bool state);
  void SetRemoveButtonState(bool state);
  void SetCancelButtonState(bool state);
  void SetDownloadProgressImage(bool state);
  void SetDownloadedImageState(bool state);

  void OnChapterDownloadStarted(int chapter);
  void OnChapterDownloadProgress(int chapter, float percent);
  void OnChapterDownloadCompleted(int chapter);
  void OnChapterDownloadFailed(int chapter, std::string reason);
  void OnLevelDownloadStarted(int level);
  void OnLevelDownloadProgress(int level, float percent);
  void OnLevelDownloadCompleted(int level);
  void OnLevelDownloadFailed(int level, std::string reason);

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(AllParent, DownloadChapterButton, DownloadButtonParent, RemoveChapterButton, RemoveButtonParent,
         CancelChapterButton, CancelChapterParent, DownloadProgressImage, DownloadProgressParent, DownloadedImage,
         DownloadedImageParent, BundleSizeText, BundleSizeParent, LevelCategory, CurrentCategory, CurrentLevelNumber,
         HasDownloadButton, HasRemoveButton, HasProgressImage, HasDownloadedImage, HasCancelButton, IsDownloadChapter,
         CustomCurrentCategory, HasBundleSize)
  OPTIONAL(CancelChapterButton, CancelChapterParent, BundleSizeText, BundleSizeParent)
  OPERATIONS(SetCurrentLevelCategory, SetCurrentLevelNumber, SetCurrentCategoryLevel)
};

}  // namespace ZARN_QOX
