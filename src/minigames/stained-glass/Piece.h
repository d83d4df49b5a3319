#pragma once
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "minigames/stained-glass/TileRegion.h"

namespace QM_Common::Earn_Coins_P10 {

// Some tiles of one glass. It lies in the tray at half size until somebody drags it into the window.
class Piece : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<TileRegion> region;
  int id = 0;
  std::string picture;
  std::vector<Place> tiles;    // from the first one
  Place solved;                // where the first one belongs
  std::optional<Place> place;  // where it lies in the window
  Ref<Object> grip;            // takes touches around the small piece in the tray

  void LieAt(engine::Vector2 middle, engine::Vector2 around);  // at once; in tiles
  void MoveBack();                                             // glides to the tray
  void Land(Place at);
  bool Covers(Place at) const;

  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(grip)

 private:
  void SetOrder(int order);
  void Glide(engine::Vector2 to, float scale, float seconds);
  engine::Vector2 FirstTile(const engine::PointerEvent& event, float scale) const;

  engine::Vector2 home;
  std::optional<engine::Vector2> grabbed;  // where, while it is lifted: in tiles from its first one
};

}  // namespace QM_Common::Earn_Coins_P10
