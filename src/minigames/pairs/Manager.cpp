/*
 * Deals a board of cards and judges the two that are tried. A touched card comes in through Open
 * and turns itself, then calls back WinCheck, which compares the pair, and SetUpdate, which looks
 * for the end of the board. While isRotating or isReseting is set, further presses have to wait.
 */
#include "minigames/pairs/Manager.h"

#include <algorithm>

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Object.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"
#include "minigames/pairs/Point.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::Earn_Coins_P1::Manager)

namespace QM_Common::Earn_Coins_P1 {

void Manager::OnFirstFrame() {
  // A saved state below 1 counts as level 1, as SetGame subtracts one from it.
  LevelId = std::max(1, earnedCoinsPuzzleManager->GetCurrentEarnedCoinsPuzzleState());
  SetGame();
}

void Manager::ChangeState() {
  ++LevelId;
  earnedCoinsPuzzleManager->SaveCurrentEarnedCoinsPuzzleState(LevelId);
  SetGame();
}

void Manager::SetGame() {
  isRotating = false;
  // Presses kept from the old board must not open cards on the new one.
  ForgetPresses();
  // Levels count from 1 and the boards repeat: with ten boards, level 11 shows the first again.
  stage = (LevelId - 1) % ChangeObjs.Count();
  ShowOnly(ChangeObjs, stage);
  points = ChangeObjs[stage]->GetAllInChildren<Point>();
  for (const Ref<Point>& card : points) card->ResetFunc(defaut);
  ShuffleUpdate();
  SetCatagory();
  Write(text, LevelId);
}

void Manager::ShuffleUpdate() {
  List<engine::Vector3> places;
  for (const Ref<Point>& card : points) places.Add(card->Owner().LocalPosition());
  // Shuffles the places and not the cards, so ids and the order of points stay as they are.
  engine::Chance::Shuffle(places);
  for (int i = 0; i < points.Count(); ++i) points[i]->Owner().SetLocalPosition(places[i]);
}

// Each round of the boards has other pictures. After the tenth round they stay the hardest.
void Manager::SetCatagory() {
  // Must keep the order of RandomCatagory, because the same index picks the set and is cast to the
  // enum.
  const List<std::string>* const sets[] = {&NumberOnlySprites, &ColorOnlySprites, &NumberColorOnlySprites,
                                           &SymbolOnlySprites, &SymbolColorOnlySprites};
  constexpr int setCount = std::size(sets), lastRound = 2 * setCount - 1;
  // With ten boards, levels 1 to 10 are round 0 and level 11 begins round 1. From level 101 on the
  // round stays 9, which is the last set.
  const int round = std::min((LevelId - 1) / ChangeObjs.Count(), lastRound);
  randomCatagory = static_cast<RandomCatagory>(round % setCount);
  SetDynamic(*sets[round % setCount]);
}
void Manager::SetDynamic(List<std::string> pictures) {
  // A pair shares one picture, so 16 cards need 8.
  if (pictures.Count() < points.Count() / 2)
    return engine::Log::Error("Number of sprites requested is more than the available sprites.");
  engine::Chance::Shuffle(pictures);
  // Ids start at 1, and both cards of a pair read the same entry. The list came in by value, so
  // shuffling leaves the stored sets in order.
  for (const Ref<Point>& card : points) card->answerSprite = pictures[card->id - 1];
}

// Whoever remembers a pair touches its second card before the first has turned.
void Manager::Open(Point& card) {
  // An open card is turned away before it can wait. A press that waited comes through Open again,
  // so it is tested anew if the card has been opened meanwhile.
  if (card.isOpened || MustWait(isRotating || isReseting, [this, &card] { Open(card); })) return;
  (firstPoint ? secondPoint : firstPoint) = card;
  card.Start(card.RotateImageCoroutine());
}

void Manager::WinCheck() {
  // After the first card of a pair there is nothing to compare yet.
  if (!firstPoint || !secondPoint) return;
  if (firstPoint->id == secondPoint->id)
    PlaySound(audioManager, 2);
  else
    Start(ResetState(isHard ? points : List<Ref<Point>>{firstPoint, secondPoint}));
  // Frees both places for the next try; ResetState has its own list of the cards.
  firstPoint = secondPoint = nullptr;
}
engine::Routine Manager::ResetState(List<Ref<Point>> cards) {
  isReseting = true;
  co_await engine::Seconds(lookTime);
  PlaySound(audioManager, 1);
  for (const Ref<Point>& card : cards) card->Start(card->RotateImageCoroutineReset());
  // Turning back takes 0.3 seconds at the default rotationDuration, so the cards lie still before
  // presses are let through.
  co_await engine::Seconds(0.5f);
  isReseting = false;
}

void Manager::SetUpdate() {
  // A wrong pair is open too at this moment, but the partners of its cards are still closed, so it
  // cannot pass for a full board.
  if (points.IndexWhere([](const Ref<Point>& card) { return !card->isOpened; }) >= 0) return;
  engine::Log::Info("win");
  earnedCoinsPuzzleManager->ShowCoinCollectEffect(2.f);
  // LevelId itself stays; ChangeState raises it later and saves the same number, so no level is
  // skipped.
  earnedCoinsPuzzleManager->SaveCurrentEarnedCoinsPuzzleState(LevelId + 1);  // for whoever leaves before it comes
}

}  // namespace QM_Common::Earn_Coins_P1
