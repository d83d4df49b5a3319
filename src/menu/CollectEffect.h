#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Vector.h"

namespace ZARN_QOX {

// What a player has won flies to its counter. Whoever pays pays first; the answer comes when the icons have arrived.
class CollectEffect : public engine::Component {
 public:
  List<Ref<Object>> Icons;
  Ref<Object> targetPosition;  // the counter
  List<engine::Vector3> startPosition;
  int animationsCompleted = 0;
  bool IsProcessing = false;
  Ref<engine::Text> CollectText;  // the amount and the word of the key
  Ref<Object> CollectFrame;
  std::string LocalizationKey;
  Ref<engine::Text> OldCollectText, NewCollectText;  // before and after it was multiplied

  using Arrived = std::function<void()>;
  void ScaleAndMove(Arrived callback, int amount);
  void ScaleAndMove(Arrived callback, int amount, int newAmount);
  void ScaleAndMove(Arrived callback);
  // The same in real time, while the game stands still
  void ScaleAndMoveNew(Arrived callback, int amount);
  void ScaleAndMoveNew(Arrived callback);

  FIELDS(Icons, targetPosition, CollectText, CollectFrame, LocalizationKey, OldCollectText, NewCollectText)
  OPTIONAL(CollectText, CollectFrame, OldCollectText, NewCollectText)
};

}  // namespace ZARN_QOX
