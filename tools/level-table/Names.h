#pragma once
#include "Table.h"

// The header in which the level's code finds the numbers of its hints by name, as text.
std::string WriteNames(const Table& table);
