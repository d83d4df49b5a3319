/*
 * Sets up the program from its arguments, opens the first scene and keeps frames running until
 * something quits or the scene fails. With a window, each round hands waiting SDL events to Hear,
 * runs a frame, sleeps out the frame's time and lets Rest wait longer while the picture stands
 * still. With a step given to Steer, neither window nor sound is opened and that step drives the
 * game instead, so Steer and SetBeforeScene belong before Run. Signal handlers touch nothing but a
 * flag, which both loops look at each round.
 */
#include "engine/App.h"

#include <SDL2/SDL.h>
#include <pwd.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <string_view>
#include <thread>

#include "engine/Camera.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Life.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Schedule.h"
#include "engine/Sound.h"
#include "engine/TextField.h"
#include "engine/Time.h"

namespace engine::App {

namespace {

std::function<bool()> steer;
BeforeScene beforeScene = nullptr;
// A signal can interrupt anything, so its handler may do little more than write a variable of this
// type.
volatile std::sig_atomic_t signalled = 0;

// False also when the scene's file can't be read; the kept objects are then made first.
bool StartsAlone(const std::string& scene) {
  const auto text = Resources::Read("scenes/" + scene + ".json");
  return text && Json::Parse(*text)["alone"].Flag();
}

SceneLoad OpenFirstScene(const std::string& scene) {
  // Without a name, scene 0 makes the kept objects itself, and the prepare function isn't called.
  if (scene.empty()) return Scenes::Load(0);
  if (Resources::Exists("scenes/kept-objects.json") && !StartsAlone(scene)) {
    Scenes::Load("kept-objects");
    for (int i = 0; i < 3; ++i) Loop::Frame(0.02);  // made, first frame, and the end of that frame
  }
  if (beforeScene) beforeScene(scene);
  return Scenes::Load(scene);
}

// C and V count only together with Ctrl. Without it they give no key here and reach the field as
// text, through SDL_TEXTINPUT.
std::optional<Key> KeyOf(const SDL_Keysym& pressed) {
  const bool isControl = pressed.mod & KMOD_CTRL;
  switch (pressed.sym) {
    case SDLK_BACKSPACE:
      return Key::Backspace;
    case SDLK_DELETE:
      return Key::Delete;
    case SDLK_LEFT:
      return Key::Left;
    case SDLK_RIGHT:
      return Key::Right;
    case SDLK_HOME:
      return Key::Home;
    case SDLK_END:
      return Key::End;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      return Key::Return;
    case SDLK_c:
      return isControl ? std::optional(Key::Copy) : std::nullopt;
    case SDLK_v:
      return isControl ? std::optional(Key::Paste) : std::nullopt;
    default:
      return std::nullopt;
  }
}

void Hear(const SDL_Event& event) {
  const auto place = [](int x, int y) { return Renderer::ToScreen({static_cast<float>(x), static_cast<float>(y)}); };
  switch (event.type) {
    case SDL_QUIT:
      Loop::Quit();
      break;
    case SDL_MOUSEBUTTONDOWN:
      if (event.button.button == SDL_BUTTON_LEFT) Pointer::Press(0, place(event.button.x, event.button.y));
      break;
    case SDL_MOUSEMOTION:
      Pointer::Move(0, place(event.motion.x, event.motion.y));
      break;
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_LEFT) Pointer::Release(0, place(event.button.x, event.button.y));
      break;
    case SDL_MOUSEWHEEL:
      Pointer::SetHasMouse(true);
      Pointer::TurnWheel(event.wheel.preciseY);
      break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
      Pointer::SetHasMouse(false);
      int width = 0, height = 0;
      // SDL gives a finger's place as parts of the window, 0 to 1: in a window 800 wide, 0.25 is
      // 200.
      SDL_GetWindowSize(SDL_GetWindowFromID(event.tfinger.windowID), &width, &height);
      const Vector2 at = Renderer::ToScreen(
          {event.tfinger.x * static_cast<float>(width), event.tfinger.y * static_cast<float>(height)});
      // SDL's finger ids are 64 bits wide; the last digit keeps them small, so 23 becomes 3. The
      // mouse is finger 0.
      const int finger = static_cast<int>(event.tfinger.fingerId % 10);
      if (event.type == SDL_FINGERDOWN) Pointer::Press(finger, at);
      if (event.type == SDL_FINGERMOTION) Pointer::Move(finger, at);
      if (event.type == SDL_FINGERUP) Pointer::Release(finger, at);
      break;
    }
    case SDL_KEYDOWN:
      // Holding the key down goes back only once. PressKey below does get the repeats, so a held
      // Backspace goes on deleting.
      if (!event.key.repeat && (event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK))
        Pointer::PressBack();
      if (const std::optional<Key> key = KeyOf(event.key.keysym)) Pointer::PressKey(*key);
      break;
    case SDL_TEXTINPUT:
      Pointer::Type(event.text.text);
      break;
    // SDL has lost what was drawn into textures, so a still picture can't be kept either.
    case SDL_RENDER_TARGETS_RESET:
      Renderer::DrawAgain();
      break;
    case SDL_WINDOWEVENT:
      Renderer::DrawAgain();
      switch (event.window.event) {
        case SDL_WINDOWEVENT_FOCUS_GAINED:
          Life::Tell([](Component& c) { c.OnFocus(true); });
          break;
        case SDL_WINDOWEVENT_FOCUS_LOST:
          Life::Tell([](Component& c) { c.OnFocus(false); });
          break;
        case SDL_WINDOWEVENT_MINIMIZED:
          Life::Tell([](Component& c) { c.OnPaused(true); });
          break;
        case SDL_WINDOWEVENT_RESTORED:
          Life::Tell([](Component& c) { c.OnPaused(false); });
          break;
      }
      break;
  }
}

// While nothing moves in the picture, there is no hurry until somebody touches something or a call is due. True when
// somebody has.
bool Rest() {
  constexpr int fewFrames = 3;      // in which what begins must have moved something
  constexpr double longest = 0.05;  // what the game only looks out for is found that late
  static int restless = 0;
  // Counts down once a call: after it is set to 3, two calls return at once and the third may wait
  // again, if the picture has been still long enough.
  if (--restless > 0 || Renderer::StillFrames() < fewFrames || Loop::IsQuitting()) return false;
  const double due = Schedule::SecondsToNext();
  // The sleep in RunInWindow has already used up one frame's time. At 60 frames a second and with
  // nothing due soon, 0.05 less 0.0167 leaves a wait of 33 ms. Below zero there is no wait at all.
  const double seconds = std::min(due, longest) - 1.0 / Time::FrameRate();
  // Given no place for the event, SDL leaves it in the queue, where the next round finds it for
  // Hear.
  const bool isTouched = seconds > 0 && SDL_WaitEventTimeout(nullptr, static_cast<int>(seconds * 1000));
  // A call that is due soon may set something moving, so the next frames come at full rate, as
  // after a touch.
  if (isTouched || due <= longest) restless = fewFrames;
  return isTouched;
}

// The window takes text while the player types in a field, and the input method opens its own window beside that.
void FollowTyping() {
  const Ref<TextField> field = TextField::Current();
  // SDL is told only when its state differs from the field's, not in every frame.
  if (bool(field) != (SDL_IsTextInputActive() == SDL_TRUE)) field ? SDL_StartTextInput() : SDL_StopTextInput();
  const Camera* const camera = field ? Camera::Of(field->Owner()) : nullptr;
  if (!camera) return;
  const std::vector<Vector3> corners = field->Owner().Corners();  // from the lower left, clockwise
  // Corners 1 and 3 are the upper left and the lower right, which in the window, where y grows
  // downward, give a width and a height above zero.
  const Vector2 from = Renderer::ToWindow(camera->WorldToScreen(corners[1]));
  const Vector2 size = Renderer::ToWindow(camera->WorldToScreen(corners[3])) - from;
  const SDL_Rect area{RoundToInt(from.x), RoundToInt(from.y), RoundToInt(size.x), RoundToInt(size.y)};
  static SDL_Rect told{};
  if (SDL_RectEquals(&area, &told)) return;
  told = area;
  SDL_SetTextInputRect(&area);
}

// The scene's load is looked at in every round, so a failure that shows only after some frames
// ends the loop too.
void RunInWindow(const SceneLoad& first) {
  using Clock = std::chrono::steady_clock;
  auto last = Clock::now();
  const auto frame = [&last] {
    const auto now = Clock::now();
    Loop::Frame(std::chrono::duration<double>(now - last).count());
    FollowTyping();
    // This is when the frame began, not when it ended, so the sleep makes up only the rest: at 60
    // frames a second, a frame that took 5 ms is followed by about 11 ms of sleep, and one that
    // took 20 ms by none.
    last = now;
  };
  while (!Loop::IsQuitting() && !first.HasFailed()) {
    for (SDL_Event event; SDL_PollEvent(&event);) Hear(event);
    if (signalled) Loop::Quit();
    frame();
    std::this_thread::sleep_until(last + std::chrono::microseconds(1000000 / Time::FrameRate()));
    if (Rest()) frame();  // the time that has passed is not that of what begins now
  }
}

}  // namespace

// Relative folders count as none, as the standard for these places wants it.
std::string OwnFolder() {
  const auto folder = [](const char* text) { return std::string(text && *text == '/' ? text : ""); };
  std::string data = folder(std::getenv("XDG_DATA_HOME"));
  if (data.empty()) {
    std::string home = folder(std::getenv("HOME"));
    // The user database is asked only when HOME is of no use. It may know no such user, and then
    // the answer stays empty.
    if (const passwd* user = home.empty() ? getpwuid(getuid()) : nullptr) home = folder(user->pw_dir);
    if (home.empty()) return "";
    data = home + "/.local/share";
  }
  return data + "/canvora-vanished";
}

Options Read(int argc, char** argv) {
  Options options;
  for (int i = 1; i < argc; ++i) {
    const std::string argument = argv[i];
    // Both known prefixes are 7 characters long. Any other option is split at its first "=":
    // "--a=b=c" puts "b=c" under "a". An option without "=", or a second scene, ends in the usage
    // error.
    if (argument.starts_with("--data="))
      options.dataFolder = argument.substr(7);
    else if (argument.starts_with("--link="))
      options.link = argument.substr(7);
    else if (const size_t end = argument.find('='); argument.starts_with("--") && end != argument.npos)
      options.others[argument.substr(2, end - 2)] = argument.substr(end + 1);
    else if (!argument.starts_with("-") && options.scene.empty())
      options.scene = argument;
    else
      throw std::runtime_error("usage: game [--data=FOLDER] [--link=ADDRESS] [SCENE]");
  }
  if (options.dataFolder.empty()) options.dataFolder = OwnFolder();
  if (options.dataFolder.empty())
    throw std::runtime_error("You have no home folder: name one for the game with --data=FOLDER.");
  return options;
}

int Run(const Options& options) {
  // A handler that does nothing, in place of the default that ends the program: a write to a
  // closed pipe then merely fails.
  std::signal(SIGPIPE, [](int) {});  // of a console that has gone
  Files::SetFolder(options.dataFolder);
  // Comes after the folder is set and before the log is opened in it, so a start that gets no hold
  // doesn't touch the log.
  if (!Files::Hold()) return 1;
  Log::Open(Files::Folder() + "/log.txt");
  for (int signal : {SIGINT, SIGTERM, SIGHUP}) std::signal(signal, [](int) { signalled = 1; });
  if (!steer) {
    Log::Quiet();
    // Otherwise SDL would report each touch a second time, as a mouse, and Hear would press twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    // The input method shows unfinished text itself, since Hear takes only finished text.
    SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");
    Renderer::OpenWindow("Canvora Vanished");
    // Without a display the library would draw where nobody sees it.
    if (!SDL_GetHint(SDL_HINT_VIDEODRIVER) && SDL_GetCurrentVideoDriver() == std::string_view("offscreen"))
      throw std::runtime_error("There is no display to open a window on.");
    Sounds::Open();
  }
  const SceneLoad first = OpenFirstScene(options.scene);
  if (steer) {
    while (!Loop::IsQuitting() && !signalled && steer()) {
    }
  } else {
    RunInWindow(first);
  }
  // The loop is closed first, while sound and renderer are still there for whatever it ends.
  Loop::Close();
  Sounds::Close();
  Renderer::Close();
  return first.HasFailed() ? 1 : 0;
}

void Steer(std::function<bool()> step) { steer = std::move(step); }
void SetBeforeScene(BeforeScene prepare) { beforeScene = prepare; }

}  // namespace engine::App
