#pragma once
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "engine/Vector.h"
#include "minigames/stained-glass/Records.h"

namespace QM_Common::Earn_Coins_P10 {

class MainController;
class Piece;

// A tile's place in the window, as levels write it.
struct Place {
  int x = 0, y = 0;
  friend bool operator==(const Place&, const Place&) = default;
  friend Place operator+(Place a, Place b) { return {a.x + b.x, a.y + b.y}; }
  friend Place operator-(Place a, Place b) { return {a.x - b.x, a.y - b.y}; }
  engine::Vector2 Middle() const;  // in tiles, from the window's middle
};

// The window and the tray beside it. Whatever lies in the window is measured in tiles: `field` has their scale.
class TileRegion : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<MainController> controller;
  Ref<Object> field, pieceParent;
  Ref<Object> cell, piece, tile, ghost,
      hint;                 // copied: places, pieces and their tiles, where one would lie, and should
  List<std::string> glass;  // the pieces' pictures
  Ref<Object> halo;         // around a full window
  engine::Vector2 startPosition, traySize;
  float room = 1;  // from the window's middle to its frame
  List<Ref<Piece>> pieces;

  void Load(const GameLevel& level);
  // Shows where the next piece belongs, and clears its place; false when there is nothing new to show.
  bool ShowHint();
  void SavePlacements();  // in the controller's record

  // For a lifted piece whose first tile is here, in tiles
  void Preview(const Piece& lifted, engine::Vector2 at);
  void HidePreview();
  void Drop(Piece& lifted, engine::Vector2 at);
  bool IsFull() const;

  FIELDS(controller, field, pieceParent, cell, piece, tile, ghost, hint, glass, halo, startPosition, traySize, room)
  OPTIONAL(halo)

 private:
  void MakeCells(const std::vector<Place>& places);
  void MakePieces(const std::string& text);
  void LayOut();  // the pieces in the tray
  void PutSavedPiecesBack();
  Object& Outline(const Piece& shown, const Object& original, Place at);
  Ref<Piece> PieceAt(Place place) const;
  bool Fits(const Piece& lifted, Place at) const;
  std::optional<Place> Landing(const Piece& lifted, engine::Vector2 at) const;
  engine::Routine LightUp();

  std::vector<Place> cells;
  Ref<Object> preview, shownHint;
  std::optional<Place> previewed;
};

}  // namespace QM_Common::Earn_Coins_P10
