/*
 * Declares the pop-up that puts four questions to the player: to download or delete, each for a
 * chapter or a level. Each question has its own panel, button and toggle, and its own methods to
 * show, hide, answer and silence it. They share one pair of current numbers, so a question that
 * opens over another replaces the numbers that the earlier one would have used.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

class AddressableDownloadManager;

// Asks before a chapter or level is fetched or removed, until the player wants to be asked no more.
class AddressableDownloadPopUp : public engine::Component {
 public:
  // The type is written with its namespace because the member has the same name as the class, and
  // inside this class the plain name means the member.
  Ref<ZARN_QOX::AddressableDownloadManager> AddressableDownloadManager;
  Ref<Object> AddressableDownloadChapter;
  Ref<engine::Button> AddressableDownloadChapterButton;
  Ref<engine::Toggle> AddressableDownloadChapterPanelToggle;
  Ref<engine::Picture> AddressableDownloadChapterImage;
  Ref<Object> AddressableDeleteChapter;
  Ref<engine::Button> AddressableDeleteChapterButton;
  Ref<engine::Toggle> AddressableDeleteChapterPanelToggle;
  Ref<engine::Picture> AddressableDeleteChapterImage;
  // Only the question about deleting a chapter shows a size; its text comes ready-made with the
  // event.
  Ref<engine::Text> AddressableDeleteBundleSizeText;
  Ref<Object> AddressableDownloadLevel;
  Ref<engine::Button> AddressableDownloadLevelButton;
  Ref<engine::Toggle> AddressableDownloadLevelPanelToggle;
  Ref<engine::Picture> AddressableDownloadLevelImage;
  Ref<Object> AddressableDeleteLevel;
  Ref<engine::Button> AddressableDeleteLevelButton;
  Ref<engine::Toggle> AddressableDeleteLevelPanelToggle;
  Ref<engine::Picture> AddressableDeleteLevelImage;
  int CurrentChapterIndex = 0, CurrentLevelIndex = 0;  // of the question that was asked last

  void ShowAddressableDownloadChapter(int chapter);
  void ShowAddressableDeleteChapter(int chapter, std::string sizeText);
  void ShowAddressableDownloadLevel(int chapter, int level);
  void ShowAddressableDeleteLevel(int chapter, int level);
  void HideAddressableDownloadChapter();
  void HideAddressableDeleteChapter();
  void HideAddressableDownloadLevel();
  void HideAddressableDeleteLevel();

  void OnClickAddressableDownloadChapterButton();
  void OnClickAddressableDeleteChapterButton();
  void OnClickAddressableDownloadLevelButton();
  void OnClickAddressableDeleteLevelButton();
  void OnAddressableDownloadChapterToggle(bool isOn);
  void OnAddressableDeleteChapterToggle(bool isOn);
  void OnAddressableDownloadLevelToggle(bool isOn);
  void OnAddressableDeleteLevelToggle(bool isOn);

  void OnFirstFrame() override;
  void OnDestroyed() override;

  // The widgets and panels listed here are used by the methods but not assigned by them, and
  // OnFirstFrame needs the buttons and toggles in place. The manager and the current numbers are
  // left out, as the class sets those itself.
  FIELDS(AddressableDownloadChapter, AddressableDownloadChapterButton, AddressableDownloadChapterPanelToggle,
         AddressableDownloadChapterImage, AddressableDeleteChapter, AddressableDeleteChapterButton,
         AddressableDeleteChapterPanelToggle, AddressableDeleteChapterImage, AddressableDeleteBundleSizeText,
         AddressableDownloadLevel, AddressableDownloadLevelButton, AddressableDownloadLevelPanelToggle,
         AddressableDownloadLevelImage, AddressableDeleteLevel, AddressableDeleteLevelButton,
         AddressableDeleteLevelPanelToggle, AddressableDeleteLevelImage)
  OPERATIONS(HideAddressableDownloadChapter, HideAddressableDeleteChapter, HideAddressableDownloadLevel,
             HideAddressableDeleteLevel)
};

}  // namespace ZARN_QOX
