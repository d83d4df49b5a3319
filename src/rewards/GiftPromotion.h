#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Two other games beside a gift: the newest, and another one each time.
class GiftPromotion : public engine::Component {
 public:
  Ref<engine::Picture> OtherGamesOnly, NewReleaseOnly;
  Ref<engine::Text> OtherGamesText, NewGameOnly;
  Ref<engine::Button> OtherGameLink, NewReleaseGameLink;
  bool isCongratualtionPage = false;  // at the end of a level; otherwise beside the daily gift

  void OpenLinkWithoutNewRelease();
  void OpenLinkNewRelease();

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(OtherGamesOnly, NewReleaseOnly, OtherGamesText, NewGameOnly, OtherGameLink, NewReleaseGameLink,
         isCongratualtionPage)
  OPTIONAL(OtherGamesText, NewGameOnly, OtherGameLink, NewReleaseGameLink)

 private:
  void ShowOther(bool hasCome);
  void ShowNewest(bool hasCome);
};

}  // namespace ZARN_QOX
