#pragma once
#include <string>

#include "engine/Component.h"

// What has happened in a played level, in the order in which the scene's events told it, and the level's story markers.
class Diary : public engine::Component {
 public:
  std::string text, markers;
  void Write(std::string line);
  void OnFrame() override;
  FIELDS(text, markers)
  OPERATIONS(Write)
};
