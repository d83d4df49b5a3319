/*
 * Arranges the chapters and mini-games of the menu and scrolls through them. A choice in the
 * drop-down goes through DropChat to one of four orders, and KeepOrder runs the sort, moves
 * special cards to the end and saves the choice. Sorting works on pointers to cards and then
 * changes the positions of their objects among their siblings, so the lists themselves stay as the
 * scene gave them. Blocks for new players are placed separately by SetChapterPos.
 */
#include <algorithm>
#include <vector>

#include "engine/Button.h"
#include "engine/DropDown.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "menu/MainMenuLevels.h"
#include "menu/MainMenuUpdated.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX {

namespace {

// The cards of a row in the order in which the scene lists them.
using Card = const MainMenuUpdated::CategorySort*;
// The pointers lead into the row itself, so they hold only as long as the row isn't changed.
// Sorting them leaves the row's own order intact for the next sort.
std::vector<Card> CardsOf(const List<MainMenuUpdated::CategorySort>& row) {
  std::vector<Card> cards;
  for (const MainMenuUpdated::CategorySort& card : row) cards.push_back(&card);
  return cards;
}
// Positions are given out from the front. When card i is moved, the places before it are already
// final, and the move shifts just those behind it.
void Lay(const std::vector<Card>& cards) {
  for (size_t i = 0; i < cards.size(); ++i)
    if (cards[i]->obj) cards[i]->obj->MoveTo(static_cast<int>(i));
}

std::vector<Card> NewFirst(const List<MainMenuUpdated::CategorySort>& row) {
  std::vector<Card> cards = CardsOf(row);
  // Stable, so both groups keep the scene's order: of A, B, C, D with B and D new, the result is
  // B, D, A, C.
  std::stable_partition(cards.begin(), cards.end(),
                        [](Card card) { return UtilityData::newCategory.Has(card->levelCategory); });
  return cards;
}

bool IsEasier(Card a, Card b) {
  return UtilityClass::GetChapterState(a->levelCategory) < UtilityClass::GetChapterState(b->levelCategory);
}

}  // namespace

// The blocks of a new player

void MainMenuUpdated::SetChapterPos() {
  // Applies up to 49 completed levels; from 50 on, the blocks stay where they are.
  if (DataManager::Instance->GetTotalLevelsCompletedOnyEscapeGame() >= 50) return;
  // Raised before use, so Detective takes place 1 and EarlyAccess place 8. Place 0 of
  // dynamicRectransform is not used here, and the list needs at least nine entries.
  int place = 0;
  for (const ChaperCategory block : {ChaperCategory::Detective, ChaperCategory::Adventure, ChaperCategory::Mystery,
                                     ChaperCategory::Thriller, ChaperCategory::Fantacy, ChaperCategory::ScienceFiction,
                                     ChaperCategory::Historical, ChaperCategory::EarlyAccess})
    SetChapters(++place, block);
  // The order of these two calls matters where the cards share a parent: those coming soon are
  // moved last and so end up behind the early-access ones.
  SetFirstRecords(EarlyAceesRectTransforms);
  SetFirstRecords(CommingSoonRectTransforms);
}
void MainMenuUpdated::SetChapters(int place, ChaperCategory chaperCategory) {
  for (const DynamicChapter& block : dynamicChapters)
    if (block.chaperCategory == chaperCategory)
      block.rectTransform->SetAnchoredPosition(dynamicRectransform[place]->AnchoredPosition());
}
void MainMenuUpdated::SwapChapters(int place, ChaperCategory chaperCategory) {
  for (const DynamicChapter& block : dynamicChapters) {
    if (block.chaperCategory == chaperCategory) rect1 = block.rectTransform;
    if (block.CurrentPlace == place) rect2 = block.rectTransform;
  }
  SwapAnchoredPositions(rect1, rect2);
}
void MainMenuUpdated::SwapAnchoredPositions(Ref<Object> a, Ref<Object> b) {
  // Kept aside because the next line overwrites the position of a.
  const engine::Vector2 place = a->AnchoredPosition();
  a->SetAnchoredPosition(b->AnchoredPosition());
  b->SetAnchoredPosition(place);
}
// Moves the cards behind all their siblings, despite the name. Going through the list in order
// keeps that order at the end. Cards without a parent have no siblings to be placed among and are
// skipped.
void MainMenuUpdated::SetFirstRecords(const List<Ref<Object>>& rectangles) {
  for (const Ref<Object>& card : rectangles)
    if (card && card->Parent()) card->MoveLast();
}

// The order that the player chooses

void MainMenuUpdated::SetListenerDropDown() {
  const int order = DataManager::Instance->gameData.sortState;
  // A saved order that the drop-down has no option for is shown as no choice. The change handler
  // is added after this and after the first sort, so that setting the initial value doesn't sort
  // through the handler as well.
  if (sortDropdown) sortDropdown->Choose(sortDropdown->options.IsIndex(order) ? order : -1);
  DropChat(order);
  if (sortDropdown) sortDropdown->change.Add(this, [this] { OnDropdownChanged(sortDropdown->Value()); });
}
void MainMenuUpdated::OnDropdownChanged(int value) { DropChat(value); }
void MainMenuUpdated::DropChat(int value) {
  // The index here is the option's number in the drop-down and also the number that KeepOrder
  // saves as sortState. All three have to change together, or a saved order would come back as a
  // different one. Values outside 0 to 3 change nothing.
  constexpr void (MainMenuUpdated::*orders[])() = {&MainMenuUpdated::SetNewToOld, &MainMenuUpdated::SetExpert,
                                                   &MainMenuUpdated::SetBeginner, &MainMenuUpdated::SetSortOldToNew};
  if (value >= 0 && value < static_cast<int>(std::size(orders))) (this->*orders[value])();
}

void MainMenuUpdated::SetNewToOld() { KeepOrder(0, "sorted newto old", &MainMenuUpdated::SetSortNewToOld); }
void MainMenuUpdated::SetExpert() { KeepOrder(1, "sorted expert", &MainMenuUpdated::SetSortExpert); }
void MainMenuUpdated::SetBeginner() { KeepOrder(2, "sorted beginner", &MainMenuUpdated::SetSortBeginner); }
void MainMenuUpdated::SetSortOldToNew() { KeepOrder(3, "sorted old to new", &MainMenuUpdated::SortOldToNew); }
// The special cards are moved after the sort, since the sort hands out positions anew and would
// undo it. Early-access cards go to the end with up to 9 completed levels; with 10 they stay where
// the sort put them. The order is saved even when it is just being restored at the start.
void MainMenuUpdated::KeepOrder(int order, const char* name, void (MainMenuUpdated::*sort)()) {
  DataManager& data = *DataManager::Instance;
  engine::Log::Info(name);
  (this->*sort)();
  if (data.GetTotalLevelsCompleted() <= 9) SetFirstRecords(EarlyAceesRectTransforms);
  SetFirstRecords(CommingSoonRectTransforms);
  data.gameData.sortState = order;
  data.SaveGameData();
}

void MainMenuUpdated::SetSortNewToOld() {
  SortChapters(&MainMenuUpdated::SortCategoryArrayNewToOld);
  for (const auto* row : {&MiniGamesNewToOld_1, &MiniGamesNewToOld_2, &MiniGamesNewToOld_3})
    SortMiniGameNormalOrder(*row);
}
// The mini-game rows are listed beforehand from easy to hard, so reading them backwards gives the
// hardest first. The new-to-old rows are used the same way for the two orders by age.
void MainMenuUpdated::SetSortExpert() {
  SortChapters(&MainMenuUpdated::SortCategoryArrayEtoB);
  for (const auto* row : {&MiniGamesEasyToHard_1, &MiniGamesEasyToHard_2, &MiniGamesEasyToHard_3})
    SortMiniGameReverseOrder(*row);
}
void MainMenuUpdated::SetSortBeginner() {
  SortChapters(&MainMenuUpdated::SortCategoryArrayBtoE);
  for (const auto* row : {&MiniGamesEasyToHard_1, &MiniGamesEasyToHard_2, &MiniGamesEasyToHard_3})
    SortMiniGameNormalOrder(*row);
}
void MainMenuUpdated::SortOldToNew() {
  SortChapters(&MainMenuUpdated::SortCategoryArrayOldToNew);
  for (const auto* row : {&MiniGamesNewToOld_1, &MiniGamesNewToOld_2, &MiniGamesNewToOld_3})
    SortMiniGameReverseOrder(*row);
}

// Each row is sorted by itself, so a chapter keeps its genre and moves just within it.
void MainMenuUpdated::SortChapters(void (MainMenuUpdated::*sort)(const List<CategorySort>& cards)) {
  for (const auto* row : {&DetectiveObjs, &AdventureObjs, &MysteryObjs, &ThrillerObjs, &FantacyObjs,
                          &ScienceFictionObjs, &HistoricalObjs})
    (this->*sort)(*row);
}
void MainMenuUpdated::SortCategoryArrayNewToOld(const List<CategorySort>& cards) { Lay(NewFirst(cards)); }
void MainMenuUpdated::SortCategoryArrayOldToNew(const List<CategorySort>& cards) {
  std::vector<Card> order = NewFirst(cards);
  // The exact reverse of new to old: B, D, A, C becomes C, A, D, B, with the new chapters at the
  // end.
  std::reverse(order.begin(), order.end());
  Lay(order);
}
void MainMenuUpdated::SortCategoryArrayBtoE(const List<CategorySort>& cards) {
  std::vector<Card> order = CardsOf(cards);
  std::stable_sort(order.begin(), order.end(), IsEasier);
  Lay(order);
}
void MainMenuUpdated::SortCategoryArrayEtoB(const List<CategorySort>& cards) {
  std::vector<Card> order = CardsOf(cards);
  // The arguments are swapped instead of the result being reversed, so that chapters of equal
  // difficulty keep the scene's order. With A and C easy and B hard this gives B, A, C, where a
  // reversal would give B, C, A.
  std::stable_sort(order.begin(), order.end(), [](Card a, Card b) { return IsEasier(b, a); });
  Lay(order);
}

void MainMenuUpdated::SortMiniGameNormalOrder(const List<Ref<Object>>& row) {
  for (int i = 0; i < row.Count(); ++i) row[i]->MoveTo(i);
}
void MainMenuUpdated::SortMiniGameReverseOrder(const List<Ref<Object>>& row) {
  // Of three games, the one at index 2 goes to place 0, index 1 to place 1 and index 0 to place 2.
  for (int i = 0; i < row.Count(); ++i) row[row.Count() - 1 - i]->MoveTo(i);
}

// The way through the list

void MainMenuUpdated::SetListenterMoveToTop() { QM_Common::Bind(this, moveToTop, &MainMenuUpdated::MoveToTopValue); }
void MainMenuUpdated::MoveToTopValue() {
  // The button stays visible during the scroll; SmoothScrollToTop decides about it again once the
  // scroll has ended.
  QM_Common::SetShown(moveToTop, true);
  Start(SmoothScrollToTop());
}
void MainMenuUpdated::ShowMoveToTop() { QM_Common::SetShown(moveToTop, !IsScrollAtTop()); }
engine::Routine MainMenuUpdated::SmoothScrollToTop() {
  co_await mainMenuLevels->ScrollTo(1, 0.5f);
  ShowMoveToTop();
}
engine::Routine MainMenuUpdated::SmoothScrollToCategory() { return mainMenuLevels->ScrollTo(0.72f, 0.4f); }
bool MainMenuUpdated::IsScrollAtTop() {
  // The top is 1, and the margin forgives a list that isn't quite there: 0.95 counts as the top,
  // 0.85 does not.
  return mainMenuLevels->LevelChaptersScrollRect->NormalisedPosition().y >= 0.9f;
}
bool MainMenuUpdated::IsDivisibleBy10(int value) { return value % 10 == 0; }

}  // namespace ZARN_QOX
