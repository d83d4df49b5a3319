#pragma once
#include <string>

namespace ZARN_QOX::AddressableBundleName {

// The folder of the cache that holds the bundle of a level, by its global number; empty when there is no such level.
std::string BundleName(int level);

}  // namespace ZARN_QOX::AddressableBundleName
