/*
 * Lets the player pick a language from slots and applies it in two stages. A press on a slot
 * changes the page at once, with captions from the built-in table; one of the two continue methods
 * then saves the choice and has its texts loaded. isClose is the lock between the stages:
 * continuing raises it, and DelayI drops it when the choice has been applied.
 * currentLanguagePageIndex carries the chosen id through all of this.
 */
#include "menu/LanguagePage.h"

#include <iterator>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "menu/LanguageSlot.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LanguagePage)

using namespace UTF;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// The id of Thai, the 24th row of the table below; it must follow if rows are moved.
constexpr int thai = 24;
constexpr float settleSeconds = 0.2f;

// The page speaks the language that is pressed before its texts are there. Stored in drawing order.
struct Caption {
  const char *name, *language, *goOn;
};
// Row i is language id i + 1, and these ids are saved with the player, so new languages belong at
// the end: FRENCH in row 2 is id 3.
constexpr Caption captions[] = {
    {"ENGLISH", "Language", "Continue"},     {"ARABIC", "ﺔﻐﻟ", "ﻞﻤﻜﻳ"},
    {"FRENCH", "Langue", "Continuer"},       {"GERMAN", "Sprache", "Weitermachen"},
    {"GREEK", "Γλώσσα", "Να συνεχίσει"},     {"ITALIAN", "Lingua", "Continua"},
    {"POLISH", "Język", "Kontynuować"},      {"PORTUGUESE", "Linguagem", "Continuar"},
    {"RUSSIAN", "Язык", "Продолжать"},       {"TURKISH", "Dil", "Devam etmek"},
    {"CHINESE_SIMPLIFIED", "语言", "继续"},  {"CHINESE_TRADITIONAL", "語言", "繼續"},
    {"DANISH", "Sprog", "Blive ved"},        {"JAPANESE", "言語", "続く"},
    {"KOREAN", "언어", "계속하다"},          {"MALAY", "Bahasa", "teruskan"},
    {"SPANISH", "Idioma", "Continuar"},      {"SWEDISH", "Språk", "Fortsätta"},
    {"VIETNAMESE", "Ngôn ngữ", "Tiếp tục"},  {"DUTCH", "Taal", "Doorgaan"},
    {"CZECH", "Jazyk", "Pokračovat"},        {"HEBREW", "הפש", "ךיִׁשמַהְל"},
    {"INDONESIAN", "Bahasa", "Melanjutkan"}, {"THAI", "ภาษา", "ดำเนินการต่อ"},
    {"HUNGARIAN", "Nyelv", "Folytatni"},     {"HINDI", "भाषा", "जारी रखना"},
};

bool IsLanguage(int id) { return id >= 1 && id <= static_cast<int>(std::size(captions)); }

}  // namespace

void LanguagePage::OnFirstFrame() {
  currentLanguagePageIndex = DataManager::Instance->GetCurrentLanguageIndex();
  ChangeLanguage(GetLanguageFromInt(currentLanguagePageIndex));
  // Button i belongs to slot i, so the two lists need the same order, and there must be a slot for
  // each button.
  for (int i = 0; i < languageSlotObjectsButton.Count(); ++i)
    languageSlotObjectsButton[i]->click.Add(this, [this, i] { HandleSlotManager(languageSlotObjects[i]); });
  if (closeBtn) closeBtn->click.Add(this, &LanguagePage::closeBtnFunc);
  updateUi();
}

void LanguagePage::HandleSlotManager(Ref<LanguageSlot> slot) {
  // Presses are ignored while a choice is being applied, so DelayI sets the same language that
  // Keep has saved.
  if (isClose) return;
  const int id = slot->LanguageId;
  engine::Log::Info(engine::ToText(id));
  currentLanguagePageIndex = id;
  ChangeLanguage(GetLanguageFromInt(id));
  // After the labels have looked for their texts, which are still those of the language before.
  if (IsLanguage(id)) {
    Write(LanguageText, captions[id - 1].language);
    Write(ContinueText, captions[id - 1].goOn);
  }
  // Set at each press, so that leaving Thai brings the default font back. Both labels may be
  // missing.
  for (const auto& label : {LanguageText, ContinueText})
    if (label) label->SetFont(id == thai ? thaiFont : defaultFont);
  updateUi();
}

// Both ways keep the language at once: a program that is killed remembers it.

void LanguagePage::FirstContinue() {
  // Takes the lock and tests it in one step: a second press finds true and leaves, so the choice
  // is saved and loaded once.
  if (std::exchange(isClose, true)) return;
  Keep();
  LoadTexts();
  UtilityClass::AnalyticsLanguage(DataManager::Instance->gameData.currentLang);
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);
}
void LanguagePage::Continue() {
  if (std::exchange(isClose, true)) return;
  // Read before Keep overwrites it; afterwards the two ids would always be equal and new texts
  // would never be loaded.
  const int before = DataManager::Instance->gameData.currentLanguage;
  Keep();
  DataManager::Instance->InvokeUIUpdate();
  // The texts of an unchanged language needn't be loaded again, so the last stage runs at once and
  // frees the lock without the wait.
  if (before == currentLanguagePageIndex)
    DelayI();
  else
    LoadTexts();
  engine::Guarded(this, "analytics",
                  [] { UtilityClass::AnalyticsLanguage(DataManager::Instance->gameData.currentLang); });
  QM_Common::SetShown(languagePanel, false);
}
// Stores the id and the name together so that they stay a pair; the analytics calls read the name
// after this.
void LanguagePage::Keep() {
  GameData& player = DataManager::Instance->gameData;
  player.currentLanguage = currentLanguagePageIndex;
  player.currentLang = GetLanguageFromInt(currentLanguagePageIndex);
  DataManager::Instance->SaveGameData();
}
void LanguagePage::LoadTexts() {
  DataManager::Instance->LoadLocalizationFromResources(engine::ToText(currentLanguagePageIndex));
  // DelayI follows 0.2 s after the load was asked for; until then the lock stays up.
  CallLater(&LanguagePage::DelayI, settleSeconds);
}
void LanguagePage::DelayI() {
  isClose = false;
  QM_Common::SetShown(languagePanel, false);
  // The name may be the one set at the press, but the labels looked for their texts before the new
  // ones were loaded, so it is set once more.
  ChangeLanguage(GetLanguageFromInt(currentLanguagePageIndex));
  updateUi();
}

// An id outside the table falls back to the first row: 0 and 27 both give ENGLISH.
std::string LanguagePage::GetLanguageFromInt(int id) { return captions[IsLanguage(id) ? id - 1 : 0].name; }
void LanguagePage::ChangeLanguage(std::string name) { LocalizationManager::Language(std::move(name)); }

void LanguagePage::updateUi() {
  // Compares ids, not positions, so the slots may stand in any order; an id that no slot has
  // leaves them all inactive.
  for (const Ref<LanguageSlot>& slot : languageSlotObjects)
    slot->LanguageId == currentLanguagePageIndex ? slot->MakeItActive() : slot->MakeItDeActive();
  // Picture 0 is for English, and all other languages share picture 1.
  const bool isEnglish = LocalizationManager::Language() == "ENGLISH";
  QM_Common::ShowOnly(LanguageImageText, isEnglish ? 0 : 1);
}
void LanguagePage::closeBtnFunc() {}

}  // namespace ZARN_QOX
