/*
 * Sets up StatueSwap as EmptySwap does, with a marker, sounds and room figures of its own.
 */
#pragma once
#include "levels/903/StatueSwap.h"

namespace QM_Common::QM_Level_818 {

// The figures of the chime.
class EmptySwap1 : public StatueSwap {
 public:
  Ref<Object> r1, r2, r3;

  EmptySwap1() : StatueSwap(manner) {}

  FIELDS(r1, r2, r3)
  REQUIRED()

 private:
  // Sound 1 answers a pick, sound 2 an exchange.
  static constexpr Manner manner{"statuesolv1", 1, 2};
  std::vector<Ref<Object>> Others() const override { return {r1, r2, r3}; }
};

}  // namespace QM_Common::QM_Level_818
