#pragma once
#include <functional>

#include "engine/Tween.h"

namespace QM_Common {

// The two pieces of a board that the player picks, one after the other.
class PickTwo {
 public:
  enum class Pick { First, Again, Second };
  // How the player sees which one was picked first: the board itself shows it, or a golden ring around the piece.
  enum class Mark { Own, Ring };

  explicit PickTwo(Mark mark = Mark::Own) : mark(mark) {}
  Pick Take(Object& piece);  // the first one again: none is picked any more
  const Ref<Object>& First() const { return first; }
  const Ref<Object>& Second() const { return second; }
  // Both glide to each other's place; then none is picked any more. They lie in the same object.
  void Exchange(engine::Component& board, float seconds, std::function<void()> then);
  // The same for what lies in them: each picked object holds one piece, and gets the other one's.
  void ExchangeContents(engine::Component& board, float seconds, std::function<void()> then);
  bool IsGliding() const { return back.IsRunning(); }
  void Clear();  // what glides stays where it is

 private:
  void Glide(engine::Component& board, const Ref<Object>& one, engine::Vector3 to, const Ref<Object>& other,
             engine::Vector3 otherTo, float seconds, std::function<void()> then);
  void Ring(Object* piece);

  Mark mark;
  Ref<Object> first, second, ring;
  engine::Tween there, back;
};

// It grows for a moment: this one is meant.
void Pulse(engine::Component& board, Object& piece, float scale, float seconds);

}  // namespace QM_Common
