#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// What an open list says as long as nothing is in it. When its badge tells that something has come, the note is wrong,
// and the list is filled anew. Only then: rows must not move under the player's finger.
class EmptyNote : public engine::Component {
 public:
  Ref<Object> badge;
  SceneEvent wrong;

  void OnEnabled() override;
  void OnLateFrame() override;

  FIELDS(badge, wrong)

 private:
  bool hasCome = false;
};

}  // namespace ZARN_QOX
