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
  if (const int paid = Preferences::Whole(preference); paid <= 0) {
    if (!host.reduceCoinCountOfMini(price, game)) return false;
    Preferences::Set(preference, paid + 1);
  }
  host.LoadLink(link);
  return true;
}

}  // namespace QM_Common
