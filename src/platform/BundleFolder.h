#pragma once
#include <string>

namespace platform {

// The folder of the cache that a bundle gets for itself, by its file name: "qm1level902_scenes_all.bundle". Saves
// remember it, so it never changes.
std::string BundleFolder(const std::string& bundle);

}  // namespace platform
