/*
 * Makes the address of a chapter's bundles from a setting's text by putting the chapter number
 * into its placeholder. Choose picks between the usual and the Russian helper and announces the
 * result through UrlShow.
 */
#include "content/AddressableLink.h"

#include "engine/Numbers.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

namespace ZARN_QOX::AddressableLink {

namespace {

std::string AddressOf(std::string_view server, int Index) {
  constexpr int chapters = 46;
  constexpr std::string_view place = "{chapter}";
  // Index 4 gives chapter 5, and 45 the last one, 46; both -1 and 46 fall back to chapter 1.
  const bool isListed = Index >= 0 && Index < chapters;
  std::string address = platform::Settings::Text(server);
  // A setting without the placeholder is used unchanged.
  if (const size_t at = address.find(place); at != address.npos)
    address.replace(at, place.size(), engine::ToText(isListed ? Index + 1 : 1));
  // The closing slash lets a caller append the bundle's name directly.
  return address + "/";
}

using Reader = std::string (*)(int Index);

std::string Choose(Reader usual, Reader inRussia, int Index) {
  // Either of the two signs is enough.
  const bool isThere = UTF::UtilityData::isInRussia || DataManager::PlayerRecord().isInRussia;
  const std::string address = (isThere ? inRussia : usual)(Index);
  if (DataManager::Instance) DataManager::Instance->UrlShow.Raise(address);
  return address;
}

}  // namespace

std::string GetQMZARNServer(int Index) { return Choose(HelperZarnServer, HelperRUZarnServer, Index); }
std::string GetQMAlternateServer(int Index) { return Choose(HelperAlternateServer, HelperRUAlternateServer, Index); }

std::string HelperZarnServer(int Index) { return AddressOf("QMZARNServer", Index); }
std::string HelperAlternateServer(int Index) { return AddressOf("QMAlternateServer", Index); }
std::string HelperRUZarnServer(int Index) { return AddressOf("QMRUZARNServer", Index); }
std::string HelperRUAlternateServer(int Index) { return AddressOf("QMRUAlternateServer", Index); }

}  // namespace ZARN_QOX::AddressableLink
