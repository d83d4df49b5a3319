/*
 * Keeps track of two picked objects and lets them, or their contents, glide to each other's place.
 * Take fills first and then second, and an exchange needs both. The picks stay set while the glide
 * runs and are cleared before the caller's callback.
 */
#include "levels/PickTwo.h"

namespace QM_Common {

PickTwo::Pick PickTwo::Take(Object& piece) {
  if (!first) {
    first = piece;
    Ring(&piece);
    return Pick::First;
  }
  Ring(nullptr);
  if (first == &piece) {
    first = nullptr;
    return Pick::Again;
  }
  second = piece;
  return Pick::Second;
}

void PickTwo::Exchange(engine::Component& board, float seconds, std::function<void()> then) {
  Glide(board, first, second->LocalPosition(), second, first->LocalPosition(), seconds, std::move(then));
}
void PickTwo::ExchangeContents(engine::Component& board, float seconds, std::function<void()> then) {
  const Ref<Object> one = first->FirstChild(), other = second->FirstChild();
  // Both places are read before the parents change, since a local position counts from the parent.
  const engine::Vector3 place = one->LocalPosition(), otherPlace = other->LocalPosition();
  one->SetParent(second.Get());
  other->SetParent(first.Get());
  Glide(board, one, otherPlace, other, place, seconds, std::move(then));
}

void PickTwo::Glide(engine::Component& board, const Ref<Object>& one, engine::Vector3 to, const Ref<Object>& other,
                    engine::Vector3 otherTo, float seconds, std::function<void()> then) {
  there = engine::Tweens::MoveLocal(*one, to, seconds).With(engine::Ease::Linear);
  // Both glides take equally long, so one callback is enough. Clear comes before it, so the caller
  // finds nothing picked and can start a new pick there.
  back = engine::Tweens::MoveLocal(*other, otherTo, seconds).With(engine::Ease::Linear).Then(&board, [this, then] {
    Clear();
    then();
  });
}

void PickTwo::Clear() {
  there.Kill();
  back.Kill();
  first = second = nullptr;
  Ring(nullptr);
}

void PickTwo::Ring(Object* piece) {
  if (mark == Mark::Own) return;
  if (ring) ring->Destroy();
  ring = piece ? &Object::Copy("picked", piece) : nullptr;
}

void Pulse(engine::Component& board, Object& piece, float scale, float seconds) {
  // Half the time goes to each way: 0.4 seconds give 0.2 up and 0.2 back to scale 1.
  engine::Sequence(board)
      .Append(engine::Tweens::Scale(piece, scale, seconds / 2))
      .Append(engine::Tweens::Scale(piece, 1, seconds / 2));
}

}  // namespace QM_Common
