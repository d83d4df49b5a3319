/*
 * Keeps one open output and redraws just the rectangles that differ from the last frame. Frame()
 * walks the drawn objects from the topmost down, has a Collection turn them into shapes in pixels,
 * compares these with the remembered shapes and draws the differing parts from the bottom up. An
 * enlarged object can be painted into a sheet first, which then enters the frame as a single
 * shape. Output, textures and remembered shapes live together in one Opened, so closing or turning
 * drops them together.
 */
#include "engine/Renderer.h"

#include <SDL_image.h>

#include <algorithm>
#include <optional>
#include <span>
#include <utility>

#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/Changes.h"
#include "engine/DrawOrder.h"
#include "engine/Fonts.h"
#include "engine/Growth.h"
#include "engine/Guard.h"
#include "engine/Line.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Output.h"
#include "engine/Picture.h"
#include "engine/PictureReader.h"
#include "engine/Pictures.h"
#include "engine/Pointer.h"
#include "engine/Resources.h"
#include "engine/Shape.h"
#include "engine/Sparkle.h"
#include "engine/Sprite.h"
#include "engine/Stretch.h"
#include "engine/Text.h"

namespace engine::Renderer {

namespace {

// The order of the members matters: textures is built from the card of output, so output has to
// come first, and at the end the sheet and the textures go before the output that they were made
// with.
struct Opened {
  explicit Opened(Output opened) : output(std::move(opened)) {}
  Output output;
  Textures textures{output.Drawing().card};
  std::optional<std::vector<Shape>> shown;  // none when all has to be drawn again
  std::unique_ptr<PictureReader> reader;    // once something is expected
  Ref<const Object> growing;
  Textures::Texture sheet;  // what lies on the growing object, in its own size
  std::optional<std::vector<Shape>> onSheet;
};
// Only Close() destroys it: when the display is lost, Xlib ends the program in the middle of a call, and SDL would then
// wait for an answer for ever.
std::unique_ptr<Opened>& opened = *new std::unique_ptr<Opened>;

// The remembered shapes are dropped just when the textures answer yes; a change that they answer
// with no costs no whole redraw.
void Forget(const std::string& picture) {
  if (opened && opened->textures.Forget(picture)) DrawAgain();
}
// Registers Forget while the program starts up; the comma turns the call, which returns nothing,
// into a value for the constant.
[[maybe_unused]] const bool forgets = (Resources::WhenChanged(Forget), true);

// The camera counts y from the bottom and pixels count from the top: on a screen 720 high, y = 700
// becomes pixel row 20.
Vector2 PixelOf(const Camera& camera, Vector3 world) {
  const Vector2 place = camera.WorldToScreen(world);
  return {place.x, Pointer::screen.y - place.y};
}

// Looks at what there is from the top, so that nothing is prepared that an opaque picture covers.
class Collection {
 public:
  // With a growth to undo, places are taken back to where they lie when the object has its own
  // size; DrawSheet needs that, Frame does not.
  explicit Collection(Textures& textures, const Growth* undone = nullptr) : textures(textures), undone(undone) {}

  // Must be called for the topmost object first, and only for one that has a camera, since
  // ToPixels uses it. Within an object the looks go from front to back, too: text lies over the
  // picture. Sets seen and window, on which the overloads below rely.
  void Add(const Drawn& drawn) {
    if (!drawn.looks || drawn.alpha <= 0) return;
    seen = &drawn;
    window = ToPixels(drawn.window);
    for (const unsigned look : {Drawn::Text, Drawn::Sparkle, Drawn::Line, Drawn::Sprite, Drawn::Picture}) {
      if (!(drawn.looks & look)) continue;
      for (const auto& component : drawn.object->Components())
        if (LookOf(*component) == look && component->IsOn())
          Guarded(component.get(), "drawing", [&] { Add(*component, look); });
    }
  }

  void Show(Shape& shape) {
    if (shape.texture && shape.texture->width == 0) return;  // an empty text
    // Comes before the test for covers, because a shape that has been stood up can be upright and
    // then hide others.
    StandUp(shape);
    if (!IsSeen(shape)) return;
    shape.opaque = shape.opaque && shape.color.a >= 1 && shape.corners.empty();
    shapes.push_back(shape);
    // A turned shape is drawn but does not count as a cover. The index is kept and not a pointer,
    // as shapes moves in memory when it grows.
    if (shape.opaque && shape.quad.IsUpright()) covers.push_back(shapes.size() - 1);
  }

  std::vector<Shape> Take() { return std::move(shapes); }

 private:
  void Add(const Component& component, unsigned look) {
    if (look == Drawn::Picture) Add(static_cast<const Picture&>(component));
    if (look == Drawn::Text) Add(static_cast<const Text&>(component));
    if (look == Drawn::Sprite) Add(static_cast<const Sprite&>(component));
    if (look == Drawn::Sparkle) Add(static_cast<const Sparkle&>(component));
    if (look == Drawn::Line) Add(static_cast<const Line&>(component));
  }

  void Add(const Picture& picture) {
    Shape shape = ShapeOf(picture.Owner().LocalBox(), picture.GetColor());
    if (const auto* button = picture.Owner().Get<Button>(); button && button->HasOwnLook()) {
      constexpr Color pressed{0.8f, 0.8f, 0.8f, 1}, locked{0.75f, 0.75f, 0.75f, 0.6f};
      // A locked button wins over a pressed one. The tint is multiplied in: a picture with alpha 1
      // gets 0.6 when locked, so it no longer counts as opaque and what lies below is drawn as
      // well, while a pressed one keeps its alpha and is just darker.
      const Color look = !button->IsClickable() ? locked : button->IsPressed() ? pressed : Color();
      shape.color = {shape.color.r * look.r, shape.color.g * look.g, shape.color.b * look.b, shape.color.a * look.a};
    }
    shape.Fill(picture.FillWay(), picture.Filled());
    shape.opaque = picture.IsOpaque();
    Show(shape, picture.Shown(), picture, picture.Edge());
  }

  void Add(const Sprite& sprite) {
    if (!sprite.Shown().empty()) Show(ShapeOf(sprite.LocalBox(), sprite.GetColor()), sprite.Shown(), sprite);
  }

  void Add(const Sparkle& sparkle) {
    for (const Sparkle::Spark& spark : sparkle.Sparks()) {
      const Vector2 size{spark.size, spark.size};
      // The sparks have their places in the world, not in the object, hence the empty Transform.
      // The place is the middle of the spark, so half the size is taken off.
      Shape shape = ShapeOf({spark.at - size * 0.5f, size}, sparkle.GetColor(), Transform());
      // Fades evenly: at age 0.5 of a life of 2, three quarters of the alpha are left. Past its
      // life the divisor is the age itself, which gives 0 and not a negative alpha, and IsSeen
      // then drops the spark.
      shape.color.a *= 1 - spark.age / std::max(spark.life, spark.age);
      Show(shape, sparkle.Shown(), sparkle);
    }
  }

  void Add(const Line& line) {
    for (const Line::Piece& piece : line.Pieces()) {
      Shape shape = ShapeOf(piece.box, line.GetColor(), line.Owner().ToWorld() * piece.way);
      shape.corners = piece.corners;
      // The look is chosen by the thickness in pixels on the screen, rounded and at least 1, so
      // that a very thin line still has one.
      Show(shape, Line::Look(std::max(1, static_cast<int>(std::lround(shape.quad.down.Length())))), line);
    }
  }

  // Letters are drawn in the size that they have on the screen, so that they are sharp on every canvas.
  void Add(const Text& text) {
    const Object& object = text.Owner();
    const Text::Written& written = text.Layout();
    float pixels = 1;  // for a unit of the canvas
    // The loop goes on to the root, so the outermost canvas decides. If that is 1080 units high on
    // a screen of 720 pixels, a unit is 2/3 of a pixel and letters of size 36 are drawn with 24.
    for (const Object* above = &object; above; above = above->Parent())
      if (const auto* canvas = above->Get<Canvas>()) pixels = Pointer::screen.y / canvas->Owner().Size().y;
    const int size = std::max(1, static_cast<int>(std::lround(static_cast<float>(written.size) * pixels)));
    const auto part = [](Align align) { return static_cast<float>(align) / 2; };
    // The key names all that Fonts::Draw gets: font, size, alignment and lines. Whatever else is
    // to change the pixels has to go in here too, or an old texture would be shown. The color is
    // left out because the shape carries it.
    std::string name = text.Font() + "\n" + ToText(size) + "\n" + ToText(part(text.Alignment()));
    for (const std::string& line : written.lines) name += "\n" + line;
    Textures::Texture& texture =
        textures.Get(name, [&] { return Fonts::Draw(written.lines, text.Font(), size, part(text.Alignment())); });
    // Back from pixels to units of the canvas: at 2/3 of a pixel per unit, a texture 200 wide
    // takes up 300 units.
    const Vector2 area = Vector2{static_cast<float>(texture.width), static_cast<float>(texture.height)} * (1 / pixels);
    const Box box = object.LocalBox();
    // The room that is left over is shared out by the alignment. Units count upwards, so the
    // vertical part is turned round: 0 puts the text at the top of the box. When the text is
    // larger than the box, this is negative and the text sticks out.
    const Vector2 free = box.size - area;
    Shape shape = ShapeOf({box.at + free * Vector2{part(text.Alignment()), 1 - part(text.VerticalAlignment())}, area},
                          text.GetColor());
    shape.texture = &texture;
    Show(shape);
  }

  Vector2 ToPixels(Vector3 world) const {
    const Vector2 pixel = PixelOf(*seen->camera, world);
    return undone ? undone->Undo(pixel) : pixel;
  }

  // What only the edge of the screen cuts off reaches to that edge in its own size, too.
  SDL_Rect ToPixels(const Box& part) const {
    const Box view = seen->camera->View();
    const SDL_Rect screen = Output::Whole();
    const Vector2 low = ToPixels(part.at), high = ToPixels(part.End());
    // Example: with a growth of 2 about x = 640, undoing it would move the left edge of the screen
    // from 0 to 320 and cut the sheet off there. Since the window begins exactly where the view
    // does, 0 is taken instead.
    const auto edge = [](bool isOfScreen, int last, float place) {
      return isOfScreen ? last : static_cast<int>(std::lround(place));
    };
    const int left = edge(part.at.x == view.at.x, 0, low.x), top = edge(part.End().y == view.End().y, 0, high.y);
    const int right = edge(part.End().x == view.End().x, screen.w, high.x);
    return {left, top, right - left, edge(part.at.y == view.at.y, screen.h, low.y) - top};
  }

  Shape ShapeOf(const Box& local, Color color) const { return ShapeOf(local, color, seen->object->ToWorld()); }
  Shape ShapeOf(const Box& local, Color color, const Transform& way) const {
    // Three corners describe the quad: the upper left one, and from it the ways to the upper right
    // and the lower left. A turned or mirrored object thus needs no case of its own.
    const Vector2 at = ToPixels(way({local.at.x, local.End().y}));
    Shape shape;
    shape.quad = {at, ToPixels(way(local.End())) - at, ToPixels(way(local.at)) - at};
    shape.color = color.WithAlpha(color.a * seen->alpha);
    shape.window = window;
    return shape;
  }

  bool IsSeen(const Shape& shape) const {
    const SDL_Rect visible = shape.Visible();
    if (shape.color.a <= 0 || SDL_RectEmpty(&visible)) return false;
    // Shapes come from the top down, so the covers found so far all lie above this one.
    return std::none_of(covers.begin(), covers.end(), [&](size_t cover) { return shapes[cover].Hides(visible); });
  }

  void Show(Shape shape, const std::string& picture, const Component& shownBy, int edge = 0) {
    // Asked before a texture is fetched, so that a covered picture is not even loaded.
    if (!IsSeen(shape)) return;
    if (!picture.empty() && edge > 0) {
      const int width = std::max(1, static_cast<int>(std::lround(shape.quad.across.Length())));
      const int height = std::max(1, static_cast<int>(std::lround(shape.quad.down.Length())));
      // The stretched picture fits one size only, so width and height belong to the key; another
      // size gets a texture of its own.
      const std::string name = picture + "\n" + ToText(width) + "\n" + ToText(height);
      shape.texture = &textures.Get(name, [&] {
        const Owned<SDL_Surface, SDL_FreeSurface> whole(Pictures::Load(picture, &shownBy));
        return whole ? StretchInside(*whole, edge, width, height) : nullptr;
      });
      shape.opaque = shape.opaque || shape.texture->opaque;
    } else if (!picture.empty()) {
      shape.texture = &textures.Get(picture, [&] {
        // Asks by the place where the file is found now, since Expect passed places to the reader
        // as well. What the reader does not have is loaded here, within the frame.
        SDL_Surface* const read = opened->reader ? opened->reader->Take(Resources::Find(picture)).release() : nullptr;
        return read ? read : Pictures::Load(picture, &shownBy);
      });
      shape.opaque = shape.opaque || shape.texture->opaque;
    } else {
      // Without a picture the shape is a plain area of color. Show takes the mark back when the
      // color lets something through or the shape has corners.
      shape.opaque = true;
    }
    Show(shape);
  }

  // A mirrored picture stands upright when its pixels are mirrored instead: that is many times faster.
  void StandUp(Shape& shape) {
    Quad quad = shape.quad;
    int flip = SDL_FLIP_NONE;
    // Example: a quad that starts at x = 300 and goes 100 to the left becomes one that starts at
    // 200 and goes 100 to the right, with its pixels flipped.
    if (quad.across.x < 0) {
      flip |= SDL_FLIP_HORIZONTAL;
      quad = {quad.at + quad.across, quad.across * -1, quad.down};
    }
    if (quad.down.y < 0) {
      flip |= SDL_FLIP_VERTICAL;
      quad = {quad.at + quad.down, quad.across, quad.down * -1};
    }
    // Quads that are still slanted after that, and shapes with corners, stay as they were. The
    // shape is changed only once the mirrored texture is there, so that quad and texture always
    // match.
    if (flip == SDL_FLIP_NONE || !shape.corners.empty() || !quad.IsUpright()) return;
    Textures::Texture* const mirrored = shape.texture ? textures.Mirrored(*shape.texture, flip) : nullptr;
    if (shape.texture && !mirrored) return;
    shape.texture = mirrored;
    shape.quad = quad;
  }

  Textures& textures;
  const Growth* const undone;
  // The object being added; set by Add before anything is turned into pixels.
  const Drawn* seen = nullptr;
  SDL_Rect window{};
  // The topmost comes first.
  std::vector<Shape> shapes;
  std::vector<size_t> covers;  // which of them hide what lies below
};

// The parts share no pixel. Each begins with the topmost shape that fills it.
void DrawParts(const Ground& ground, const std::vector<Shape>& shapes, const std::vector<SDL_Rect>& parts) {
  // Black below everything, for parts that no single shape fills. Without it the pixels of the
  // last frame would stay visible there.
  const SDL_Rect whole = Output::Whole();
  Shape nothing;
  nothing.quad = {{}, {static_cast<float>(whole.w), 0}, {0, static_cast<float>(whole.h)}};
  nothing.color = {0, 0, 0, 1};
  nothing.window = whole;
  nothing.opaque = true;
  for (const SDL_Rect& part : parts) {
    // Counted from the top, so the first hit is the highest shape that fills the part, and all
    // below it can be skipped. If that is shape 2, then 2, 1 and 0 are drawn, in this order.
    auto lowest = std::ranges::find_if(shapes, [&](const Shape& above) { return above.Hides(part); });
    if (lowest == shapes.end())
      nothing.Draw(ground, opened->textures, part);
    else
      ++lowest;
    while (lowest != shapes.begin()) (--lowest)->Draw(ground, opened->textures, part);
  }
}

// What lies on the growing object. Nothing when that has its own size, or when other things lie between.
std::span<const Drawn> FindGrowing(const std::vector<Drawn>& drawn) {
  // The reference gives null once the object is destroyed, which ends the drawing as one without a
  // call. The scale has to be the same in both directions, because Growth has a single factor.
  const Object* const growing = opened->sheet.pixels ? opened->growing.Get() : nullptr;
  if (!growing || growing->LocalScale().x <= 1 || growing->LocalScale().x != growing->LocalScale().y) return {};
  const auto isSeen = [](const Drawn& one) { return one.camera && one.alpha > 0 && one.looks & ~Drawn::Collider; };
  const auto isOnIt = [&](const Drawn& one) { return isSeen(one) && one.object->IsBelow(*growing); };
  const auto first = std::ranges::find_if(drawn, isOnIt);
  // The base of the backward search lies just past the last hit, so first and end enclose the
  // whole run. When nothing lies on the object both are the end of the list, and the answer is
  // empty.
  const auto end = std::find_if(drawn.rbegin(), std::make_reverse_iterator(first), isOnIt).base();
  // Objects that draw nothing may lie between. A visible stranger or a second camera may not: a
  // single picture cannot have something in its midst.
  const auto fits = [&](const Drawn& one) { return !isSeen(one) || (one.camera == first->camera && isOnIt(one)); };
  if (!std::all_of(first, end, fits)) return {};
  return {first, end};
}

// Draws that on the sheet, as far as it has changed, and answers the sheet as it is seen. Adds the places on the screen
// that have changed with it.
std::optional<Shape> DrawSheet(std::span<const Drawn> drawn, std::vector<SDL_Rect>& changed) {
  if (drawn.empty()) return {};
  const SDL_Rect whole = Output::Whole();
  // The place of the object is the point that stays put while it grows.
  const Growth growth{PixelOf(*drawn[0].camera, opened->growing->Position()), opened->growing->LocalScale().x};
  const SDL_Point middle{static_cast<int>(growth.middle.x), static_cast<int>(growth.middle.y)};
  if (!SDL_PointInRect(&middle, &whole)) return {};  // more of it would come into view
  Collection collection(opened->textures, &growth);
  for (size_t i = drawn.size(); i-- > 0;)
    if (drawn[i].camera) collection.Add(drawn[i]);
  std::vector<Shape> shapes = collection.Take();
  // The sheet is shown as opaque, so something on it has to fill it wholly; otherwise what lies
  // below the object would be lost.
  if (std::ranges::none_of(shapes, [&](const Shape& shape) { return shape.Hides(whole); })) return {};
  // The first frame of a growth has enough to do: it shows the sheet in its own size.
  const bool begins = !opened->onSheet && opened->shown && growth.factor < 1.05f;
  const std::vector<SDL_Rect> parts = opened->onSheet ? ChangedParts(*opened->onSheet, shapes) : std::vector{whole};
  DrawParts({.memory = opened->sheet.pixels.get()}, shapes, SplitAtCovers(parts, shapes));
  opened->sheet.wantedWidth = 0;  // a scaled copy would not change with it
  // These places go to the screen list as well: the shape of the sheet can stay the same while its
  // pixels change.
  for (const SDL_Rect& part : parts) changed.push_back(growth.Apply(part));
  opened->onSheet = std::move(shapes);
  const float seen = begins ? 1 : growth.factor;
  Shape shape;
  shape.texture = &opened->sheet;
  // Keeps the middle where it is: with a middle of 640 and a factor of 1.5 the sheet 1280 wide
  // starts at -320, and -320 + 640 * 1.5 is 640 again.
  shape.quad = {
      growth.middle * (1 - seen), {static_cast<float>(whole.w) * seen, 0}, {0, static_cast<float>(whole.h) * seen}};
  shape.window = whole;
  shape.opaque = true;
  return shape;
}

}  // namespace

void OpenWindow(const std::string& title) { opened = std::make_unique<Opened>(Output(Output::Open(title))); }
void OpenPicture() { opened = std::make_unique<Opened>(Output(nullptr)); }

void Turn(bool upright) {
  Vector2& screen = Pointer::screen;
  // Nothing to do when the screen already stands that way; a square one counts as not upright.
  if (upright == (screen.x < screen.y)) return;
  std::swap(screen.x, screen.y);
  Canvas::FitAll();
  if (!opened) return;
  // The window is taken out first, so that it outlives the reset. The new Opened remembers no
  // shapes, and thus its first frame is drawn whole.
  Output::Window window = opened->output.TakeWindow();
  opened.reset();  // a window has one renderer at a time
  opened = std::make_unique<Opened>(Output(std::move(window)));
}

bool IsOpen() { return opened != nullptr; }

namespace {
int stillFrames = 0;
}
int StillFrames() { return stillFrames; }

void Frame() {
  // Counts before the early returns, so frames while nothing is open or the window is hidden are
  // still ones, too.
  ++stillFrames;
  if (!opened || opened->output.IsHidden()) return;
  opened->textures.NextFrame();
  const std::vector<Drawn> drawn = DrawnObjects();
  const std::span<const Drawn> growing = FindGrowing(drawn);
  std::vector<SDL_Rect> changedOnSheet;
  std::optional<Shape> sheet = DrawSheet(growing, changedOnSheet);
  Collection collection(opened->textures);
  for (size_t i = drawn.size(); i-- > 0;) {
    // The sheet takes the place of the whole run. If that is 3 to 6, it is shown at 6, i becomes
    // 3, and the loop goes on with 2.
    if (sheet && &drawn[i] == &growing.back()) {
      collection.Show(*sheet);
      i -= growing.size() - 1;
    } else if (drawn[i].camera) {
      collection.Add(drawn[i]);
    }
  }
  // The next growth then starts over with a whole sheet.
  if (!sheet) opened->onSheet.reset();
  std::vector<Shape> shapes = collection.Take();
  // Most of the time the player looks at a room in which little moves.
  const std::vector<SDL_Rect> changed =
      opened->shown ? ChangedParts(*opened->shown, shapes, changedOnSheet) : std::vector{Output::Whole()};
  if (changed.empty()) return;
  stillFrames = 0;
  DrawParts(opened->output.Drawing(), shapes, SplitAtCovers(changed, shapes));
  opened->output.Show(changed);
  // Only set after drawing: shown has to describe what the output really holds, or later
  // comparisons would miss changes.
  opened->shown = std::move(shapes);
}

void Expect(const std::vector<const Object*>& hidden) {
  if (!opened) return;
  opened->textures.ExpectNothing();
  std::vector<Resources::Place> files;
  const auto add = [&](const std::string& picture) {
    // The textures are asked first; a yes means that the reader gets no work for this picture.
    if (opened->textures.Expect(picture)) return;
    if (Resources::Place file = Resources::Find(picture); !file.path.empty()) files.push_back(std::move(file));
  };
  for (const Object* object : hidden) {
    for (const Ref<Picture>& picture : object->GetAllInChildren<Picture>(true)) add(picture->Shown());
    for (const Ref<Sprite>& sprite : object->GetAllInChildren<Sprite>(true)) add(sprite->Shown());
  }
  if (!opened->reader) opened->reader = std::make_unique<PictureReader>();
  opened->reader->Want(files);
}

void DrawAsOne(const Object& growing) {
  if (!opened) return;
  // Held as a reference, so the object may be destroyed meanwhile. The sheet is made once and
  // serves later objects, too, as onSheet knows what is on it.
  opened->growing = growing;
  if (!opened->sheet.pixels) opened->sheet = opened->textures.MakeSheet();
}

void ForgetUnseen() {
  if (!opened) return;
  opened->textures.ExpectNothing();
  opened->textures.ForgetUnseen();
  // Sheet and onSheet have to go together, as one describes the pixels of the other. Until
  // DrawAsOne is called again, the growing object is drawn piece by piece.
  opened->sheet = {};
  opened->onSheet.reset();
  if (opened->reader) opened->reader->Want({});
}

void DrawAgain() {
  if (!opened) return;
  // Draws nothing by itself: without remembered shapes Frame takes the whole screen as changed,
  // and DrawSheet the whole sheet.
  opened->shown.reset();
  opened->onSheet.reset();
}

// Needs an open output, as does ToWindow.
Vector2 ToScreen(Vector2 inWindow) {
  const Vector2 place = opened->output.ToPicture(inWindow);
  return {place.x, Pointer::screen.y - place.y};
}

Vector2 ToWindow(Vector2 onScreen) { return opened->output.ToWindow({onScreen.x, Pointer::screen.y - onScreen.y}); }

bool Save(const std::string& file) {
  if (!opened) return false;
  const Owned<SDL_Surface, SDL_FreeSurface> copy(
      SDL_CreateRGBSurfaceWithFormat(0, Output::Whole().w, Output::Whole().h, 24, SDL_PIXELFORMAT_RGB24));
  // Stops at the first step that fails; IMG_SavePNG answers 0 when it has worked. When nothing is
  // open, Save returns false before this and logs nothing.
  const bool isSaved = copy && opened->output.Read(*copy) && IMG_SavePNG(copy.get(), file.c_str()) == 0;
  if (!isSaved) Log::Error("the picture was not saved to " + file + ": " + SDL_GetError());
  return isSaved;
}

void Close() { opened.reset(); }

}  // namespace engine::Renderer
