#include "levels/PickTwo.h"

namespace QM_Common {

PickTwo::Pick PickTwo::Take(Object& piece) {
  if (!first) {
    first = piece;
    return Pick::First;
  }
  if (first == &piece) {
    first = nullptr;
    return Pick::Again;
  }
  second = piece;
  return Pick::Second;
}

void PickTwo::Exchange(engine::Component& board, float seconds, std::function<void()> then) {
  const engine::Vector3 from = first->LocalPosition(), to = second->LocalPosition();
  there = engine::Tweens::MoveLocal(*first, to, seconds).With(engine::Ease::Linear);
  back = engine::Tweens::MoveLocal(*second, from, seconds).With(engine::Ease::Linear).Then(&board, [this, then] {
    Clear();
    then();
  });
}

void PickTwo::Clear() {
  there.Kill();
  back.Kill();
  first = second = nullptr;
}

void Pulse(engine::Component& board, Object& piece, float scale, float seconds) {
  engine::Sequence(board)
      .Append(engine::Tweens::Scale(piece, scale, seconds / 2))
      .Append(engine::Tweens::Scale(piece, 1, seconds / 2));
}

}  // namespace QM_Common
