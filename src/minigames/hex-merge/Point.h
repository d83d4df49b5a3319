#pragma once
#include "engine/Object.h"

namespace QM_Common::ExtraHex {

class Card;
class Manager;

// A place on the board. It has up to six neighbours.
class Point : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<Point> upleft, upright, downleft, downright, left, right;
  Ref<Card> card;
  Ref<Manager> manager;
  int r = 3;  // how far away a neighbour may be

  bool isEmpty() const { return !card; }
  bool IsBeside(const Point& other) const;
  Ref<Point> getData(engine::Vector2 direction) const;  // the next one

  void OnCreated() override;

  FIELDS(manager, r)
};

}  // namespace QM_Common::ExtraHex
