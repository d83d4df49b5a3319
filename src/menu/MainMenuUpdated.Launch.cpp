#include "menu/MainMenuUpdated.h"

namespace ZARN_QOX {

void MainMenuUpdated::OnClickPlayContinueLevel() {}
void MainMenuUpdated::LoadLevel(int) {}
void MainMenuUpdated::ContinuBtnFunc() {}
void MainMenuUpdated::ContinuBtnFuncNew() {}
void MainMenuUpdated::PlayFunc() {}
void MainMenuUpdated::SetCategory() {}
void MainMenuUpdated::SetImg() {}

}  // namespace ZARN_QOX
