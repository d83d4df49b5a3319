#include "content/AddressableLink.h"

namespace ZARN_QOX::AddressableLink {

std::string GetQMZARNServer(int Index) { return HelperRUZarnServer(Index); }
std::string GetQMAlternateServer(int Index) { return HelperRUAlternateServer(Index); }

std::string HelperZarnServer(int /*Index*/) { return ""; }
std::string HelperAlternateServer(int /*Index*/) { return ""; }
std::string HelperRUZarnServer(int /*Index*/) { return ""; }
std::string HelperRUAlternateServer(int /*Index*/) { return ""; }

}  // namespace ZARN_QOX::AddressableLink
