#pragma once
#include "Own.h"
#include "Story.h"

// The scene part that the level's scene includes, as text.
std::string WritePart(const Table& table, const std::map<int, Group>& groups, const Own& own);
