#include "engine/Scenes.h"
#include "tests/PlayedGame.h"

// The scene that the menu and a reset lead to is the second one of the settings; a test names its own.
static Surrounding secondScene("second scene", [](const engine::Json& name) {
  engine::Scenes::SetBuiltIn({"", name.Text()});
});
