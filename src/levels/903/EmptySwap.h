/*
 * Gives StatueSwap the marker, the sounds and the room figures of one puzzle.
 */
#pragma once
#include "levels/903/StatueSwap.h"

namespace QM_Common::QM_Level_818::SG2 {

// The figures on the stage.
class EmptySwap : public StatueSwap {
 public:
  Ref<Object> s1, s2, s3;

  EmptySwap() : StatueSwap(manner) {}

  FIELDS(s1, s2, s3)
  REQUIRED()

 private:
  // It is static because the base keeps only a reference to it.
  static constexpr Manner manner{"statuesolv2", 2, 3};
  std::vector<Ref<Object>> Others() const override { return {s1, s2, s3}; }
};

}  // namespace QM_Common::QM_Level_818::SG2
