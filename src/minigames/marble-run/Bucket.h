#pragma once
#include "engine/Animator.h"
#include "minigames/marble-run/Slide.h"

namespace QM_Common::QM_Extra_3 {

class Manager;

// Takes the marble of its colour. What grows in it shows how full it is.
class Bucket : public Slide {
 public:
  static constexpr bool onlyFullName = true;

  int colorCode = 0;
  int FilledSize = 0;  // marbles
  Ref<Manager> manager;
  Ref<Object> filledElement;  // as high as the bucket is full
  float scaleHight = 1;       // of the bucket itself
  Ref<engine::Animator> animator;

  void addPoint();
  void doShake() { animator->Trigger("shake"); }
  void scaleFilling();
  bool winCheck() const;
  void resetBucket();

  void OnCreated() override { scaleHight = Owner().LocalScale().y; }

  FIELDS(colorCode, FilledSize, manager, filledElement, scaleHight, animator)
  OPTIONAL(manager)  // the stage brings it

 private:
  engine::Vector3 Next(engine::Vector3 from, engine::Vector3 to) const override;
  bool RestsAtEnd() const override { return false; }
};

}  // namespace QM_Common::QM_Extra_3
