/*
 * Fills and runs the page that presents a chapter before it is played. OpenStoryTelling shows the
 * page and Update_Story_State writes its texts, picture and figures for the current chapter. The
 * rating starts with the figure held in UtilityData and is replaced if ChapterRatingManager
 * answers with a usable average. The play buttons open the chapter's path of levels and close the
 * page.
 */
#include "menu/MainMenuUpdated.h"
#include "content/AddressableDownloadProgress.h"
#include "engine/Button.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Text.h"
#include "menu/ChapterRatingManager.h"
#include "menu/MainMenuLevels.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// Gives a reference and not a copy, so callers see the live data of the player.
GameData& Player() { return DataManager::Instance->gameData; }

// The story of each chapter in one line: "QM_C_B" and its number.
constexpr int stories[] = {221, 222, 223, 224, 225, 226, 227, 228, 229, 230, 231, 232, 233, 234, 235, 236, 237,
                           238, 239, 240, 332, 298, 388, 299, 389, 390, 405, 396, 406, 407, 408, 409, 432, 432,
                           433, 434, 435, 440, 435, 444, 445, 446, 447, 448, 449, 450, 451, 451, 451, 451, 451};

// A figure that not every chapter has.
void ShowFigure(const Ref<Object>& group, const Ref<engine::Text>& text, const List<std::string>& figures,
                int chapter) {
  // The lists of figures may be shorter than the list of chapters; a chapter beyond the end has
  // its whole group hidden, not an old figure left on show.
  SetShown(group, figures.IsIndex(chapter));
  if (!figures.IsIndex(chapter) || !text) return;
  text->Write(figures[chapter]);
  text->Owner().Activate(true);
}

}  // namespace

void MainMenuUpdated::StoryTellingListener() {
  // This button gets two handlers, one to open the path of levels and one to close the page. The
  // early-access button needs just one, because StoryContinueBtnFunc does both with
  // TempCurrentLevelCategory.
  Bind(this, ST_PlayBtn, &MainMenuUpdated::ContinuBtnFunc);
  Bind(this, ST_PlayBtn, &MainMenuUpdated::ST_PlayBtnFunc);
  Bind(this, ST_EarlyAccessPlayBtn, &MainMenuUpdated::StoryContinueBtnFunc);
}

void MainMenuUpdated::OpenStoryTelling() {
  if (ST_DownloadProgress) ST_DownloadProgress->SetCurrentLevelCategory(Player().TempCurrentLevelCategory);
  SetShown(EnableStoryTellingPageObj, true);
  Update_Story_State();
}

void MainMenuUpdated::Update_Story_State() {
  const int chapter = Player().CurrentLevelCategory;
  SetShown(ST_PlayBtn, true);
  Write(ST_NumberOfLevelsText, UtilityClass::GetTotalNoOfLevels(chapter, DataManager::Instance->levelData));
  Set_Easy_Text(UtilityClass::GetChapterState(chapter));
  // The bounds are tested because the table has a fixed length. Chapter 0 gives 221 and so the key
  // "QM_C_B221"; a chapter beyond the table keeps the text already shown.
  if (chapter >= 0 && chapter < static_cast<int>(std::size(stories)))
    Write(ST_OneLineStoryText, LocalizationManager::Localize("QM_C_B" + engine::ToText(stories[chapter])));
  Write(ST_AchievementsText, UtilityData::totalAchievementsText[chapter]);
  if (ST_ChapterImg && ChapterTitleSprites.IsIndex(chapter)) ST_ChapterImg->Show(ChapterTitleSprites[chapter]);
  ShowFigure(ratingObj, ST_RatingText, UtilityData::ratingText, chapter);
  ShowFigure(viewersObj, ST_ViewersText, UtilityData::viewersText, chapter);
  // Comes after the stored figure is written, so the answer can replace it. The answer may arrive
  // after the page is gone, which is why the callbacks hold a Ref and test it before calling back.
  if (ChapterRatingManager::Instance)
    ChapterRatingManager::Instance->FetchChapterRating(
        chapter,
        [page = Ref(this)](float average) {
          if (page) page->OnRatingSuccess(average);
        },
        [page = Ref(this)](std::string error) {
          if (page) page->OnRatingFailure(std::move(error));
        });
}

// A state that isn't among these four yields no key, and the text stays as it is.
void MainMenuUpdated::Set_Easy_Text(ChapterState chapterState) {
  const char* const name = chapterState == ChapterState::Beginner       ? "QM_C_B21"
                           : chapterState == ChapterState::Easy         ? "QM_C_B218"
                           : chapterState == ChapterState::Intermediate ? "QM_C_B220"
                           : chapterState == ChapterState::Expert       ? "QM_C_B20"
                                                                        : nullptr;
  if (name) Write(ST_EasyText, LocalizationManager::Localize(name));
}

// What all players think takes the place of the figure that the game came with.
void MainMenuUpdated::OnRatingSuccess(float average) {
  // An average of 0 or less is not shown, so the stored figure remains; 4.5 would replace it.
  if (average > 0) Write(ST_RatingText, engine::ToText(average));
}
// Nothing to do: the stored figure is already on the page and simply stays.
void MainMenuUpdated::OnRatingFailure(std::string) {}

void MainMenuUpdated::ST_PlayBtnFunc() { SetShown(EnableStoryTellingPageObj, false); }
void MainMenuUpdated::StoryContinueBtnFunc() {
  const EnumLevelCategory chapter = Player().TempCurrentLevelCategory;
  mainMenuLevels->OpenQMLevelSelectionPage(chapter + 1, chapter);
  SetShown(EnableStoryTellingPageObj, false);
}

}  // namespace ZARN_QOX
