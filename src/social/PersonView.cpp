/*
 * Fills one row with a player's picture, name and numbers, and lets the place of the list decide
 * which location is written and whether the flag is shown.
 */
#include "social/PersonView.h"

#include "engine/Picture.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/Rows.h"
#include "state/SceneParts.h"

using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

bool PersonView::Show(const FriendRow& player, int listedPlace) const {
  if (face && QMUserProfileImages::Instance)
    face->Show(QMUserProfileImages::Instance->GetUserProfileImages(player.PlayerAvatar));
  Write(name, player.PlayerUserName);
  Write(stars, player.PlayerStarCount);
  Write(levels, player.PlayerLevelCount);
  // With -1 none of the four cases applies: the flag is hidden and the place label stays as it
  // was.
  const bool isWorld = listedPlace == 0;
  SetShown(flagHolder, isWorld);
  if (isWorld) Write(place, player.PlayerCountry);
  if (listedPlace == 1) Write(place, player.PlayerState);
  if (listedPlace == 2) Write(place, player.PlayerCity);
  if (listedPlace == 3 && place) place->Owner().Activate(false);
  return isWorld;
}

}  // namespace ZARN_QOX
