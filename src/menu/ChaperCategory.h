#pragma once
#include "engine/Type.h"

namespace ZARN_QOX {

// The genres of the chapters, each a block of the list.
ENUM(ChaperCategory, Challenge, EarlyAccess, Fantacy, Adventure, Mystery, Detective, Thriller, ScienceFiction,
     Historical)

}  // namespace ZARN_QOX
