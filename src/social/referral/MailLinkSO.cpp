#include "social/referral/MailLinkSO.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MailLinkSO)
