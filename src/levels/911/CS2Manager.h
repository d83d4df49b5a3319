#pragma once
#include "levels/911/ButtonInput.h"
#include "levels/KeypadSolving.h"

namespace QM_Common::QM_Level_911 {

// The ticket machine: it sells what the timetable has a number for.
class CS2Manager : public KeypadSolving {
 public:
  static constexpr bool onlyFullName = true;

  void PrintNumber(Ref<ButtonInput> key) { Type(key->btn_ID); }

  OPERATIONS(PrintNumber)

 private:
  Manner Kind() const override { return {"8276", "AfterCS2", "QM_L911_A_12", true}; }
};

}  // namespace QM_Common::QM_Level_911
