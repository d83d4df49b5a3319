/*
 * Moves one piece between tray and window. A press stores in `grabbed` which point of the piece
 * was touched, holding keeps that point under the finger and asks the region for a preview, and
 * letting go leaves it to the region to call Land or MoveBack. `place` is set only while the piece
 * lies in the window, and the region's checks for free cells and a full window rest on it.
 */
#include "minigames/stained-glass/Piece.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "minigames/stained-glass/GameState.h"
#include "minigames/stained-glass/MainController.h"

COMPONENT(QM_Common::Earn_Coins_P10::Piece)

namespace QM_Common::Earn_Coins_P10 {

namespace {

constexpr int lying = 3, inTheAir = 8;  // draw orders

}  // namespace

void Piece::LieAt(engine::Vector2 middle, engine::Vector2 around) {
  std::vector<engine::Vector3> corners;
  for (const Place tile : tiles) corners.push_back(tile.Middle());
  const engine::Vector2 own = engine::Box::Around(corners).Middle();
  // Puts the middle of the piece's box, not its first tile, on `middle`. For tiles 0,0 and 1,0 the
  // box's middle is 0.5 along, so at half scale the first tile goes 0.25 to the left.
  home = middle - own * Const::SCALED_TILE;
  grip->SetLocalPosition(own);
  grip->Get<engine::Collider>()->SetSize(around * (1 / Const::SCALED_TILE));
  Owner().SetLocalPosition(home);
  Owner().SetLocalScale(Const::SCALED_TILE);
}

void Piece::SetOrder(int order) {
  for (const Ref<engine::Sprite>& tile : Owner().GetAllInChildren<engine::Sprite>()) tile->SetOrder(order);
}
void Piece::Glide(engine::Vector2 to, float scale, float seconds) {
  engine::Tweens::KillAll(Owner());
  engine::Tweens::MoveLocal(Owner(), to, seconds);
  engine::Tweens::Scale(Owner(), scale, seconds);
}
void Piece::MoveBack() {
  place.reset();
  grabbed.reset();
  grip->Activate(true);
  SetOrder(lying);
  Glide(home, Const::SCALED_TILE, 0.25f);
}
void Piece::Land(Place at) {
  // Set before the glide ends, because Drop asks IsFull right after landing.
  place = at;
  grip->Activate(false);
  SetOrder(lying);
  Glide(at.Middle(), 1, 0.08f);
}
bool Piece::Covers(Place at) const { return place && std::ranges::find(tiles, at - *place) != tiles.end(); }

engine::Vector2 Piece::FirstTile(const engine::PointerEvent& event, float scale) const {
  // Needs `grabbed` to be set. Grabbed at (2, 0) with the finger at (5, 1), the first tile is at
  // (4, 1) for scale 0.5 and at (3, 1) for scale 1.
  return engine::Pointer::ToLocal(*Owner().Parent(), event.at) - *grabbed * scale;
}
void Piece::OnPressed(const engine::PointerEvent& event) {
  // canPlay is still true while a full window lights up, so IsFull has to keep the pieces still
  // during that time.
  if (!GameState::canPlay || region->IsFull()) return;
  grabbed = engine::Pointer::ToLocal(Owner(), event.at);
  // Frees its cells, or the piece would block itself when Fits looks for a landing.
  place.reset();
  SetOrder(inTheAir);
  engine::Tweens::KillAll(Owner());
  engine::Tweens::Scale(Owner(), 1, 0.1f);
  PlaySound(region->controller->audioManager, 0);
}
void Piece::OnHeld(const engine::PointerEvent& event) {
  if (!grabbed) return;
  Owner().SetLocalPosition(FirstTile(event, Owner().LocalScale().x));
  region->Preview(*this, FirstTile(event, 1));
}
void Piece::OnReleased(const engine::PointerEvent& event) {
  if (!grabbed) return;
  const engine::Vector2 at = FirstTile(event, 1);
  grabbed.reset();
  region->Drop(*this, at);
}

}  // namespace QM_Common::Earn_Coins_P10
