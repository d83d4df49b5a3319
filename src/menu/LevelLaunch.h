#pragma once

namespace ZARN_QOX {

class LoadingPage;

// The road from every page around the levels into one. First the level counts as entered and is saved, then the overlay
// opens it.
struct LevelLaunch {
  bool checksAchievements = true;  // of the chapters that are complete
  bool pushesCloudSave = true;     // once more, when the overlay has stored what it opens
  void Start(int level, LoadingPage& overlay) const;
};

}  // namespace ZARN_QOX
