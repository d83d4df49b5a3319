/*
 * Draws small scenes with the real renderer, saves each picture to a file and reads single pixels
 * back to compare their colours. The fixture opens a picture to draw into and builds a camera and
 * a canvas; Add puts coloured widgets on it, and ColorAt runs a frame for each pixel it is asked
 * for. That frame counts: where the renderer keeps copies between frames, the first and second
 * look may differ. Further tests cover turning the screen, hidden windows, boards with their own
 * camera, lines, and drawing in parts.
 */
#include "engine/Renderer.h"

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/Canvas.h"
#include "engine/Chance.h"
#include "engine/Clipping.h"
#include "engine/Group.h"
#include "engine/Line.h"
#include "engine/Loop.h"
#include "engine/Picture.h"
#include "engine/Pictures.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"
#include "tests/OwnFolder.h"

// Looks at single pixels of the drawn picture. Places are canvas units from its middle.

using engine::Color;
using engine::Pointer;

namespace {

constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1};

class RendererTest : public testing::Test {
 protected:
  RendererTest() {
    engine::Renderer::OpenPicture();
    Object::Make("camera").Add<engine::Camera>();
    canvas.Add<engine::Canvas>();
  }
  // Also closes the window in those tests that open one.
  ~RendererTest() override { engine::Renderer::Close(); }

  // Later pictures lie above earlier ones, and the place is that of the middle: 50 with a width of
  // 100 covers 0 to 100.
  engine::Picture& Add(Color color, engine::Vector2 at, engine::Vector2 size = {100, 100}) {
    Object& object = Object::Make("picture", &canvas);
    object.SetSize(size);
    object.SetAnchoredPosition(at);
    auto& picture = object.Add<engine::Picture>();
    picture.SetColor(color);
    return picture;
  }

  // The next frame: red, green and blue of each pixel, from the upper left.
  static std::vector<Uint8> Draw() {
    const std::string file = OwnFolder() / "seen.png";
    // The frame must run before Save, which stores what was drawn.
    engine::Loop::Frame(0.1);
    EXPECT_TRUE(engine::Renderer::Save(file));
    SDL_Surface* const saved = IMG_Load(file.c_str());
    const auto* bytes = static_cast<Uint8*>(saved->pixels);
    // Copies whole rows before the surface is freed. ColorAt counts three bytes per pixel and no
    // padding between rows, which holds for widths such as 1280, where a row of 3840 bytes needs
    // none.
    std::vector<Uint8> pixels(bytes, bytes + saved->pitch * saved->h);
    SDL_FreeSurface(saved);
    return pixels;
  }

  // "#ff0000" for red.
  static std::string ColorAt(int x, int y) {
    const std::vector<Uint8> pixels = Draw();
    const auto width = static_cast<int>(Pointer::screen.x), height = static_cast<int>(Pointer::screen.y);
    // Rows count downwards while y goes up. In a picture of 1280 by 720, the place 50, 0 is row
    // 360 and column 690, so the byte (360 * 1280 + 690) * 3.
    const Uint8* pixel = &pixels[((height / 2 - y) * width + width / 2 + x) * 3];
    // The sign, six digits and the closing zero.
    char text[8];
    snprintf(text, sizeof text, "#%02x%02x%02x", pixel[0], pixel[1], pixel[2]);
    return text;
  }

  Object& canvas = Object::Make("canvas");
};

}  // namespace

TEST_F(RendererTest, DrawsInOrderAndFadesGroups) {
  Add(red, {0, 0}, {200, 200});
  engine::Picture& above = Add(green, {50, 0});
  EXPECT_EQ(ColorAt(50, 0), "#00ff00");
  EXPECT_EQ(ColorAt(-50, 0), "#ff0000");
  EXPECT_EQ(ColorAt(150, 0), "#000000");
  // Half green over red: 128 of green and the remaining 127 of red.
  above.Owner().Add<engine::Group>().SetAlpha(0.5f);
  EXPECT_EQ(ColorAt(50, 0), "#7f8000");
  above.Switch(false);
  EXPECT_EQ(ColorAt(50, 0), "#ff0000");
}

TEST_F(RendererTest, ShowsPicturesTurnedMirroredAndFilled) {
  // Red and green above, blue and red below.
  std::vector<Color> pixels;
  for (int i = 0; i < 200 * 200; ++i) {
    // Rows run from top to bottom. Red fills the upper left and lower right, so that each turn and
    // each mirroring gives another order of the corners.
    const bool right = i % 200 >= 100, below = i / 200 >= 100;
    pixels.push_back(right == below ? red : below ? blue : green);
  }
  engine::Picture& picture = Add({}, {0, 0}, {200, 200});
  picture.Show(engine::Pictures::Make(200, 200, pixels));
  Object& object = picture.Owner();
  // Upper left, upper right, lower left, lower right, each ten units inside the edge.
  const auto corners = [&] {
    std::string all;
    for (const auto& [x, y] : {std::pair(-90, 90), {90, 90}, {-90, -90}, {90, -90}}) all += ColorAt(x, y) + " ";
    return all;
  };
  EXPECT_EQ(corners(), "#ff0000 #00ff00 #0000ff #ff0000 ");
  // Turns against the clock: green goes from the upper right to the upper left.
  object.SetLocalAngles({0, 0, 90});
  EXPECT_EQ(corners(), "#00ff00 #ff0000 #ff0000 #0000ff ");
  object.SetLocalAngles({0, 0, 180});
  EXPECT_EQ(corners(), "#ff0000 #0000ff #00ff00 #ff0000 ");
  object.SetLocalAngles({0, 0, 45});
  EXPECT_EQ(ColorAt(0, 60) + ColorAt(-60, 0) + ColorAt(0, -60) + ColorAt(60, 0), "#00ff00#ff0000#0000ff#ff0000");
  // Half the side is 100, so the corner now points up to about 141: 136 is inside, 145 is not.
  EXPECT_EQ(ColorAt(0, 145) + ColorAt(0, 136), "#000000#00ff00");
  // Mirrored first and turned afterwards: red moves to the upper right and from there to the top.
  object.SetLocalScale({-1, 1, 1});
  EXPECT_EQ(ColorAt(0, 60) + ColorAt(-60, 0) + ColorAt(0, -60) + ColorAt(60, 0), "#ff0000#00ff00#ff0000#0000ff");
  object.SetLocalScale(1);
  object.SetLocalAngles({0, 180, 0});
  EXPECT_EQ(corners(), "#00ff00 #ff0000 #ff0000 #0000ff ");
  object.SetLocalAngles({});
  object.SetLocalScale({1, -1, 1});
  EXPECT_EQ(corners(), "#0000ff #ff0000 #ff0000 #00ff00 ");
  object.SetLocalScale(1);

  picture.SetFilled(0.25f);
  EXPECT_EQ(corners(), "#ff0000 #00ff00 #0000ff #ff0000 ") << "not marked as one that is filled";
  // A quarter filled sideways leaves -100 to -50, so just the left corners show; upwards it leaves
  // the lower ones. A quarter round is the upper right one.
  for (const auto& [fill, seen] : {std::pair(engine::Fill::Sideways, "#ff0000 #000000 #0000ff #000000 "),
                                   {engine::Fill::Upwards, "#000000 #000000 #0000ff #ff0000 "},
                                   {engine::Fill::Round, "#000000 #00ff00 #000000 #000000 "}}) {
    picture.SetFillWay(fill);
    EXPECT_EQ(corners(), seen) << static_cast<int>(fill);
  }
}

TEST_F(RendererTest, KeepsThinLinesOfWhatIsShownMuchSmaller) {
  std::vector<Color> pixels;
  // Every fourth column is red. Shown at a quarter of the size, four columns fall on one pixel:
  // 255 / 4 gives 3f of red and three quarters give bf of blue. Picking single columns would show
  // pure red or pure blue.
  for (int i = 0; i < 200 * 200; ++i) pixels.push_back(i % 4 ? blue : red);
  Add({}, {0, 0}, {50, 50}).Show(engine::Pictures::Make(200, 200, pixels));
  EXPECT_EQ(ColorAt(0, 0), "#3f00bf");
  EXPECT_EQ(ColorAt(0, 0), "#3f00bf") << "the next frame, out of a copy";
}

// What is turned touches pixels beside its outline, in any size and at any place: the sanitizer watches their memory.
TEST_F(RendererTest, DrawsTurnedPicturesOnlyWhereTheyAre) {
  const std::string look = engine::Pictures::Make(50, 50, std::vector<Color>(50 * 50, red));
  // A fixed start gives the same places and sizes in every run.
  engine::Chance::Start(1);
  std::vector<engine::Picture*> pictures(20);
  for (engine::Picture*& picture : pictures) (picture = &Add({}, {}))->Show(look);
  for (int frame = 0; frame < 40; ++frame) {
    for (engine::Picture* const picture : pictures) {
      Object& object = picture->Owner();
      object.SetAnchoredPosition({engine::Chance::Between(-640, 640), engine::Chance::Between(-360, 360)});
      object.SetSize({engine::Chance::Between(1, 200), engine::Chance::Between(1, 200)});
      object.SetLocalAngles({0, 0, engine::Chance::Between(1, 359)});
    }
    engine::Loop::Frame(0.1);
  }
  // With all pictures gone the whole picture must be black again, so that a pixel drawn beside an
  // outline and not cleared would be found.
  for (engine::Picture* const picture : pictures) picture->Owner().Activate(false);
  const std::vector<Uint8> left = Draw();
  EXPECT_EQ(std::ranges::count(left, 0), std::ssize(left));
}

// What was made for a picture that lies is seen in its whole width; the pointer finds it where it is seen.
TEST_F(RendererTest, KeepsTheEdgesOfWhatGrows) {
  constexpr int side = 8, edge = 3;
  std::vector<Color> pixels;
  for (int i = 0; i < side * side; ++i) {
    const auto isAtEnd = [](int place) { return place < edge || place >= side - edge; };
    // Just the four corners, three by three pixels, are green; the strips between them are red.
    pixels.push_back(isAtEnd(i % side) && isAtEnd(i / side) ? green : red);
  }
  engine::Picture& picture = Add({}, {0, 0}, {200, 100});
  picture.Show(engine::Pictures::Make(side, side, pixels));
  // The corners keep their size of 3, though the picture grows from 8 to 200. So -98 is green, 2
  // from the edge, while -95 is red, 5 from it; plain stretching would make the corner 75 wide.
  picture.SetEdge(edge);
  EXPECT_EQ(ColorAt(-98, 48) + ColorAt(97, -47), "#00ff00#00ff00");
  EXPECT_EQ(ColorAt(-95, 48) + ColorAt(-98, 45) + ColorAt(0, 0), "#ff0000#ff0000#ff0000");
}

TEST_F(RendererTest, StandsUprightAndLiesDownAgain) {
  // Covers 540 to 640, up to the right edge of the lying picture.
  Object& edge = Add(red, {590, 0}).Owner();
  EXPECT_EQ(ColorAt(600, 0), "#ff0000");
  engine::Renderer::Turn(true);
  // Upright, 1280 units must fit into 720 pixels. The middle comes to 590 * 720 / 1280, about 332,
  // and the half size to about 28, so red covers 304 to 360: 350 is inside, 290 outside.
  EXPECT_EQ(ColorAt(350, 0), "#ff0000");
  EXPECT_EQ(ColorAt(290, 0), "#000000");
  EXPECT_EQ(ColorAt(0, 600), "#000000");
  // Counts from the picture's corner, not its middle: 710 - 360 = 350, the pixel seen red above,
  // at half the height of 1280.
  EXPECT_TRUE(Pointer::IsOver(edge, {710, 640}));
  engine::Renderer::Turn(false);
  EXPECT_EQ(ColorAt(600, 0), "#ff0000");
}

TEST_F(RendererTest, TurnsItsWindowToo) {
  // The dummy driver needs no display. The last 0 keeps a driver that was already chosen outside.
  setenv("SDL_VIDEODRIVER", "dummy", 0);
  engine::Renderer::OpenWindow("turned");
  engine::Loop::Frame(0.1);
  SDL_Window* const window = SDL_GetWindowFromID(1);
  int width = 0, height = 0;
  engine::Renderer::Turn(true);
  engine::Loop::Frame(0.1);
  SDL_GetWindowSize(window, &width, &height);
  EXPECT_LT(width, height);
  // The window counts downwards from its top and the screen upwards, so the window's lower edge is
  // height 0.
  EXPECT_EQ(engine::Renderer::ToScreen({0, static_cast<float>(height)}).y, 0);
  engine::Renderer::Turn(false);
  // No frame has run since the turn, so Turn itself has to change the window's size.
  SDL_GetWindowSize(window, &width, &height);
  EXPECT_GT(width, height);
}

TEST_F(RendererTest, DrawsNothingWhileNobodySeesItsWindow) {
  setenv("SDL_VIDEODRIVER", "dummy", 0);
  engine::Renderer::OpenWindow("minimised");
  SDL_Window* const window = SDL_GetWindowFromID(1);
  engine::Picture& picture = Add(red, {0, 0});
  EXPECT_EQ(ColorAt(0, 0), "#ff0000");
  SDL_HideWindow(window);
  picture.SetColor(blue);
  // The frame runs, but the picture keeps the old red, as nothing is drawn for a hidden window.
  EXPECT_EQ(ColorAt(0, 0), "#ff0000");
  SDL_ShowWindow(window);
  EXPECT_EQ(ColorAt(0, 0), "#0000ff");
}

TEST_F(RendererTest, ShowsABoardThroughItsOwnCamera) {
  engine::Camera& camera = Object::Make("board camera").Add<engine::Camera>();
  camera.SetOrder(1);
  camera.Owner().SetPosition({100, 0, 0});
  Object& board = Object::Make("board");
  board.Add<engine::Board>().camera = camera;
  board.SetPosition({100, 0, 0});
  Object& piece = Object::Make("piece", &board);
  piece.Add<engine::Sprite>().Show(engine::Pictures::Make(64, 64, std::vector<Color>(64 * 64, blue)));
  // One world unit is 64 canvas units, so the piece has its middle at 128 and covers 96 to 160.
  // The board and its camera both stand at 100, which cancels out.
  piece.SetLocalPosition({2, 0, 0});
  // Added last and as large as the picture, and still below the board, whose camera has the higher
  // order.
  Add(red, {0, 0}, {1280, 720});
  EXPECT_EQ(ColorAt(128, 0), "#0000ff");
  EXPECT_EQ(ColorAt(128 + 40, 0), "#ff0000");
  // Half the height makes all look twice as large: the piece now covers 192 to 320, so 296 is blue
  // and 128 is free.
  camera.SetHalfHeight(camera.HalfHeight() / 2);
  EXPECT_EQ(ColorAt(256 + 40, 0), "#0000ff");
  EXPECT_EQ(ColorAt(128, 0), "#ff0000");
}

TEST_F(RendererTest, DrawsLinesThroughPointsOfTheWorld) {
  Object& pen = Object::Make("pen");
  pen.SetPosition({3, 3, 0});
  pen.SetLocalScale(2);
  auto& line = pen.Add<engine::Line>();
  line.SetColor(red.WithAlpha(0.5f));
  line.SetWidth(0.25f);  // 32 pixels, since its object is twice as large
  // Points are places of the world: the line runs through the middle of the picture although its
  // object stands at 3, 3. From there on they go along with the object. The last point stands
  // twice, and a piece without length must not spoil the line.
  line.SetPoints({{-2, 0}, {2, 0}, {2, 2}, {2, 2}});
  const std::string half = ColorAt(0, 0);
  EXPECT_EQ(half.substr(3), "0000");
  EXPECT_EQ(ColorAt(0, 14), half);
  EXPECT_EQ(ColorAt(0, 18), "#000000");
  EXPECT_EQ(ColorAt(-126, 0), half);
  EXPECT_EQ(ColorAt(-130, 0), "#000000");
  EXPECT_EQ(ColorAt(128, 100), half);
  EXPECT_EQ(ColorAt(128 + 13, -13), half) << "the bend has its corner";
  // Both pieces of the line cover this place. Were they drawn one over the other, the half
  // transparent red would be stronger here than elsewhere.
  EXPECT_EQ(ColorAt(128 - 8, 8), half) << "and nothing twice";

  Object& copy = Object::Copy(pen);
  // Three units below the original, so its line goes down with it, to -3 * 64 = -192.
  copy.SetPosition({3, 0, 0});
  line.SetColor(blue);
  line.SetPoints({{0, 0}});
  EXPECT_EQ(ColorAt(0, 0), "#000000") << "a single point";
  EXPECT_EQ(ColorAt(0, -192), half) << "the copy has points and colour of its own";
  line.SetPoints({{0, 0}, {1, 0}});
  line.SetOrder(1);
  Object& sprite = Object::Make("sprite");
  sprite.Add<engine::Sprite>().Show(engine::Pictures::Make(64, 64, std::vector<Color>(64 * 64, green)));
  EXPECT_EQ(ColorAt(20, 0), "#0000ff") << "above the sprite";
  line.SetOrder(-1);
  EXPECT_EQ(ColorAt(20, 0), "#00ff00");
}

TEST_F(RendererTest, DrawsAGrowingRoomAsOnePicture) {
  Object& room = Add(blue, {0, 0}, {1280, 720}).Owner();
  Object& thing = Add(red, {100, 0}).Owner();
  thing.SetParent(&room);
  Object &view = Add(red, {0, -100}).Owner(), &behind = Add(green, {50, -100}).Owner();
  view.SetParent(&room);
  view.Add<engine::Clipping>();
  // Keeps its place on the screen when it gets its new parent. It covers 0 to 100 and the view
  // ends at 50, so its right half is cut off.
  behind.SetParent(&view);
  Object& above = Add(green, {-200, 0}).Owner();
  engine::Renderer::DrawAsOne(room);
  // Lets the room be drawn once in its first size, before it grows.
  engine::Loop::Frame(0.1);
  // The thing's right edge goes from 150 to 156, so 153 is red as soon as the growth is shown.
  room.SetLocalScale(1.04f);
  EXPECT_EQ(ColorAt(153, 0), "#0000ff") << "the first frame has no time to stretch it";
  EXPECT_EQ(ColorAt(153, 0), "#ff0000");
  room.SetLocalScale(2);
  // Twice as large, the thing covers 100 to 300 sideways and -100 to 100 upwards.
  EXPECT_EQ(ColorAt(290, 90) + ColorAt(310, 0) + ColorAt(110, -90), "#ff0000#0000ff#ff0000");
  EXPECT_EQ(ColorAt(-200, 0) + ColorAt(-260, 0), "#00ff00#0000ff") << "what lies on the room keeps its size";
  // The cut grows along: the view ends at 100, so its green child shows at 50 and not at 150,
  // where the room is blue.
  EXPECT_EQ(ColorAt(-50, -200) + ColorAt(50, -200) + ColorAt(150, -200), "#ff0000#00ff00#0000ff");
  // Something inside the room changes while it is large: a copy kept from before would still show
  // red at 200.
  thing.SetAnchoredPosition({-100, 0});
  EXPECT_EQ(ColorAt(200, 0) + ColorAt(-200, 80) + ColorAt(-200, 0), "#0000ff#ff0000#00ff00");
  // The thing now lies above the green picture although its parent lies below it, so the room can
  // no longer be drawn in one go.
  thing.Add<engine::Canvas>().SetOrder(1);
  EXPECT_EQ(ColorAt(-200, 0), "#ff0000") << "something else lies between both";
  above.Activate(false);
  room.SetLocalScale(1);
  EXPECT_EQ(ColorAt(-100, 40) + ColorAt(-160, 0), "#ff0000#0000ff");
}

TEST_F(RendererTest, CutsOffWhatLeavesAClippingWidget) {
  Object& view = Add(blue, {0, 0}, {200, 200}).Owner();
  // Covers 0 to 200 while the view ends at 100, so 150 shows whether it is cut.
  Object& drawer = Add(red, {100, 0}, {200, 50}).Owner();
  drawer.SetParent(&view);
  EXPECT_EQ(ColorAt(150, 0), "#ff0000");
  auto& clipping = view.Add<engine::Clipping>();
  EXPECT_EQ(ColorAt(150, 0), "#000000");
  EXPECT_EQ(ColorAt(50, 0), "#ff0000");
  clipping.Switch(false);
  EXPECT_EQ(ColorAt(150, 0), "#ff0000");
}

// What moves over pictures that are scaled, cut, turned and see-through leaves no trace of its former places.
TEST_F(RendererTest, DrawsInPartsWhatItDrawsAsAWhole) {
  std::vector<Color> pixels;
  // Colours change from pixel to pixel, and the right half lets 0.6 through: a wrong place, scale
  // or a second drawing changes what is seen.
  for (int i = 0; i < 90 * 60; ++i)
    pixels.push_back({static_cast<float>(i % 7) / 6, static_cast<float>(i % 11) / 10, static_cast<float>(i % 90) / 89,
                      i % 90 < 45 ? 1.0f : 0.6f});
  const std::string look = engine::Pictures::Make(90, 60, pixels);
  engine::Chance::Start(7);
  const auto place = [] {
    return engine::Vector2{engine::Chance::Between(-640, 640), engine::Chance::Between(-360, 360)};
  };
  Object& room = Add(blue, {0, 0}, {1280, 720}).Owner();
  engine::Renderer::DrawAsOne(room);
  std::vector<engine::Picture*> pictures;
  for (int i = 0; i < 16; ++i) {
    pictures.push_back(&Add({}, place(), {90, 60}));
    // Half of the pictures belong to the room and are drawn with it as one, the others lie above
    // it.
    if (i < 8) pictures.back()->Owner().SetParent(&room);
  }
  for (int round = 0; round < 40; ++round) {
    engine::Picture& picture = *pictures[static_cast<size_t>(engine::Chance::Below(0, 16))];
    Object& object = picture.Owner();
    // In rounds 8, 17, 26 and 35 the room changes its size as well.
    if (round % 9 == 8) {
      room.SetLocalScale(engine::Chance::Below(0, 3) ? engine::Chance::Between(1, 1.2f) : 1);
      engine::Loop::Frame(0.1);  // the first frame of a growth differs
    }
    switch (round % 6) {
      case 0:
        object.SetAnchoredPosition(place());
        break;
      case 1:
        // Half a place lies within 320 and 180 of zero, so the size stays between 10 and 650 by 10
        // and 370 and cannot become negative.
        object.SetSize(place() * 0.5f + engine::Vector2{330, 190});
        break;
      case 2:
        object.SetLocalAngles(engine::Vector3{0, 60, 40} * static_cast<float>(engine::Chance::Below(0, 3)));
        break;
      case 3:
        picture.SetFillWay(static_cast<engine::Fill>(engine::Chance::Below(0, 4)));
        picture.SetFilled(engine::Chance::Between(0, 1));
        break;
      case 4:
        picture.Show(engine::Chance::Below(0, 4) ? look : "");
        break;
      default:
        object.Activate(!object.IsActive());
    }
    // The same scene twice: first with what the renderer redraws after the change, then drawn
    // entirely anew. Nothing in it moves by itself, so the time that passes between both frames
    // makes no difference.
    const std::vector<Uint8> inParts = Draw();
    engine::Renderer::DrawAgain();
    // Stops at the first difference and names the round, which with the fixed start can be
    // repeated.
    ASSERT_TRUE(inParts == Draw()) << "after change " << round;
  }
}
