/*
 * Turns a piece by 90 degrees on a tap, changes its picture on a sideways swipe, and then asks the
 * manager whether the chart is complete. Changes go through Show, which keeps index, sprite and
 * angle in step.
 */
#include "levels/907/MapTile.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"
#include "level/AudioManager.h"
#include "levels/907/Mp7PuzzleManager.h"

COMPONENT(Canvora::Level7::MapTile)

namespace Canvora::Level7 {

namespace {

constexpr float tapLength = 10;  // on the screen; a longer way is a swipe

}  // namespace

void MapTile::OnCreated() {
  startIndex = index;
  startRotation = Owner().LocalAngles();
  Show(index, startRotation);
}

void MapTile::OnPressed(const engine::PointerEvent&) { PlaySound(manager->audio, 0); }

void MapTile::OnReleased(const engine::PointerEvent& event) {
  if (!manager->CanPlay) return;
  const engine::Vector2 way = event.at - event.pressedAt;
  if (way.Length() < tapLength) {
    Show(index, Owner().LocalAngles() + engine::Vector3(0, 0, 90));
  } else {
    // A swipe of (-30, 5) gives -0.99, rounded to -1; from picture 0 of 4 that leads to (0 - 1 +
    // 4) % 4 = 3. A steep one of (5, 30) rounds to 0 and keeps the picture.
    const int count = manager->Sprites.Count(), step = static_cast<int>(std::nearbyint(way.x / way.Length()));
    Show((index + step + count) % count, Owner().LocalAngles());
  }
  manager->WinCheck();
}

void MapTile::Show(int picture, engine::Vector3 angles) {
  index = picture;
  Owner().Get<engine::Sprite>()->Show(manager->Sprites[index]);
  Owner().SetLocalAngles(angles);
}

bool MapTile::IsPlaced() const {
  // The remainder makes 360 count as 0 and 359.5 as -0.5, so full turns still pass as upright.
  return index == ansIndex && std::abs(std::remainder(Owner().LocalAngles().z, 360.0f)) < 1;
}
void MapTile::Restart() { Show(startIndex, startRotation); }
void MapTile::Skip() { Show(ansIndex, {}); }

}  // namespace Canvora::Level7
