#include "menu/MainMenuUpdated.h"

namespace ZARN_QOX {

void MainMenuUpdated::StoryTellingListener() {}
void MainMenuUpdated::OpenStoryTelling() {}
void MainMenuUpdated::Update_Story_State() {}
void MainMenuUpdated::Set_Easy_Text(UTF::ChapterState) {}
void MainMenuUpdated::OnRatingSuccess(float) {}
void MainMenuUpdated::OnRatingFailure(std::string) {}
void MainMenuUpdated::ST_PlayBtnFunc() {}
void MainMenuUpdated::StoryContinueBtnFunc() {}

}  // namespace ZARN_QOX
