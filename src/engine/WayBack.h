#pragma once
#include "engine/Component.h"

namespace engine {

// Marks the way out of a page: the back key clicks it, as long as nothing lies on top of the page.
class WayBack : public Component {};

}  // namespace engine
