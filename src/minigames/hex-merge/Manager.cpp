/*
 * Runs the board. resetGame clears it and brings out a tile; each tile laid down comes in through
 * Placed, which searches for a group around it and then merges, goes on or ends the game. Merge
 * repeats itself while its result forms another group. The search starts from the last of
 * presentCards, so the newest tile has to be added at the end. Tiles are reused, and one that is
 * switched off counts as free.
 */
#include "minigames/hex-merge/Manager.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "minigames/Reached.h"
#include "minigames/hex-merge/Card.h"
#include "minigames/hex-merge/Point.h"

COMPONENT(QM_Common::ExtraHex::Manager)

namespace QM_Common::ExtraHex {

void Manager::OnCreated() {
  allPoints = Owner().GetAllInChildren<Point>();
  // One number may fill the board, and the next tile have it too.
  for (const auto& tiles : Types)
    while (tiles->ChildCount() <= allPoints.Count()) Object::Copy(tiles->Child(0), tiles.Get());
}

void Manager::resetGame() {
  for (const auto& card : presentCards) card->Leave();
  presentCards.Clear();
  // This tile may have been on the board and left already. Leaving twice does no harm, as its
  // point is cleared by then.
  if (SpwanedObject) SpwanedObject->Leave();
  spwanObjects();
  canPlay = true;
}

// Numbers begin at 1 and the list at 0, so a 3 is looked for in Types[2]. The result is empty if
// all tiles of that number are in use.
Ref<Card> Manager::FreeCard(int value) const {
  for (const auto& tile : Types[value - 1]->Children())
    if (!tile->IsSetActive()) return tile->Get<Card>();
  return {};
}

void Manager::spwanObjects() {
  constexpr int highest = 3;
  SpwanedObject = FreeCard(engine::Chance::Below(1, highest + 1));
  if (SpwanedObject) SpwanedObject->Appear(spwanPoint->Position());
}

Ref<Point> Manager::EmptyPointAt(engine::Vector2 place) const {
  const engine::Collider* const found = engine::Collider::At(place, pointMask.Bits());
  Point* const point = found ? found->Owner().Get<Point>() : nullptr;
  return point && point->isEmpty() ? point : nullptr;
}

void Manager::AimAt(const Ref<Point>& target) const {
  aim->Activate(target != nullptr);
  if (target) aim->SetPosition(target->Owner().Position());
}

void Manager::Placed(Card& card) {
  presentCards.Add(card);
  PlaySound(audioManager, PlacedClip);
  // The search comes before the look for empty points: a group on a full board makes room, so it
  // is no loss.
  searchMatches();
  if (matchedCards.Count() >= leastGroup)
    Start(Merge());
  else if (!checkEmptyPoints())
    return loose();
  // This is reached during a merge, too. The next tile already shows then, but canPlay keeps it
  // from being lifted until the merge is over.
  spwanObjects();
}

void Manager::searchMatches() {
  matchedCards.Clear();
  if (presentCards.IsEmpty()) return;  // the highest number has left nothing behind
  // It spreads from the latest tile over equal neighbours and on to theirs, so three in a row
  // count although the outer two do not touch.
  const auto isMatched = Reached(presentCards.Count(), {presentCards.Count() - 1}, [this](int from, int to) {
    const Card &one = *presentCards[from], &other = *presentCards[to];
    return one.value == other.value && one.CurrentPoint->IsBeside(*other.CurrentPoint);
  });
  // The order of presentCards is kept, so the latest tile is also the last here, where Merge takes
  // number and point from.
  for (int i = 0; i < presentCards.Count(); ++i)
    if (isMatched[i]) matchedCards.Add(presentCards[i]);
}

bool Manager::checkEmptyPoints() const {
  return allPoints.IndexWhere([](const auto& point) { return point->isEmpty(); }) >= 0;
}

// What comes of it may merge at once with its neighbours.
engine::Routine Manager::Merge() {
  canPlay = false;
  for (; matchedCards.Count() >= leastGroup; searchMatches()) {
    const int value = matchedCards.Last()->value;
    // Both are read before the tiles leave, as Leave clears CurrentPoint.
    const Ref<Point> point = matchedCards.Last()->CurrentPoint;
    PlaySound(audioManager, value);
    co_await Gather(point->Owner().Position());
    for (const auto& card : matchedCards) {
      card->Leave();
      presentCards.Remove(card);
    }
    ChangeObjecttoNext(value, *point);
    sparks->Owner().SetPosition(point->Owner().Position());
    sparks->Play();
    earnedCoins->GiveCoinsRuntime(1, star);
    co_await engine::Seconds(0.1f);
  }
  canPlay = true;
}

// The group slides together, shaking, and shrinks to nothing.
engine::Routine Manager::Gather(engine::Vector3 at) {
  List<Ref<Card>> cards = matchedCards;
  std::vector<engine::Vector3> places, scales;
  for (const auto& card : cards) {
    engine::Tweens::KillAll(card->Owner());
    places.push_back(card->Owner().Position());
    scales.push_back(card->Owner().LocalScale());
  }
  const auto shake = [this] { return engine::Chance::Between(-shakeMagnitude, shakeMagnitude); };
  for (float elapsed = 0; elapsed < duration;) {
    // Time is added before the tiles are moved, so the last pass has a part of exactly 1. With
    // frames of 0.15 seconds and a duration of 0.3 the parts are 0.5 and 1.
    elapsed += engine::Time::Delta();
    const float part = std::min(1.f, elapsed / duration);
    for (int i = 0; i < cards.Count(); ++i) {
      Object& tile = cards[i]->Owner();
      tile.SetPosition(places[i] + (at - places[i]) * part + engine::Vector2{shake(), shake()});
      tile.SetLocalScale(scales[i] * (1 - part));
    }
    co_await engine::NextFrame();
  }
}

void Manager::ChangeObjecttoNext(int value, Point& point) {
  // With eight numbers, three 7s become an 8, but three 8s leave nothing.
  if (value >= Types.Count()) return;
  const Ref<Card> next = FreeCard(value + 1);
  if (!next) return;
  next->Appear(point.Owner().Position());
  next->LieOn(point);
  presentCards.Add(next);
}

// There is a moment to see that the board is full.
void Manager::loose() {
  canPlay = false;
  PlaySound(audioManager, LostClip);
  for (const auto& card : presentCards) engine::Tweens::ShakeTurn(card->Owner(), 0.6f, {0, 0, 9});
  CallLater([this] { earnedCoins->ShowCurrentPuzzleRestartPanel(); }, 0.9f);
}

}  // namespace QM_Common::ExtraHex
