#pragma once
#include <string>

#include "engine/Object.h"

namespace QM::ExtraPuzzle_2 {

// One level: a box of stones. When it is opened for the first time, it is filled from its drawing.
class LevelParent : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<std::string> rows;    // from the top; a digit is a stone of that colour, # a block, a point a free place
  Ref<Object> place;         // templates
  List<Ref<Object>> pieces;  // a block, then a stone of each colour

  void OnCreated() override;
  void OnEnabled() override;

  FIELDS(rows, place, pieces)

 private:
  void Put(const Object& piece, int row, int column);
};

}  // namespace QM::ExtraPuzzle_2
