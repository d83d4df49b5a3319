#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_916 {

// A place for a gem.
class NodePoint : public engine::Component {
 public:
  List<Ref<NodePoint>> neighbours;  // one move away
  FIELDS(neighbours)
};

}  // namespace QM_Common::QM_Level_916
