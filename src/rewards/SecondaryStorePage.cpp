#include "rewards/SecondaryStorePage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::SecondaryStorePage)

namespace ZARN_QOX {

void SecondaryStorePage::Borrow(bool) {}
void SecondaryStorePage::Donate(bool) {}
void SecondaryStorePage::OpenClaimPage() {}
void SecondaryStorePage::OpenRequestPage() {}

}  // namespace ZARN_QOX
