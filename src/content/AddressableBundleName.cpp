/*
 * Maps a level's global number to its bundle's cache folder, by way of the bundle's name; 0 and
 * 1016 both give an empty string.
 */
#include "content/AddressableBundleName.h"

#include "platform/BundleFolder.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX::AddressableBundleName {

std::string BundleName(int level) {
  constexpr int levels = 1015;
  if (level < 1 || level > levels) return "";
  return platform::BundleFolder(UTF::UtilityClass::GetQMAddressableBundleName(level));
}

}  // namespace ZARN_QOX::AddressableBundleName
