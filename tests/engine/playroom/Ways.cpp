/*
 * Hands scene names on to the engine to load, add or unload them, quits the game loop, and raises
 * back in a frame in which the back key was pressed.
 */
#include "tests/engine/playroom/Ways.h"

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"

COMPONENT(playroom::Ways)

namespace playroom {

using engine::Scenes;

void Ways::Enter(std::string scene) { Scenes::Load(std::move(scene)); }
void Ways::Open(std::string scene) {
  // Without this check a second call would lay the same scene on top again.
  if (!Scenes::IsLoaded(scene)) Scenes::Add(std::move(scene));
}
void Ways::Close(std::string scene) { Scenes::Unload(scene); }
void Ways::LeaveGame() { engine::Loop::Quit(); }

void Ways::OnFrame() {
  if (engine::Pointer::WasBackPressed()) back.Raise();
}

}  // namespace playroom
