/*
 * Lists the numbers of the levels that have a scene, from the names of the scene resources.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/Resources.h"

// "901" and all others that have a scene
inline std::vector<std::string> Levels() {
  // Ends with the 9 that each number begins with. Cutting one character before its end keeps that
  // digit: "scenes/QM_901" gives "901".
  constexpr std::string_view beginning = "scenes/QM_9";
  std::vector<std::string> levels;
  for (const std::string& scene : engine::Resources::TextsIn("scenes"))
    if (scene.starts_with(beginning)) levels.push_back(scene.substr(beginning.size() - 1));
  return levels;
}
