/*
 * Plays a level in a game process and turns what is badly seen there into test failures. A watcher
 * in the game waits until the scene stands still, then takes a snapshot of which object lies on
 * top in each cell of a coarse grid and compares what a usable object fills with what is left of
 * it. Findings go as lines into found.txt in the folder that the test has set beforehand, and the
 * test reads them after the last hint. Static sets remember what has been told, looked at or
 * opened for the life of the process.
 */
#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <map>
#include <set>

#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/DrawOrder.h"
#include "engine/Picture.h"
#include "engine/Pictures.h"
#include "engine/Pointer.h"
#include "engine/Renderer.h"
#include "engine/Scenes.h"
#include "engine/ScrollView.h"
#include "engine/Sprite.h"
#include "level/puzzles/SolvingManager.h"
#include "tests/PlayedGame.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Levels.h"

// Is what can be used also seen? Each level is played by its hints, and whenever the player has a say, somebody looks
// at the picture. A finding is one line, and a picture beside it in build/test/played/-Seen.…/seen/:
//   hidden   a thing that takes a press, a drag or a drop, but of which less than a fifth shows
//   outside  a thing of a close-up that lies mostly beyond its edge, where nobody sees or touches it
//   beside   a thing of a close-up whose picture, when pressed, mostly means another one beside it
//   banner   "Solved!" that something of its close-up covers
//   behind   a way into another room that has opened behind a close-up, which stays in front of it

namespace {

using namespace engine;
using QM_Common::SolvingManager;

constexpr int cell = 2;  // pixels: the picture is looked at in cells of that size
constexpr int width = 1280 / cell, height = 720 / cell;
// In cells: the grid is 640 by 360, so a thing has from 8 up to 230400 / 3 = 76800 of them.
constexpr size_t smallest = 8, largest = width * height / 3;  // else it is an area to touch, or a whole view
// Shares from 0 to 1. Of the 24 presses in PartMeant, 17 that are meant give 0.708 and pass, while
// 16 give 0.667 and are reported.
constexpr double leastSeen = 0.2, mostCutOff = 0.5, leastMeant = 0.7, leastOfBanner = 0.98;

std::string folder;  // for what is found; empty while nobody looks

// Where a picture is opaque
struct Opaque {
  int width = 0, height = 0;
  std::vector<bool> at;
};
// A picture is loaded once. One that fails to load keeps its empty entry, so it is not tried again
// and EachCell passes over it. References into a map stay valid while others are added.
const Opaque& OpaqueOf(const std::string& picture) {
  static std::map<std::string, Opaque> known;
  const auto [place, isNew] = known.try_emplace(picture);
  if (!isNew) return place->second;
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> loaded(Pictures::Load(picture), SDL_FreeSurface);
  if (!loaded) return place->second;
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> plain(
      SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_ARGB8888, 0), SDL_FreeSurface);
  Opaque opaque{plain->w, plain->h, {}};
  for (int y = 0; y < plain->h; ++y) {
    // A row takes pitch bytes, which can be more than four for each pixel.
    const auto* row = reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(plain->pixels) + y * plain->pitch);
    // The top bit of the alpha byte decides: 128 and more is opaque, 127 is not.
    for (int x = 0; x < plain->w; ++x) opaque.at.push_back(row[x] >> 31);
  }
  return place->second = std::move(opaque);
}

struct Look {
  std::string picture;  // empty: a plain rectangle
  Color color;
  Box box;
};
// An object with both components gives two looks. A Picture without a name still counts, as a
// rectangle; a Sprite without one is left out.
std::vector<Look> LooksOf(const Object& object) {
  std::vector<Look> looks;
  if (const auto* picture = object.Get<engine::Picture>(); picture && picture->IsOn())
    looks.push_back({picture->Shown(), picture->GetColor(), object.LocalBox()});
  if (const auto* sprite = object.Get<engine::Sprite>(); sprite && sprite->IsOn() && !sprite->Shown().empty())
    looks.push_back({sprite->Shown(), sprite->GetColor(), sprite->LocalBox()});
  return looks;
}

// Calls use(cell) for each that the object fills within the window.
template <class Use>
void EachCell(const Drawn& drawn, const Box& window, const Use& use) {
  if (!drawn.camera) return;
  // Rows of cells run downwards while the screen's y runs upwards: screen y 720 becomes row 360 -
  // 360 = 0, and y 0 becomes row 360.
  const auto cellOf = [&](Vector3 world) {
    const Vector2 place = drawn.camera->WorldToScreen(world) * (1.0f / cell);
    return Vector2{place.x, height - place.y};
  };
  const Vector2 windowLow = cellOf(window.at), windowHigh = cellOf(window.End());
  for (const Look& look : LooksOf(*drawn.object)) {
    // What is less than half opaque neither counts as seen nor covers what lies below.
    if (look.color.a * drawn.alpha < 0.5f) continue;
    const Transform& way = drawn.object->ToWorld();
    // The upper left corner and the two edges that leave it, so that turned, slanted and mirrored
    // objects need no case of their own.
    const Vector2 at = cellOf(way({look.box.at.x, look.box.End().y})), right = cellOf(way(look.box.End())) - at,
                  down = cellOf(way(look.box.at)) - at;
    const float area = right.x * down.y - right.y * down.x;
    const Opaque* opaque = look.picture.empty() ? nullptr : &OpaqueOf(look.picture);
    // An object smaller than a cell is left out, which also keeps the divisions by the area away
    // from zero.
    if (std::abs(area) < 1 || (opaque && opaque->at.empty())) continue;
    const auto [left, end] = std::minmax({at.x, at.x + right.x, at.x + down.x, at.x + right.x + down.x});
    const auto [top, bottom] = std::minmax({at.y, at.y + right.y, at.y + down.y, at.y + right.y + down.y});
    // The bounds around all four corners, cut to the grid and the window. As rows run downwards,
    // the window's high end limits the top and its low end the bottom.
    const int firstX = static_cast<int>(std::max({left, 0.0f, windowLow.x}));
    const int firstY = static_cast<int>(std::max({top, 0.0f, windowHigh.y}));
    const int endX = static_cast<int>(std::ceil(std::min({end, float(width), windowHigh.x})));
    const int endY = static_cast<int>(std::ceil(std::min({bottom, float(height), windowLow.y})));
    for (int y = firstY; y < endY; ++y)
      for (int x = firstX; x < endX; ++x) {
        const Vector2 from = Vector2(float(x) + 0.5f, float(y) + 0.5f) - at;
        // Solves from = u * right + v * down. With right (10, 0), down (0, 4) and from (5, 1) the
        // area is 40, u is 20 / 40 = 0.5 and v is 10 / 40 = 0.25.
        const float u = (from.x * down.y - from.y * down.x) / area, v = (right.x * from.y - right.y * from.x) / area;
        // The bounds also hold cells beside a turned object. Without this check they would count,
        // and the index into the picture could leave its range.
        if (u < 0 || v < 0 || u >= 1 || v >= 1) continue;
        if (!opaque || opaque->at[static_cast<size_t>(int(v * float(opaque->height)) * opaque->width +
                                                      int(u * float(opaque->width)))])
          use(y * width + x);
      }
  }
}

bool Hears(const Object& object) {
  constexpr unsigned calls = LifeCall::Press | LifeCall::Click | LifeCall::Drag | LifeCall::Drop;
  return std::ranges::any_of(object.Components(),
                             [](const auto& some) { return some->IsOn() && some->GetClass().calls & calls; });
}

// The picture as it is now: which object lies on top of each cell.
class Sight {
 public:
  Sight() {
    for (const Drawn& some : drawn) {
      known[some.object] = &some;
      // Painted in the order of the list, so a later object replaces an earlier one in the cells
      // they share.
      EachCell(some, some.window, [&](int at) { top[static_cast<size_t>(at)] = some.object; });
    }
  }

  // The thing itself and those below it that are no things themselves.
  static void Collect(const Object& object, std::set<const Object*>& look) {
    // A child that hears something itself is left out with all below it, as LookAtThings judges it
    // on its own.
    look.insert(&object);
    for (int i = 0; i < object.ChildCount(); ++i)
      if (object.Child(i).IsActive() && !Hears(object.Child(i))) Collect(object.Child(i), look);
  }
  // What shows how it is now lies on it: "chest-done" on "T3", or the same picture at the same place.
  std::set<const Object*> LookOf(const Object& thing) const {
    std::set<const Object*> look;
    Collect(thing, look);
    if (const auto* own = thing.Get<engine::Picture>(); own && !own->Shown().empty())
      for (const Drawn& some : drawn) {
        const auto* other = some.object->Get<engine::Picture>();
        if (other && other->Shown() == own->Shown() && (some.object->Position() - thing.Position()).Length() < 0.05f)
          look.insert(some.object);
      }
    const Object* const parent = thing.Parent();
    // Only siblings directly behind the thing count: the first name with another ending stops the
    // search, while an inactive one is merely passed over.
    for (int i = thing.Index() + 1; parent && i < parent->ChildCount() && parent->Child(i).Name().ends_with("-done");
         ++i)
      if (parent->Child(i).IsActive()) Collect(parent->Child(i), look);
    return look;
  }

  struct Seen {
    size_t cells = 0;
    double part = 1;    // that shows
    double cutOff = 0;  // by the close-up's edge
    const Object* cover = nullptr;
  };
  Seen Of(const std::set<const Object*>& look) const {
    std::vector<int> all, inside;
    for (const Object* object : look)
      if (const auto found = known.find(object); found != known.end() && found->second->camera) {
        // Once cut to the camera's view and once to the object's own window; the difference is
        // what the edge cuts off.
        EachCell(*found->second, found->second->camera->View(), [&](int at) { all.push_back(at); });
        EachCell(*found->second, found->second->window, [&](int at) { inside.push_back(at); });
      }
    // The objects of one look can overlap, and without this a shared cell would count twice.
    for (std::vector<int>* cells : {&all, &inside}) {
      std::ranges::sort(*cells);
      cells->erase(std::unique(cells->begin(), cells->end()), cells->end());
    }
    // The defaults have 0 cells, which is below `smallest`: LookAtThings then reports nothing, but
    // LookAtBanner does.
    if (all.empty()) return {};
    std::map<const Object*, int> above;
    int shown = 0;
    for (const int at : inside)
      if (const Object* object = top[static_cast<size_t>(at)]; look.contains(object))
        ++shown;
      else
        ++above[object];
    const auto cover = std::ranges::max_element(above, {}, [](const auto& entry) { return entry.second; });
    // Shares of all cells, not of those inside: of 200 with 150 inside and 90 on top, part is 0.45
    // and cutOff is 0.25.
    const auto share = [&](auto count) { return double(count) / double(all.size()); };
    return {all.size(), share(shown), 1 - share(inside.size()), cover == above.end() ? nullptr : cover->first};
  }

  // How much of what shows can be pressed without meaning another button.
  double PartMeant(const std::set<const Object*>& look, const Object& button) const {
    std::vector<int> shown;
    for (int at = 0; at < width * height; ++at)
      if (look.contains(top[static_cast<size_t>(at)])) shown.push_back(at);
    constexpr size_t presses = 24;
    if (shown.size() < presses) return 1;
    size_t meant = 0;
    for (size_t i = 0; i < presses; ++i) {
      // Spreads the presses evenly: of 240 shown cells it takes number 0, 10, 20 and so on to 230.
      const int at = shown[i * shown.size() / presses];
      // The way back from a cell to the pixels of its middle, with y upwards again: cell 0 gives
      // (1, 719).
      const Object* hearer = Pointer::TopmostAt({(at % width + 0.5f) * cell, (height - at / width - 0.5f) * cell});
      while (hearer && !Hears(*hearer)) hearer = hearer->Parent();
      // Only a different button counts against this one, not a press that nothing hears or that
      // reaches something other than a button.
      meant += !hearer || hearer == &button || !hearer->Get<engine::Button>();
    }
    return double(meant) / presses;
  }

 private:
  // `known` points into this list, so it has to stay as it is while the Sight lives.
  const std::vector<Drawn> drawn = DrawnObjects();
  std::map<const Object*, const Drawn*> known;
  std::vector<const Object*> top = std::vector<const Object*>(width * height);
};

void Report(const std::string& what, const Object& object, double part) {
  static std::set<std::string> told;
  std::string name = what + " " + object.Path();
  // The same finding at the same path is told once, however often the scene is looked at.
  if (!told.insert(name).second) return;
  std::ofstream(folder + "/found.txt", std::ios::app) << name << ": " << std::lround(part * 100) << "% is seen\n";
  // The path becomes part of a file name, where a slash would name a folder.
  std::ranges::replace(name, '/', '.');
  Renderer::OpenPicture();
  Renderer::Frame();
  Renderer::Save(folder + "/" + name + ".png");
  Renderer::Close();
}

// The pieces of some boards lie in heaps.
bool IsLike(const Object& thing, const Object* other) {
  // Compares the classes of components outside the engine, so sharing just an engine class does
  // not make two things alike.
  return other && std::ranges::any_of(thing.Components(), [other](const auto& some) {
           const Class& type = some->GetClass();
           return !type.name.starts_with("engine::") &&
                  std::ranges::any_of(other->Components(), [&](const auto& one) { return &one->GetClass() == &type; });
         });
}

void LookAtThings(const Sight& sight, const Object& object, bool isInView) {
  if (!object.IsActive()) return;
  if (Hears(object)) {
    const std::set<const Object*> look = sight.LookOf(object);
    const Sight::Seen seen = sight.Of(look);
    Vector2 place;
    const bool isThing = seen.cells >= smallest && seen.cells <= largest;
    const bool cutsItself = object.Get<engine::ScrollView>();  // what it rolls lies beyond its own edge
    // At most one finding for each object. A thing that is cut off also shows little, so the edge
    // is asked about first. "hidden" is left for things over which WhatCovers names nothing and
    // which do not lie under their like.
    if (isThing && isInView && seen.cutOff > mostCutOff && !cutsItself)
      Report("outside", object, seen.part);
    else if (isThing && seen.part < leastSeen && !IsLike(object, seen.cover) &&
             Pointer::WhatCovers(object, place).empty())
      Report("hidden", object, seen.part);
    else if (isThing && isInView && object.Get<engine::Button>() && sight.PartMeant(look, object) < leastMeant)
      Report("beside", object, seen.part);
  }
  for (int i = 0; i < object.ChildCount(); ++i) LookAtThings(sight, object.Child(i), isInView);
}

// Shown for this look only. One hangs in the close-up that comes next.
void LookAtBanner(const SolvingManager& riddle) {
  static std::set<const Object*> known;
  Object& banner = *riddle.SolvingCompletionAnimation;
  // The insert comes last, so a banner that cannot be looked at yet is not marked and gets its
  // turn later.
  if (banner.IsSetActive() || !banner.Parent()->IsActive() || !known.insert(&banner).second) return;
  banner.Activate(true);
  if (auto* animator = banner.Get<Animator>()) animator->Play(animator->Playing(), 1);
  std::set<const Object*> look;
  Sight::Collect(banner, look);
  // Needs a Sight of its own, as the one in LookAround was taken before the banner was activated.
  // Report has to run before the banner is switched off again, or its picture would lack it.
  if (const Sight::Seen seen = Sight().Of(look); seen.cells < smallest || seen.part < leastOfBanner)
    Report("banner", banner, seen.part);
  banner.Activate(false);
}

bool LeadsOn(const engine::Button& button) {
  return std::ranges::any_of(button.click.calls,
                             [](const SceneCall& call) { return call.text.find(".ChangeToBG(") != call.text.npos; });
}
bool IsShownIn(const Object& room, const Object& object) {
  // The room itself may be inactive, but nothing between it and the object may be.
  return &object == &room || (object.IsSetActive() && object.Parent() && IsShownIn(room, *object.Parent()));
}
void LookForWays() {
  static std::set<const Object*> known;
  static bool hasLooked = false;
  const Object *const rooms = Scenes::FindPath("rooms"), *const closeUps = Scenes::FindPath("closeUps");
  if (!rooms || !closeUps) return;
  bool isCovered = false;
  for (int i = 0; i < closeUps->ChildCount(); ++i)
    for (int view = 0; view < closeUps->Child(i).ChildCount(); ++view)
      isCovered |= closeUps->Child(i).Child(view).IsActive();
  // The first look only remembers which ways are open from the start.
  const bool isFirstLook = !std::exchange(hasLooked, true);
  // The insert comes before the last two conditions, so a way that opens with no close-up in front
  // is remembered too and is not reported when one covers it later.
  for (int i = 0; i < rooms->ChildCount(); ++i)
    for (const Ref<engine::Button>& button : rooms->Child(i).GetAllInChildren<engine::Button>(true))
      if (LeadsOn(*button) && IsShownIn(rooms->Child(i), button->Owner()) && known.insert(&button->Owner()).second &&
          isCovered && !isFirstLook)
        Report("behind", button->Owner(), 0);
}

void LookAround() {
  LookForWays();
  const Sight sight;
  for (const auto& scene : Scenes::Loaded())
    for (const auto& root : scene->roots)
      if (root->Name() != "pointers")
        LookAtThings(sight, *root, root->Name() == "closeUps" || root->Name() == "panels");
  // A banner is tried only if WhatCovers names nothing over the SkipButton of its riddle.
  for (const char* views : {"closeUps", "panels"})
    if (const Object* layer = Scenes::FindPath(views))
      for (const Ref<SolvingManager>& riddle : layer->GetAllInChildren<SolvingManager>())
        if (Vector2 place; riddle->SolvingCompletionAnimation && riddle->SkipButton &&
                           Pointer::WhatCovers(riddle->SkipButton->Owner(), place).empty())
          LookAtBanner(*riddle);
}

// What is there and where it can be touched: while this changes, something moves.
void Sign(const Object& object, size_t& sign) {
  if (!object.IsSetActive()) return;
  // Each value is mixed into the product of those before it, so their order counts too.
  const auto add = [&sign](size_t value) { sign = (sign ^ value) * 1099511628211u; };
  // The address stands for the object: the sign changes when one comes or goes, but not when its
  // picture is exchanged.
  if (object.Get<engine::Picture>()) add(reinterpret_cast<size_t>(&object));
  // Rounding lets tiny movements pass: a corner at (1.5, 2) gives 30 + 40000 = 40030, and one
  // number covers 0.05 of x.
  if (Hears(object))
    for (const Vector3 corner : object.Corners())
      add(static_cast<size_t>(std::lround(corner.x * 20 + corner.y * 20000)));
  for (int i = 0; i < object.ChildCount(); ++i) Sign(object.Child(i), sign);
}

bool IsAnyShown(std::initializer_list<const char*> paths) {
  return std::ranges::any_of(paths, [](const char* path) {
    const Object* object = Scenes::FindPath(path);
    return object && object->IsActive();
  });
}

const Watcher watcher([] {
  static int still = 0;
  static size_t last = 0;
  static std::set<size_t> known;
  if (folder.empty() || !IsAnyShown({"level"})) return;
  // While one of these is shown the player has no say, and the count of equal signs starts anew.
  if (IsAnyShown({"screenBlocker", "stepBlocker", "barBlocker", "phone"})) {
    still = 0;
    return;
  }
  size_t sign = 1;
  for (const auto& scene : Scenes::Loaded())
    for (const auto& root : scene->roots)
      if (root->Name() != "pointers") Sign(*root, sign);
  // Signs A, A, A, A give 0, 1, 2, 3, so the fourth equal one in a row starts a look. `known`
  // keeps a scene that comes back from being looked at twice.
  still = std::exchange(last, sign) == sign ? still + 1 : 0;
  if (still == 3 && known.insert(sign).second) LookAround();
});
const Surrounding where("where to write what nobody sees", [](const Json& path) { folder = path.Text(); });

class Seen : public testing::TestWithParam<std::string> {};

}  // namespace

INSTANTIATE_TEST_SUITE_P(, Seen, testing::ValuesIn(Levels()), [](const auto& level) { return level.param; });

TEST_P(Seen, IsWhatCanBeUsed) {
  Player game("QM_" + GetParam());
  const std::filesystem::path found = game.DataFolder().parent_path() / "seen";
  // Has to exist before the game writes into it, as opening a file for output creates no folder.
  std::filesystem::create_directories(found);
  game.Set("where to write what nobody sees", found.string());
  LevelPlayer player(game);
  player.skips = true;
  player.FollowHints();
  // Without findings there is no file, so the loop does not run and adds no failure.
  std::ifstream lines(found / "found.txt");
  for (std::string line; std::getline(lines, line);) ADD_FAILURE() << line;
}
