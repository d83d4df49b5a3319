#pragma once
#include "engine/Component.h"

namespace engine {

// Marks the way out of a page: the back key clicks it, as long as nothing lies on top of the page. On what is no button
// it says that there is no way out for the moment: the key does nothing.
class WayBack : public Component {};

}  // namespace engine
