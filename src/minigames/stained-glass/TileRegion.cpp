/*
 * Builds the window and its pieces from a level's text, decides where a dragged piece may land,
 * and runs the show once every piece is placed. Cells, offsets within pieces and landings are all
 * Place values on one slanted grid, so a piece fits when each offset added to its landing gives a
 * free cell. Occupancy is not stored apart: it is asked of the pieces, whose `place` is the only
 * record. The last drop starts LightUp, which saves the placements and hands the win on to the
 * controller.
 */
#include "minigames/stained-glass/TileRegion.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Sprite.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"
#include "minigames/stained-glass/MainController.h"
#include "minigames/stained-glass/Piece.h"

COMPONENT(QM_Common::Earn_Coins_P10::TileRegion)

namespace QM_Common::Earn_Coins_P10 {

namespace {

const float cornerWay = 1 / std::sqrt(3.f);  // from a tile's middle to its corner

// Reads until the text ends or stops looking like "x,y" and returns what came before, so an empty
// text gives an empty list.
std::vector<Place> Read(const std::string& text) {
  std::vector<Place> places;
  std::istringstream in(text);
  char comma = 0;
  for (Place place; in >> place.x >> comma >> place.y && comma == ',';) places.push_back(place);
  return places;
}

}  // namespace

engine::Vector2 Place::Middle() const {
  static const float row = std::sqrt(3.f) / 2;
  return {static_cast<float>(x) + static_cast<float>(y) / 2, static_cast<float>(y) * row};
}

void TileRegion::Load(const GameLevel& level) {
  constexpr float smallest = 0.9f, largest = 1.2f;  // tiles, in world units
  HidePreview();
  if (shownHint) shownHint->Destroy();
  if (halo) halo->Activate(false);
  cells = Read(level.positions);
  float farthest = 0;
  for (const Place place : cells) farthest = std::max(farthest, place.Middle().Length());
  // With room 5 and the farthest middle 4 away, the scale is 5 / 4.577, about 1.09. With 6 it
  // would be 0.76, and the lower limit makes it 0.9.
  field->SetLocalScale(std::clamp(room / (farthest + cornerWay), smallest, largest));
  MakeCells(cells);
  MakePieces(level.pieces);
  // Converts through the field, whose scale must be final by now. Saved pieces follow last,
  // because LieAt would move them off their places again.
  LayOut();
  PutSavedPiecesBack();
}

void TileRegion::MakeCells(const std::vector<Place>& places) {
  for (const Place place : places) {
    Object& made = Object::Copy(*cell, controller->highLights.Get());
    made.SetLocalPosition(place.Middle());
    made.Activate(true);
    controller->destroyable.Add(&made);
  }
}

void TileRegion::MakePieces(const std::string& text) {
  for (const Ref<Piece>& old : pieces) old->Owner().Destroy();
  pieces.Clear();
  std::istringstream in(text);
  for (std::string tiles; std::getline(in, tiles, '|');) {
    const std::vector<Place> places = Read(tiles);
    if (places.empty()) continue;
    Piece& made = *Object::Copy(*piece, pieceParent.Get()).Get<Piece>();
    made.region = this;
    // The id is the piece's index in `pieces`, and saved records find it that way. Empty parts of
    // the text were skipped above and use up no id.
    made.id = pieces.Count();
    made.picture = glass[made.id % glass.Count()];
    made.solved = places.front();
    for (const Place place : places) {
      // A piece written "3,1 4,1 3,2" gets solved = (3, 1) and the offsets (0, 0), (1, 0) and (0,
      // 1).
      made.tiles.push_back(place - made.solved);
      Object& own = Object::Copy(*tile, &made.Owner());
      own.SetLocalPosition(made.tiles.back().Middle());
      own.Get<engine::Sprite>()->Show(made.picture);
      own.Activate(true);
    }
    made.Owner().Activate(true);
    pieces.Add(&made);
  }
}

void TileRegion::LayOut() {
  const int count = pieces.Count();
  const int columns = count > 6 ? 3 : 2, rows = (count + columns - 1) / columns;
  const engine::Vector2 slot{traySize.x / static_cast<float>(columns), traySize.y / static_cast<float>(rows)};
  const engine::Vector2 tray = controller->TailBackground->Position().Flat();
  for (int i = 0; i < count; ++i) {
    // Centres a last row that is not full: of 7 pieces in 3 columns, the seventh is alone in its
    // row and lands at x = 0.
    const int inRow = std::min(columns, count - i / columns * columns);
    const engine::Vector2 middle{(static_cast<float>(i % columns) + 0.5f - static_cast<float>(inRow) / 2) * slot.x,
                                 traySize.y / 2 - (static_cast<float>(i / columns) + 0.5f) * slot.y};
    pieces[i]->LieAt(field->ToWorld().Inverse()(tray + middle).Flat(), slot * (1 / field->WorldScale().x));
  }
}

// Those of a full window stay in the tray: the level begins anew.
void TileRegion::PutSavedPiecesBack() {
  const List<PiecePrefs>& saved = controller->levelPrefs.piecesPrefs;
  if (saved.Count() >= pieces.Count()) return;
  for (const PiecePrefs& lying : saved) {
    const std::vector<Place> at = Read(lying.boardPosition);
    // Each landed piece takes its cells at once, so a later record that overlaps it, or has an
    // unknown id, leaves its piece in the tray.
    if (pieces.IsIndex(lying.id) && !at.empty() && Fits(*pieces[lying.id], at.front()))
      pieces[lying.id]->Land(at.front());
  }
}
void TileRegion::SavePlacements() {
  controller->levelPrefs = {};
  for (const Ref<Piece>& piece : pieces)
    if (piece->place)
      controller->levelPrefs.piecesPrefs.Add(
          {piece->id, engine::ToText(piece->place->x) + "," + engine::ToText(piece->place->y)});
}

// Pieces and places

Ref<Piece> TileRegion::PieceAt(Place place) const {
  for (const Ref<Piece>& piece : pieces)
    if (piece->Covers(place)) return piece;
  return nullptr;
}
bool TileRegion::Fits(const Piece& lifted, Place at) const {
  return std::ranges::all_of(lifted.tiles, [&](Place tile) {
    return std::ranges::find(cells, at + tile) != cells.end() && !PieceAt(at + tile);
  });
}
// All tiles of a piece are equally far from the places below them, so that its first one speaks for all.
std::optional<Place> TileRegion::Landing(const Piece& lifted, engine::Vector2 at) const {
  constexpr float farthest = 0.5f;
  // Neighbouring middles are 1 apart, so apart from a point exactly halfway only one cell can be
  // within 0.5, and the first match settles it. Near a corner, up to 0.577 from the middles around
  // it, nothing matches and the piece goes back.
  for (const Place place : cells)
    if ((place.Middle() - at).Length() <= farthest) return Fits(lifted, place) ? std::optional(place) : std::nullopt;
  return std::nullopt;
}

Object& TileRegion::Outline(const Piece& shown, const Object& original, Place at) {
  Object& outline = Object::Make("outline", field.Get());
  for (const Place tile : shown.tiles) {
    Object& made = Object::Copy(original, &outline);
    made.SetLocalPosition((at + tile).Middle());
    made.Get<engine::Sprite>()->Show(shown.picture);
    made.Activate(true);
  }
  return outline;
}

void TileRegion::Preview(const Piece& lifted, engine::Vector2 at) {
  const std::optional<Place> landing = Landing(lifted, at);
  // Holding asks again and again; the outline is rebuilt only when the landing changes.
  if (landing == previewed) return;
  HidePreview();
  previewed = landing;
  if (landing) preview = &Outline(lifted, *ghost, *landing);
}
void TileRegion::HidePreview() {
  if (preview) preview->Destroy();
  preview = nullptr;
  previewed.reset();
}

void TileRegion::Drop(Piece& lifted, engine::Vector2 at) {
  HidePreview();
  const std::optional<Place> landing = Landing(lifted, at);
  PlaySound(controller->audioManager, landing ? 1 : 2);
  if (!landing) return lifted.MoveBack();
  lifted.Land(*landing);
  controller->updateMove(1);
  if (IsFull()) Start(LightUp());
}

// Asks only whether all pieces are placed, not whether they are in their solved places: another
// arrangement that fits wins too.
bool TileRegion::IsFull() const {
  return pieces.IndexWhere([](const Ref<Piece>& piece) { return !piece->place; }) < 0;
}
engine::Routine TileRegion::LightUp() {
  controller->PauseTimer = true;
  SavePlacements();
  PlaySound(controller->audioManager, 3);
  if (shownHint) shownHint->Destroy();
  if (halo) {
    halo->Activate(true);
    halo->Get<engine::Sprite>()->SetAlpha(0);
    engine::Tweens::Fade(*halo, 1, 1.2f);
  }
  EarnedCoinsPuzzleManager& host = *controller->earnedCoinsPuzzleManager;
  // Handed over before the first wait below, with the placements already in levelPrefs for
  // OnComplete to save.
  host.KeepWin(this, [this, count = controller->destroyable.Count()] { controller->OnComplete(count); });
  for (const Ref<Object>& lit : controller->destroyable) {
    Object& light = lit->Child(0);
    light.Activate(true);
    light.Get<engine::Sprite>()->SetAlpha(0);
    engine::Tweens::Fade(light, 1, 0.3f);
    co_await engine::Seconds(0.03f);
  }
  // Lets the last tile's fade of 0.3 seconds finish before the payout.
  co_await engine::Seconds(0.35f);
  host.PayWin();
}

bool TileRegion::ShowHint() {
  if (shownHint || IsFull()) return false;
  // Finds one for sure: if each piece were in its solved place, the window would be full and the
  // check above would have returned.
  const int next = pieces.IndexWhere([](const Ref<Piece>& piece) { return piece->place != piece->solved; });
  const Piece& missing = *pieces[next];
  for (const Place tile : missing.tiles)
    if (const Ref<Piece> inTheWay = PieceAt(missing.solved + tile)) inTheWay->MoveBack();
  shownHint = &Outline(missing, *hint, missing.solved);
  // Holds its own reference to this outline, so that the timer cannot remove a later hint.
  const auto hide = [shown = shownHint] {
    if (shown) shown->Destroy();
  };
  CallLater(hide, 3);
  return true;
}

}  // namespace QM_Common::Earn_Coins_P10
