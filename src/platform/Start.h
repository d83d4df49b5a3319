#pragma once

namespace platform {

// The whole program, for main.cpp and for tests that play it: settings and services first, then the game.
int Start(int argc, char** argv);

}  // namespace platform
