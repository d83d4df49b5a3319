#include "menu/MainMenuUpdated.h"

namespace ZARN_QOX {

void MainMenuUpdated::SetChapterPos() {}
void MainMenuUpdated::SetChapters(int, ChaperCategory) {}
void MainMenuUpdated::SwapChapters(int, ChaperCategory) {}
void MainMenuUpdated::SwapAnchoredPositions(Ref<Object>, Ref<Object>) {}
void MainMenuUpdated::SetFirstRecords(const List<Ref<Object>>&) {}
void MainMenuUpdated::SetListenerDropDown() {}
void MainMenuUpdated::DropChat(int) {}
void MainMenuUpdated::OnDropdownChanged(int) {}
void MainMenuUpdated::SetNewToOld() {}
void MainMenuUpdated::SetExpert() {}
void MainMenuUpdated::SetBeginner() {}
void MainMenuUpdated::SetSortOldToNew() {}
void MainMenuUpdated::SetSortNewToOld() {}
void MainMenuUpdated::SetSortExpert() {}
void MainMenuUpdated::SetSortBeginner() {}
void MainMenuUpdated::SortOldToNew() {}
void MainMenuUpdated::SortCategoryArrayNewToOld(List<CategorySort>&) {}
void MainMenuUpdated::SortCategoryArrayOldToNew(List<CategorySort>&) {}
void MainMenuUpdated::SortCategoryArrayBtoE(List<CategorySort>&) {}
void MainMenuUpdated::SortCategoryArrayEtoB(List<CategorySort>&) {}
void MainMenuUpdated::SortMiniGameNormalOrder(const List<Ref<Object>>&) {}
void MainMenuUpdated::SortMiniGameReverseOrder(const List<Ref<Object>>&) {}
void MainMenuUpdated::MoveToTopValue() {}
void MainMenuUpdated::SetListenterMoveToTop() {}
engine::Routine MainMenuUpdated::SmoothScrollToTop() { co_return; }
engine::Routine MainMenuUpdated::SmoothScrollToCategory(float) { co_return; }
bool MainMenuUpdated::IsScrollAtTop() { return {}; }
bool MainMenuUpdated::IsDivisibleBy10(int) { return {}; }

}  // namespace ZARN_QOX
