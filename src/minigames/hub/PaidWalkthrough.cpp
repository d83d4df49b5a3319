#include "minigames/hub/PaidWalkthrough.h"

#include "engine/Preferences.h"
#include "level/hints/WalkthroughLink.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace QM_Common {

namespace Preferences = engine::Preferences;

std::string PaidWalkthrough::Link(const List<std::string>& ownLinks, int levelIndex) const {
  if (ownLinks.IsIndex(levelIndex)) return ownLinks[levelIndex];
  return ZARN_QOX::WalkthroughLink::OfMiniGame(game, levelIndex + 1);
}

bool PaidWalkthrough::Open(EarnedCoinsPuzzleManager& host, const std::string& preference,
                           const std::string& link) const {
  if (link.empty()) return false;
  // The mark comes first: a killed game may give a video away, but takes no gold for nothing.
  const int paid = Preferences::Whole(preference);
  if (paid > 0) return host.LoadLink(link);
  Preferences::Set(preference, paid + 1);
  if (host.reduceCoinCountOfMini(price, game)) {
    if (host.LoadLink(link)) return true;
    host.reduceCoinCountOfMini(-price, game);  // there is nothing to see: the gold comes back
  }
  Preferences::Set(preference, paid);
  return false;
}

}  // namespace QM_Common
