#pragma once
#include <string>

class Player;

// How somebody solves a board of a level by hand: "902/lasers". None for what needs no knowledge, such as locks.
using Solution = void (*)(Player& game);
Solution SolutionOf(const std::string& board);
