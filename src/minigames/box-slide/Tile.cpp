/*
 * Moves a tile through its life: it waits unseen, grows to full size, turns on request and may be
 * thrown off at the end. OnFrame drives these phases from the tile's own flags and from
 * goalAchieved. FindConnections must run before IsConnected, which joins the flags of both points
 * into connected; FlyOff later spares the tiles where that is set.
 */
#include "minigames/box-slide/Tile.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Time.h"
#include "minigames/box-slide/GameManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::Tile)

namespace QM_Common::Earned_Coins::P11 {

namespace Chance = engine::Chance;

void Tile::OnCreated() {
  rb = Owner().Get<engine::Body>();
  for (const auto& [point, name] :
       {std::pair(&connectionPoint1, "connection_point_1"), {&connectionPoint2, "connection_point_2"}})
    if (Object* child = Owner().FindChild(name)) *point = child->Get<ConnectionPoint>();
  if (IsEnd()) return;
  SetAlpha(0);
  // Any scale below 1 makes IsThere false, and that is what lets OnFrame call Appear.
  Owner().SetLocalScale(0.1f);
  randomTime = Chance::Between(0.2f, 0.6f);
}

void Tile::SetAlpha(float alpha) {
  for (const Ref<engine::Sprite>& sprite : Owner().GetAllInChildren<engine::Sprite>(true)) sprite->SetAlpha(alpha);
}

void Tile::FindConnections(const List<Ref<ConnectionPoint>>& points) {
  connected = p1Connected = p2Connected = false;
  for (const auto& [point, isConnected] :
       {std::pair(&connectionPoint1, &p1Connected), {&connectionPoint2, &p2Connected}})
    if (*point) {
      (*point)->FindConnectedTile(points);
      *isConnected = static_cast<bool>((*point)->connectedTile);
    }
}

// A tile with only the first point needs just that one joined. Without a first point it never
// counts as connected.
bool Tile::IsConnected() { return connected = p1Connected && (p2Connected || !connectionPoint2); }

engine::Vector2 Tile::getConnectionPoint1Pos() const { return connectionPoint1->Owner().Position().Flat(); }

void Tile::OnFrame() {
  if (rotating) Turn();
  if (!IsThere()) Appear();
  if (GameManager::Instance->goalAchieved) FlyOff();
}

void Tile::BeginRotation() {
  rotation = Owner().LocalAngles().z;
  // A turn to the right lowers the angle, from 0 to -90 for example. At 900 degrees a second it
  // takes a tenth of a second.
  targetZ = rotation - 90;
  rotating = true;
}
void Tile::Turn() {
  // The lower bound makes the turn end exactly on targetZ, however long the frame was.
  rotation = std::max(targetZ, rotation - rotationSpeed * engine::Time::Delta());
  rotating = rotation > targetZ;
  Owner().SetLocalAngles({0, 0, rotation});
}

void Tile::Appear() {
  constexpr float growth = 3;  // a second
  // Growing from 0.1 to 1 takes 0.3 seconds, and the cap at 1 is where IsThere becomes true.
  if (scaleAnim) return Owner().SetLocalScale(std::min(1.f, Owner().LocalScale().x + growth * engine::Time::Delta()));
  timer += engine::Time::Delta();
  if (timer <= randomTime) return;
  scaleAnim = true;
  SetAlpha(1);
}

void Tile::FlyOff() {
  Owner().Get<engine::Collider>()->SetTrigger(true);
  if (!rb || IsEnd() || connected) return;
  // The throw makes the body dynamic, so this holds for one frame only and the push isn't
  // repeated.
  if (rb->GetMotion() == engine::Motion::Kinematic) {
    constexpr int aboveAll = 148;
    for (const Ref<engine::Sprite>& sprite : Owner().GetAllInChildren<engine::Sprite>()) sprite->SetOrder(aboveAll);
    const float aside = Chance::Between(2, 6);
    rb->SetMotion(engine::Motion::Dynamic);
    // A tile on the right half is pushed to the left and the others to the right, so they cross
    // the middle.
    rb->Push({Owner().Position().x > 0 ? -aside : aside, Chance::Between(4, 8)});
    rb->Twist(360);
  }
  constexpr float outOfSight = -20;
  engine::Vector3 place = Owner().Position();
  if (place.y >= outOfSight) return;
  place.y = outOfSight;
  Owner().SetPosition(place);
  // Without its body the tile stops falling, and the empty rb ends FlyOff early from then on.
  Owner().Remove(*rb);
  rb = nullptr;
}

}  // namespace QM_Common::Earned_Coins::P11
