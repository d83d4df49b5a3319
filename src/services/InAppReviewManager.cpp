#include "services/InAppReviewManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::InAppReviewManager)

namespace ZARN_QOX {

void InAppReviewManager::RequestReview() {}

}  // namespace ZARN_QOX
