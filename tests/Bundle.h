#pragma once
#include <string>
#include <utility>
#include <vector>

// The bytes of a bundle that holds these entries, each a name and its content.
std::string Packed(const std::vector<std::pair<std::string, std::string>>& entries);
