#pragma once
#include "minigames/shooters/BallColor.h"

namespace QM_Common::QM_Extra_9 {

// All balls of the endless game. They are made when it opens, and go round from then on.
class BallObjectPool : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  int amountToPool = 40;  // of each colour
  List<Ref<Object>> templates;

  // By chance, but never none while there is a free one. It is shown, where it was last.
  Object* GetBallFromPool();
  void TakeBack(Shooters::BallColor& ball);
  void TakeAllBack();

  void OnCreated() override;

  FIELDS(amountToPool, templates)

 private:
  List<Ref<Object>> ballObjectPoolList;
};

}  // namespace QM_Common::QM_Extra_9
