#pragma once

namespace ZARN_QOX {

// While one of these lives, changes of the player's record are saved together at the end of the frame. For what the
// next start would do again anyway, and for what has to be noted elsewhere first; all else is safe at once.
class SaveLater {
 public:
  SaveLater() { ++count; }
  ~SaveLater() { --count; }
  SaveLater(const SaveLater&) = delete;
  static bool IsOn() { return count > 0; }
  static void Now();  // saves what has waited so far

 private:
  static inline int count = 0;
};

}  // namespace ZARN_QOX
