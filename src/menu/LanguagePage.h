#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

class LanguageSlot;

// All languages at once: a press shows the page in one of them, a second button keeps it.
class LanguagePage : public engine::Component {
 public:
  Ref<Object> languagePanel;
  Ref<engine::Button> closeBtn;
  List<Ref<LanguageSlot>> languageSlotObjects;
  List<Ref<engine::Button>> languageSlotObjectsButton;  // each chooses the slot in its place
  int currentLanguagePageIndex = 1;
  List<Ref<Object>> LanguageImageText;  // for English, for all others
  Ref<engine::Text> LanguageText, ContinueText;
  std::string thaiFont, defaultFont;
  bool isClose = false;

  void HandleSlotManager(Ref<LanguageSlot> slot);
  void FirstContinue();
  void Continue();
  void DelayI();
  std::string GetLanguageFromInt(int id);
  void ChangeLanguage(std::string name);
  void updateUi();
  void closeBtnFunc();

  void OnEnabled() override { updateUi(); }
  void OnFirstFrame() override;

  FIELDS(languagePanel, closeBtn, languageSlotObjects, languageSlotObjectsButton, LanguageImageText, LanguageText,
         ContinueText, thaiFont, defaultFont)
  OPTIONAL(closeBtn)
  OPERATIONS(FirstContinue, Continue)

 private:
  void Keep();
  void LoadTexts();
};

}  // namespace ZARN_QOX
