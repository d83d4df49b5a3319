#pragma once

namespace ZARN_QOX {

// While one of these lives, changes of the player's record are saved together at the end of the frame. For what the
// next start would do again anyway; what is paid or earned is safe at once.
class SaveLater {
 public:
  SaveLater() { ++count; }
  ~SaveLater() { --count; }
  SaveLater(const SaveLater&) = delete;
  static bool IsOn() { return count > 0; }

 private:
  static inline int count = 0;
};

}  // namespace ZARN_QOX
