#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Where cloud services would start: the referral manager starts them.
class FirebaseInit : public engine::Component {};

}  // namespace ZARN_QOX
