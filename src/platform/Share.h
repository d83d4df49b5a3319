#pragma once
#include <string>

#include "engine/Task.h"

// The device's own page on which players choose to whom they send something.
namespace platform::Share {

struct Letter {
  std::string title, text;
  std::string picture{};  // a PNG file of the data folder
};

// Ends when the game has the screen again: "copy" when the text was taken along, otherwise "close". Throws while
// another screen is up.
engine::Task<std::string> Show(Letter letter);

}  // namespace platform::Share
