#include <gtest/gtest.h>

#include <iostream>

#include "platform/Settings.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  try {
    platform::Settings::Load();
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
  }
  return RUN_ALL_TESTS();
}
