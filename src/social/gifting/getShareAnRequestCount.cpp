/*
 * Shows on badges how many gifts and requests wait for the player, and hides a badge while its
 * count is 0. From the first frame on, notificationListener has one listener for each kind, and
 * every new count goes through Show to all badges of that kind. Check reports lists that Show
 * could not work with.
 */
#include "social/gifting/getShareAnRequestCount.h"

#include "engine/Class.h"
#include "engine/Report.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::getShareAnRequestCount)

using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {
void Show(const List<Ref<Object>>& badges, const List<Ref<engine::Text>>& numbers, int count) {
  // Badge and number belong together by index, so there must be at least as many numbers as
  // badges; Check reports a list that is short.
  for (int i = 0; i < badges.Count(); ++i) {
    QM_Common::Write(numbers[i], count);
    SetShown(badges[i], count > 0);
  }
}
}  // namespace

void getShareAnRequestCount::notificationListener() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  // Without an id there is no collection to count in, and no count would come to hide the badges.
  if (player.empty()) {
    for (const auto* badges : {&ClaimCountObject, &RequestCountObject})
      for (const Ref<Object>& badge : *badges) SetShown(badge, false);
    return;
  }
  SM.ListenToSharesCount(this, player, [this](int count) { Show(ClaimCountObject, ClaimCountText, count); });
  SM.ListenToRequestCount(this, player, [this](int count) { Show(RequestCountObject, RequestCountText, count); });
}

// Adds to what the lists hold already. Badges and numbers go in in the same order, which keeps the
// pairs together if both lists were equally long before.
void getShareAnRequestCount::getData() {
  for (const auto& badge : {CoinRequestCount1, CoinRequestCount2}) RequestCountObject.Add(badge);
  for (const auto& number : {CoinRequestCountText1, CoinRequestCountText2}) RequestCountText.Add(number);
  for (const auto& badge : {ClaimCount1, ClaimCount2}) ClaimCountObject.Add(badge);
  for (const auto& number : {ClaimCountText1, ClaimCountText2}) ClaimCountText.Add(number);
}

void getShareAnRequestCount::Check(engine::Report& report) const {
  if (ClaimCountObject.Count() > ClaimCountText.Count()) report.Problem("ClaimCountText", "has too few numbers");
  if (RequestCountObject.Count() > RequestCountText.Count()) report.Problem("RequestCountText", "has too few numbers");
  // Its place tells the button whether something waits behind it.
  const auto check = [&](const char* field, const List<Ref<Object>>& badges) {
    for (const Ref<Object>& badge : badges)
      if (badge && badge->Index() != 0 && badge->Index() != 2)
        report.Problem(field, badge->Path() + " must be the first child of a store's button, or the third at home");
  };
  check("ClaimCountObject", ClaimCountObject);
  check("RequestCountObject", RequestCountObject);
}

}  // namespace ZARN_QOX
