#pragma once
#include "services/ConsentForm.h"

namespace ZARN_QOX {

// The same question, asked anew each time the main menu opens.
class GDPRMainMenu : public ConsentForm {};

}  // namespace ZARN_QOX
