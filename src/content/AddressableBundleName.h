#pragma once
#include <string>

namespace ZARN_QOX::AddressableBundleName {

// The key of the bundle that all levels share
inline constexpr const char* commonKey = "Assets/QM/All Common/Sprites/Inventory UI/Inventory UI.png";

// The folder of the cache that holds the bundle of a level, by its global number; empty when there is no such level.
std::string BundleName(int level);

}  // namespace ZARN_QOX::AddressableBundleName
