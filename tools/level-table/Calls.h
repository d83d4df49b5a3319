#pragma once
#include "SceneObject.h"
#include "Table.h"

// What the scene calls when a thing is used, or at the end of its step: markers, the level's script, items.
std::string CallOf(const Effect& effect, const std::string& level);
Json CallsOf(const Thing& thing, const std::string& level, bool atEnd = false);
