/*
 * Leads a box from its opening to a win or a loss. TakesTurns says when a turn may begin,
 * decreaseMove pays for it, triggerFall sends the pieces down, and startMatches marks and fades
 * the stones that match. These steps share isMovingg and the isMoving of each piece, which
 * together keep further turns out until all is still. An empty box wins inside triggerFall; when
 * the turns run out, LoseWhenStill waits for rest before it judges.
 */
#include "minigames/turning-box/Manager.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Preferences.h"
#include "minigames/hub/PaidWalkthrough.h"
#include "minigames/turning-box/Board.h"
#include "minigames/turning-box/Colors.h"
#include "minigames/turning-box/rayPoint.h"
#include "state/SceneParts.h"

COMPONENT(QM::ExtraPuzzle_2::Manager)

namespace QM::ExtraPuzzle_2 {

using QM_Common::Write;

namespace {

constexpr int gameNumber = 2;

bool IsAnyMoving(const List<Ref<Colors>>& pieces) {
  return pieces.IndexWhere([](const Ref<Colors>& piece) { return piece->isMoving; }) >= 0;
}

}  // namespace

void Manager::OnFirstFrame() {
  Open(earnedCoinsManager->GetLevelBelow(Levels.Count()));
  constexpr float bannerAfter = 3;
  CallLater(&Manager::ShowBanner, bannerAfter);
}
void Manager::ShowBanner() { earnedCoinsManager->ShowBannerAds(ZARN_QOX::MiniGameBannerPos::Top); }

// moveCounts must have an entry for each level, as levelIndex is its index too. Routines are
// stopped first, or a LoseWhenStill of the box before could still show its panel over the new one.
void Manager::Open(int level) {
  StopRoutines();
  allcolors.Clear();
  blocks.Clear();
  board->resetBoard();
  levelIndex = level;
  QM_Common::ShowOnly(Levels, levelIndex);
  resetCount = 0;
  canPlay = true;
  CurrentMove = moveCounts[levelIndex];
  ShowMoves();
  Write(levelNumber, levelIndex + 1);
  HighLetMoveCount->Activate(true);
  ShowWalkButton();
}

void Manager::ShowMoves() { Write({movesLeft, movesLeft2}, CurrentMove); }

// Whoever wants to go on before the panel has come has won all the same.
void Manager::nextLevel() {
  if (earnedCoinsManager->HasWin()) return;
  Open(earnedCoinsManager->SaveLevelAfter(levelIndex, Levels.Count()));
}

void Manager::resetGame() {
  earnedCoinsManager->ForgetWin();
  // Cleared by Open alone, so it grows with each retry of the same box and lowers what PayAndGoOn
  // gives.
  ++resetCount;
  StopRoutines();
  board->resetBoard();
  for (const auto& pieces : {allcolors, blocks})
    for (const Ref<Colors>& piece : pieces) piece->Reset();
  canPlay = true;
  CurrentMove = moveCounts[levelIndex];
  ShowMoves();
}

void Manager::skipGame() {
  if (earnedCoinsManager->HasWin()) return;
  earnedCoinsManager->ForgetResult();
  StopRoutines();
  for (const Ref<Colors>& stone : allcolors) stone->Owner().Activate(false);
  canPlay = false;
}

void Manager::addMove(int count) {
  CurrentMove += count;
  ShowMoves();
}

void Manager::ShowWalkButton() {
  QM_Common::SetShown(walkButton, !WalkLink().empty());
  QM_Common::SetShown(walkPrice, engine::Preferences::Whole(WalkMark()) == 0);
}
std::string Manager::WalkLink() const { return QM_Common::PaidWalkthrough{gameNumber}.Link(walkThrough, levelIndex); }
// Counts from zero: levelIndex 4 gives P2_Walk4, which belongs to the level shown as 5.
std::string Manager::WalkMark() const { return "P2_Walk" + engine::ToText(levelIndex); }
void Manager::showWalk() {
  QM_Common::PaidWalkthrough{gameNumber, coinPerWalk}.Open(*earnedCoinsManager, WalkMark(), WalkLink());
  ShowWalkButton();
}
void Manager::setHint(int value) { engine::Preferences::Set("P2_hint", value); }

// Turns

bool Manager::IsMoving() const { return isMovingg || IsAnyMoving(allcolors) || IsAnyMoving(blocks); }
bool Manager::TakesTurns() const {
  return canPlay && CurrentMove > 0 && engine::Pointer::FingerCount() <= 1 && !IsMoving();
}

void Manager::decreaseMove() {
  earnedCoinsManager->ForgetResult();  // the next box is begun
  --CurrentMove;
  ShowMoves();
  if (CurrentMove <= 0) Start(LoseWhenStill());
}

bool Manager::HasStones() const {
  return allcolors.IndexWhere([](const Ref<Colors>& stone) { return stone->Owner().IsActive(); }) >= 0;
}

// The last turn may set off a long chain, which can still win.
engine::Routine Manager::LoseWhenStill() {
  constexpr float panelAfter = 2;
  co_await engine::Seconds(panelAfter);
  co_await engine::Until([this] { return !IsMoving(); });
  // Asked only after the rest: a chain that cleared the box has left no active stone, so no panel
  // comes.
  if (HasStones()) earnedCoinsManager->ShowCurrentPuzzleOutOfMovesPanel();
}

// All begin to fall before the first one can arrive: the last one looks for what matches, and only that one.
void Manager::triggerFall() {
  // The turn of the box ends here; from now on the isMoving of the pieces keeps TakesTurns false.
  isMovingg = false;
  List<Ref<Colors>> falling;
  int stones = 0;
  for (const Ref<rayPoint>& column : allRayPoints) stones += column->getData(falling);
  for (const Ref<Colors>& piece : falling) piece->isMoving = true;
  for (const Ref<Colors>& piece : falling) piece->Start(piece->move());
  // Blocks fall too but aren't counted, so a box that holds nothing but blocks is won.
  if (stones == 0) Win();
}

void Manager::Win() {
  canPlay = false;
  earnedCoinsManager->KeepWin(this, 1, [this] { PayAndGoOn(); });
}

void Manager::PayAndGoOn() {
  HighLetMoveCount->Activate(false);
  // Three for a box solved without a reset, two after one reset, one after two or more.
  earnedCoinsManager->ShowCoinCollectEffect(std::max(1, 3 - resetCount), 2);
  earnedCoinsManager->SaveLevelAfter(levelIndex, Levels.Count());  // whoever leaves before it comes goes on with it
}

// Three of a kind

void Manager::Mark(const List<Ref<Colors>>& shape) {
  // Shapes overlap: in a column of four, the second stone marks 1 to 3 and the third marks 2 to 4.
  // Each piece is kept once, so its FadeOut starts once.
  for (const Ref<Colors>& piece : shape)
    if (!matchedColors.Has(piece)) matchedColors.Add(piece);
}

void Manager::startMatches() {
  matchedColors.Clear();
  for (const Ref<Colors>& stone : allcolors) {
    if (!stone->Owner().IsActive()) continue;
    stone->getNeighbours();
    const Ref<Colors>&up = stone->up, &left = stone->left, &right = stone->right, &down = stone->down;
    // The stone is the middle or the corner of the shape. A missing neighbour rules the shape out.
    const auto mark = [&](const Ref<Colors>& one, const Ref<Colors>& other) {
      if (one && other && one->ColorCode == stone->ColorCode && other->ColorCode == stone->ColorCode)
        Mark({stone, one, other});
    };
    mark(up, down);
    if (stone->ColorCode < 1) continue;  // such a stone vanishes only in columns
    mark(left, right);
    mark(up, right);
    mark(down, left);
    mark(down, right);
    mark(up, left);
  }
  // In a loop of its own, so that IsMoving covers the whole match before the first FadeOut runs.
  for (const Ref<Colors>& piece : matchedColors) piece->isMoving = true;
  for (const Ref<Colors>& piece : matchedColors) piece->Start(piece->FadeOut());
}

}  // namespace QM::ExtraPuzzle_2
