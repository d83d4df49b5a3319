/*
 * Fills in a link's address from the settings when the scene left it empty. Kinds count from 1 and
 * the table from 0, so FaceBook, 3, takes addresses[2]; the table must keep the order of the enum.
 */
#include "menu/WeblinkSO.h"

#include "engine/Class.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::WeblinkSO)

namespace ZARN_QOX {

void WeblinkSO::OnCreated() {
  namespace Address = UTF::UtilityData;
  const platform::Setting* const addresses[] = {&Address::WhatsAppLinkText, &Address::InstagramLinkText,
                                                &Address::FaceBookLinkText, &Address::TwitterLinkText,
                                                &Address::WhatsAppChannelLinkText};
  if (url.empty() && id >= WhatsAppNumber && id <= WhatsAppChannel) url = *addresses[id - 1];
}

}  // namespace ZARN_QOX
