/*
 * Measures the game from its start to the frames of its scenes, chats, pages, rooms and close-ups.
 * Most benchmarks stay in this process: Begin sets up folder, services and kept objects once,
 * LoadScene brings a scene in, and then frames of the loop or the renderer are timed. Start, Saves
 * and Memory need a fresh program, so Play runs this one again as a child and reads what it wrote
 * into the shared folder. The counter "at most" holds the budget; "measured" holds the result
 * where it is not the time of a pass.
 */
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <spawn.h>
#include <sys/inotify.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <functional>
#include <stdexcept>
#include <string>
#include <thread>

#include "bench/Clock.h"
#include "bench/Level.h"
#include "engine/Button.h"
#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Renderer.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/views/ZoomShotManager.h"
#include "menu/MainMenuLevels.h"
#include "platform/ContentCatalogue.h"
#include "platform/Services.h"
#include "platform/Settings.h"
#include "platform/SharedFile.h"
#include "social/chat/ChatHistory.h"
#include "social/chat/ChatManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

// POSIX leaves this declaration to the program. Play hands it on, so that the child has the same
// environment.
extern char** environ;

// A level from the start of the program to its frames.

namespace {

// Where the saves go
const std::string& Folder() {
  // Made at the first call and removed when the program ends. mkdtemp replaces the six X in the
  // string's own buffer, so the length stays and the name can be used as it is.
  static const struct Made {
    std::string folder = (std::filesystem::temp_directory_path() / "game-bench-XXXXXX").string();
    Made() {
      if (!mkdtemp(folder.data())) throw std::runtime_error("no folder can be made for the level's saves");
      engine::Files::SetFolder(folder);
    }
    ~Made() { std::filesystem::remove_all(folder); }
  } made;
  return made.folder;
}

// The player's state and the services, which every scene finds.
void Begin() {
  // The initialiser of a local static runs once in a process, so each benchmark may call Begin
  // first without setting all this up again.
  static const bool hasBegun = [] {
    platform::SharedFile::SetFolder(Folder());
    platform::Settings::Load();
    platform::Services::Serve();
    // The three frames let the kept objects start before the code below uses
    // DataManager::Instance.
    engine::Scenes::Load("kept-objects");
    for (int i = 0; i < 3; ++i) engine::Loop::Frame(0.02);
    // Somebody who has answered all that home asks.
    ZARN_QOX::GameData& player = ZARN_QOX::DataManager::Instance->gameData;
    player.IsOldUsers = player.IsDifficultSelected = player.StartingWelcomeBonusClaimed = player.ondayOfferPopUp = true;
    player.DailyGiftOffer.completed = true;
    return true;
  }();
  (void)hasBegun;
}

// As large as the picture, like that of most players: the display that SDL invents here is too small for it, and
// stretching the picture would cost more than drawing it.
void OpenWindow() {
  // Before the window is opened, since SDL reads the variable when its video part starts.
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  engine::Renderer::OpenWindow("bench");
  Uint32 id = 1;
  while (!SDL_GetWindowFromID(id)) ++id;  // the only one that is open
  SDL_SetWindowSize(SDL_GetWindowFromID(id), 1280, 720);
}

// Drives the load with frames of no length: the loading goes on, but no time passes in the game. A
// scene that is done at once gets no frame here.
void LoadScene(const std::string& scene = Level::scene) {
  Begin();
  const engine::SceneLoad load = engine::Scenes::Load(scene);
  while (!load.IsDone()) engine::Loop::Frame(0);
}

// As long as they are open a mini-game stands still.
void CloseRules() {
  // One frame first, so that what the scene does at its start is done before the rules are looked
  // for. Scenes without rules are left as they are.
  engine::Loop::Frame(0);
  if (Object* rules = engine::Scenes::FindPath("rules")) rules->Activate(false);
}

void LoadLevel(benchmark::State& state) {
  // Outside the loop, or the first pass would also pay for the services and the kept objects.
  Begin();
  for (auto _ : state) LoadScene();
  state.counters["at most"] = 50;
}
BENCHMARK(LoadLevel)->Name("load a level's scene, ms")->Unit(benchmark::kMillisecond);

// A talk that has gone on for years, from the press on the friend's name to the picture.
constexpr int chatLength = 1000;

// Three benchmarks call this, so the chat's file is deleted before it is filled; otherwise the
// talk could grow with each call. The messages are in the file before Initialize is called, and a
// third of them, 0, 3, 6 and so on, come from the friend.
ZARN_QOX::ChatManager& OpenChat() {
  Begin();
  ZARN_QOX::DataManager::Instance->userData.PlayerID = "A";
  ZARN_QOX::QMUserProfileData::PlayerFriends.Set("B", "B|--|--|Bo|--|--|0");
  ZARN_QOX::ChatManager& chats = *ZARN_QOX::ChatManager::Instance;
  const std::string chat = chats.ChatOf("A", "B");
  engine::Files::Delete(ZARN_QOX::NewContainer::PathOf(chat));
  List<ZARN_QOX::Message> all;
  for (int i = 0; i < chatLength; ++i)
    all.Add(ZARN_QOX::Message(engine::ToText(i), i % 3 ? "A" : "B",
                              "Number " + engine::ToText(i) + ": it was under the cat, where else would a key be?"));
  ZARN_QOX::NewContainer(chat).AddMessages(all);
  chats.Initialize();
  return chats;
}

void LoadChat(benchmark::State& state) {
  OpenChat();
  for (auto _ : state) {
    // Going back to the menu is not timed. Without it, later passes would open the chat from the
    // chat itself.
    state.PauseTiming();
    LoadScene("QM Main Menu");
    state.ResumeTiming();
    LoadScene("ChatSystem");
    // Timed as well, since the chat counts as open only after a frame with it.
    engine::Loop::Frame(0.02);
  }
  state.counters["at most"] = 300;
}
BENCHMARK(LoadChat)->Name("open a chat of 1,000 messages, ms")->Unit(benchmark::kMillisecond);

void DrawChatAnew(benchmark::State& state) {
  ZARN_QOX::ChatManager& chats = OpenChat();
  LoadScene("ChatSystem");
  engine::Loop::Frame(0.02);
  for (auto _ : state) {
    // Raises the event for the same chat, with no message added: what is timed is the answer of
    // its listeners and the frame after it.
    chats.LoadCurrentUserMessages.Raise(chats.ChatOf("A", "B"));
    engine::Loop::Frame(0.02);
  }
  state.counters["at most"] = 50;
}
BENCHMARK(DrawChatAnew)->Name("one more message in it, ms")->Unit(benchmark::kMillisecond);

void RestInChat(benchmark::State& state) {
  OpenChat();
  LoadScene("ChatSystem");
  for (auto _ : state) engine::Loop::Frame(0.02);
  state.counters["at most"] = 0.5;
}
BENCHMARK(RestInChat)->Name("one frame of it, ms")->Unit(benchmark::kMillisecond);

namespace Catalogue = platform::ContentCatalogue;

std::string KeyOfLevel() {
  int number = 0;
  // "QM_901" gives "901" and so 901. A name without an underscore is read from its start, because
  // npos + 1 is 0.
  engine::ReadWhole(Level::scene.substr(Level::scene.find('_') + 1), number);
  return UTF::UtilityClass::GetQMAddressableKeyForLevel(number);
}

void Download(benchmark::State& state) {
  Begin();
  // Emptied first, so that the size does not depend on what an earlier benchmark or run has
  // fetched.
  engine::Files::Delete(Catalogue::cacheFolder);
  for (auto _ : state) {
    const Catalogue::Handle size = Catalogue::Size({KeyOfLevel()});
    while (!size->IsDone()) engine::Loop::Frame(0);
    // Only the size is asked for, not the level. Bytes become MB by 2^20: 3145728 are 3.
    state.counters["measured"] = static_cast<double>(size->bytes) / (1 << 20);
  }
  state.counters["at most"] = 6;
}
BENCHMARK(Download)->Name("load a level from the servers, MB")->Iterations(1);

// The same level as players get it: in the bundle that the program serves to itself.
void LoadBundle(benchmark::State& state) {
  Begin();
  const std::string key = KeyOfLevel();
  // Waits with frames of no length, as LoadScene does. A load that fails ends the benchmark with
  // the handle's error instead of counting as a quick one.
  const auto load = [&] {
    const Catalogue::Handle scene = Catalogue::LoadScene(key, false);
    while (!scene->IsDone()) engine::Loop::Frame(0);
    if (!scene->HasSucceeded()) state.SkipWithError(scene->error.c_str());
  };
  load();  // and fetches it
  for (auto _ : state) load();
  state.counters["at most"] = 50;
}
BENCHMARK(LoadBundle)->Name("load a level out of its bundle, ms")->Unit(benchmark::kMillisecond);

// The first ten seconds: later it stands still until somebody plays.
void Frame(benchmark::State& state) {
  // No picture or window is opened here, so the game's own work is what counts.
  LoadScene();
  CloseRules();
  for (auto _ : state) engine::Loop::Frame(1.0 / 60);
  state.counters["at most"] = 0.2;
}
BENCHMARK(Frame)->Name("one frame without a window, ms")->Unit(benchmark::kMillisecond)->Iterations(600);

void Draw(benchmark::State& state) {
  Begin();
  engine::Renderer::OpenPicture();
  LoadScene();
  CloseRules();
  // Five seconds of the game, untimed, so that what moves at the start of the scene is over.
  for (int i = 0; i < 300; ++i) engine::Loop::Frame(1.0 / 60);
  for (auto _ : state) {
    // Called in each pass, so that the renderer has a whole picture to draw even if nothing has
    // changed. The game loop stands still meanwhile.
    engine::Renderer::DrawAgain();
    engine::Renderer::Frame();
  }
  engine::Renderer::Close();
  state.counters["at most"] = 11;
}
BENCHMARK(Draw)->Name("draw the scene, ms")->Unit(benchmark::kMillisecond);

// The pages between two levels keep the budgets of a level.
struct Page {
  const char* scene;
  bool isPath;  // it opens over home
};
// Home and the path share a scene, so isPath alone tells them apart, here and in the name of a
// saved picture.
constexpr Page home{"NewMainMenu", false}, path{"NewMainMenu", true}, end{"CongratulationPage", false};

// The level and its category are set before the scene is loaded, so that the page finds them from
// its first frame. The path is opened afterwards, because its component comes with the scene;
// LoadPage thus times both steps.
void Open(const Page& page) {
  ZARN_QOX::GameData& player = ZARN_QOX::DataManager::Instance->gameData;
  player.CurrentLevel = 901;
  player.CurrentLevelCategory = ZARN_QOX::QM46;
  LoadScene(page.scene);
  if (page.isPath) engine::Scenes::Find<ZARN_QOX::MainMenuLevels>(true)->OpenQMLevelSelectionPage(0, ZARN_QOX::QM46);
}
void LoadPage(benchmark::State& state, const Page& page) {
  Begin();
  for (auto _ : state) Open(page);
  state.counters["at most"] = 50;
}
// The first "home" is the name of the case, the second the Page that is passed on.
BENCHMARK_CAPTURE(LoadPage, home, home)->Name("load home, ms")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(LoadPage, path, path)->Name("load the path of levels, ms")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(LoadPage, end, end)->Name("load the end of a level, ms")->Unit(benchmark::kMillisecond);

void PageFrame(benchmark::State& state, const Page& page) {
  Begin();
  Open(page);
  // No frames are run before the loop, so the first ones after the loading count in the mean.
  for (auto _ : state) engine::Loop::Frame(1.0 / 60);
  state.counters["at most"] = 0.2;
}
BENCHMARK_CAPTURE(PageFrame, home, home)->Name("one frame of home, ms")->Unit(benchmark::kMillisecond)->Iterations(600);
BENCHMARK_CAPTURE(PageFrame, path, path)
    ->Name("one frame of the path, ms")
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);
BENCHMARK_CAPTURE(PageFrame, end, end)
    ->Name("one frame of a level's end, ms")
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);

// All labels follow every change of a balance.
void RefreshPage(benchmark::State& state, const Page& page) {
  Begin();
  Open(page);
  for (int i = 0; i < 10; ++i) engine::Loop::Frame(1.0 / 60);
  // No frame follows, so this is the cost of telling the labels, without drawing them.
  for (auto _ : state) ZARN_QOX::DataManager::Instance->InvokeUIUpdate();
  state.counters["at most"] = 1;
}
BENCHMARK_CAPTURE(RefreshPage, home, home)->Name("refresh all labels of home, ms")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(RefreshPage, path, path)->Name("refresh all labels of the path, ms")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(RefreshPage, end, end)
    ->Name("refresh all labels of a level's end, ms")
    ->Unit(benchmark::kMillisecond);

void DrawPage(benchmark::State& state, const Page& page) {
  Begin();
  engine::Renderer::OpenPicture();
  Open(page);
  for (int i = 0; i < 300; ++i) engine::Loop::Frame(1.0 / 60);  // until everything has come
  for (auto _ : state) {
    engine::Renderer::DrawAgain();
    engine::Renderer::Frame();
  }
  // Each page gets a file of its own: with "/tmp/a" the path goes to
  // "/tmp/a-NewMainMenu-path.png", while home lacks the "-path".
  if (const char* file = std::getenv("BENCH_PICTURE"))
    engine::Renderer::Save(std::string(file) + "-" + page.scene + (page.isPath ? "-path" : "") + ".png");
  engine::Renderer::Close();
  state.counters["at most"] = 11;
}
BENCHMARK_CAPTURE(DrawPage, home, home)->Name("draw home, ms")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(DrawPage, path, path)->Name("draw the path of levels, ms")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(DrawPage, end, end)->Name("draw the end of a level, ms")->Unit(benchmark::kMillisecond);

// What a second costs while the player looks at home, where a button and the moon's light pulse, or swipes along the
// path. Without a graphics card, but with a window.
void Second(benchmark::State& state, const Page& page) {
  Begin();
  OpenWindow();
  Open(page);
  constexpr int frames = 60;
  // Five seconds without a finger on the page, so that its opening is not counted.
  for (int i = 0; i < 5 * frames; ++i) engine::Loop::Frame(1.0 / frames);
  double worked = 0;
  constexpr engine::Vector2 begin{900, 300};
  for (auto _ : state) {
    const double before = MillisecondsOfThisThread();
    if (page.isPath) engine::Pointer::Press(0, begin);
    for (int i = 0; i < frames; ++i) {
      // The finger goes left by 10 a frame: from 900 in the first to 310 in the last, and it is
      // lifted at 300. Without the press before it there would be no swipe.
      if (page.isPath) engine::Pointer::Move(0, begin - engine::Vector2{10, 0} * static_cast<float>(i));
      engine::Loop::Frame(1.0 / frames);
    }
    if (page.isPath) engine::Pointer::Release(0, begin - engine::Vector2{10, 0} * frames);
    worked = MillisecondsOfThisThread() - before;
  }
  engine::Renderer::Close();
  state.counters["at most"] = 100;
  state.counters["measured"] = worked;
}
BENCHMARK_CAPTURE(Second, home, home)->Name("a second at home, ms")->Iterations(1);
BENCHMARK_CAPTURE(Second, end, end)->Name("a second at a level's end, ms")->Iterations(1);
BENCHMARK_CAPTURE(Second, path, path)->Name("a second of swiping along the path, ms")->Iterations(1);

// The same in the liveliest room of the level.
void SecondInRoom(benchmark::State& state) {
  OpenWindow();
  LoadScene();
  const auto second = [] {
    const double before = MillisecondsOfThisThread();
    for (int i = 0; i < 90; ++i) engine::Loop::Frame(1.0 / 90);
    return MillisecondsOfThisThread() - before;
  };
  second();
  // These lie over the room and would be drawn with it. All three must be in the scene, since the
  // result of FindPath is used unchecked.
  for (const char* above : {"cutscenes", "dialogue", "textPanel"}) engine::Scenes::FindPath(above)->Activate(false);
  double most = 0;
  for (auto _ : state) {
    QM_Common::BaseLevelManager& level = *engine::Scenes::Find<QM_Common::BaseLevelManager>();
    for (int room = 0; room < level.BGs.Count(); ++room) {
      // The room that is open already is not entered a second time.
      if (room != level.CurrentBGIndex) level.ChangeToBG(room);
      for (int i = 0; i < 3; ++i) second();  // until what greets the player has come to rest
      most = std::max(most, second());
    }
  }
  engine::Renderer::Close();
  state.counters["at most"] = 100;
  state.counters["measured"] = most;
}
BENCHMARK(SecondInRoom)->Name("a second in a room, ms")->Iterations(1);

// What a room costs while somebody looks at it, in a window of a machine without a graphics card: when nothing moves,
// when a hint's ring does, and when the window is minimised meanwhile.
enum class Look { Still, Ring, Hidden };
// All three cases go the same way until the room rests; then the ring is shown, the window is
// hidden, or neither. The timed frames are whole frames of the loop, so the renderer itself
// decides how much there is to draw.
void Window(benchmark::State& state, Look look) {
  Begin();
  OpenWindow();
  LoadScene();
  const auto frame = [] { engine::Loop::Frame(1.0 / 60); };
  frame();
  for (const char* above : {"cutscenes", "dialogue", "textPanel"}) engine::Scenes::FindPath(above)->Activate(false);
  for (int i = 0; i < 600; ++i) frame();  // until all has come to rest
  // For Hidden as well: something moves there, too, so that the small budget shows whether it
  // costs anything while nobody can see it.
  if (look != Look::Still) engine::Scenes::FindPath("pointers/ring")->Activate(true);
  // The window is known only by its number, so 1 to 99 are tried; SDL answers null for numbers
  // without a window. Hiding takes the place of minimising.
  for (Uint32 id = 1; look == Look::Hidden && id < 100; ++id)
    if (SDL_Window* const window = SDL_GetWindowFromID(id)) SDL_HideWindow(window);
  for (auto _ : state) frame();
  engine::Renderer::Close();
  // Only a visible ring may cost more: a hidden window has the budget of a room at rest.
  state.counters["at most"] = look == Look::Ring ? 2 : 0.2;
}
BENCHMARK_CAPTURE(Window, still, Look::Still)
    ->Name("a frame of a room in a window, ms")
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);
BENCHMARK_CAPTURE(Window, ring, Look::Ring)
    ->Name("the same with a hint's ring, ms")
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);
BENCHMARK_CAPTURE(Window, hidden, Look::Hidden)
    ->Name("the same in a minimised window, ms")
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);

// The way of a player to a close-up: its room, and the close-up in which it lies.
void GoTo(const QM_Common::ZoomShots& closeUp, const std::function<void()>& wait) {
  QM_Common::BaseLevelManager& level = *engine::Scenes::Find<QM_Common::BaseLevelManager>();
  if (!closeUp.TriggerButton) return;
  const Object& trigger = closeUp.TriggerButton->Owner();
  for (int room = 0; room < level.BGs.Count(); ++room)
    if (trigger.IsBelow(*level.BGs[room]) && room != level.CurrentBGIndex) level.ChangeToBG(room);
  for (QM_Common::ZoomShots& outer : level.ZoomShotManager->ZoomShots) {
    if (!trigger.IsBelow(*outer.ZoomShotObject)) continue;
    GoTo(outer, wait);
    outer.CanClick = true;
    level.ZoomShotManager->OpenNewZoomShot(outer.UniqueID);
  }
  wait();
}

// The longest frame while each close-up opens for the first time, drawn as on a machine without a graphics card.
void OpenCloseUps(benchmark::State& state) {
  engine::Renderer::OpenPicture();
  LoadScene();
  const auto frame = [] { engine::Loop::Frame(1.0 / 60); };
  frame();
  for (const char* above : {"cutscenes", "dialogue", "textPanel"}) engine::Scenes::FindPath(above)->Activate(false);
  double longest = 0;
  for (auto _ : state) {
    QM_Common::ZoomShotManager& manager = *engine::Scenes::Find<QM_Common::ZoomShotManager>();
    for (QM_Common::ZoomShots& closeUp : manager.ZoomShots) {
      // Frames alone take hardly any real time, so the sleep gives other threads the second that a
      // player would leave them. Neither is measured, as the clock is read only in the loop below.
      GoTo(closeUp, [&] {
        for (int i = 0; i < 60; ++i) frame();
        std::this_thread::sleep_for(std::chrono::seconds(1));  // nobody is faster
      });
      closeUp.CanClick = true;
      manager.OpenNewZoomShot(closeUp.UniqueID);
      for (int i = 0; i < 60; ++i) {
        const double begin = MillisecondsOfThisThread();
        frame();
        // Kept over all close-ups and their 60 frames each, so one slow frame is enough to show.
        longest = std::max(longest, MillisecondsOfThisThread() - begin);
      }
      // The next way begins in a room again, with no close-up left open.
      manager.CloseAllZoomShots(false);
    }
  }
  engine::Renderer::Close();
  state.counters["at most"] = 11;
  state.counters["measured"] = longest;
}
// One iteration, since in a second pass nothing would open for the first time.
BENCHMARK(OpenCloseUps)->Name("longest frame of a close-up's first opening, ms")->Iterations(1);

// Plays the level in a process of its own; answers the memory that it used, in MB.
double Play(std::string how = "") {
  std::string program = std::filesystem::read_symlink("/proc/self/exe"), option = Level::playOption, folder = Folder();
  char* arguments[] = {program.data(), option.data(), Level::scene.data(), folder.data(), how.data(), nullptr};
  pid_t process;
  // posix_spawn returns an error number and does not set errno; if it is not 0 there is no child
  // to wait for.
  if (posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) return 0;
  int status;
  waitpid(process, &status, 0);
  double kilobytes = 0;
  // The file holds a number and a unit, of which only the number is read: 204800 becomes 200 MB.
  std::ifstream(folder + "/" + Level::memoryFile) >> kilobytes;
  // The folder is shared by all runs, so a child that failed could leave the file of an earlier
  // one; its status keeps that number from being used.
  return status == 0 ? kilobytes / 1024 : 0;
}

void Start(benchmark::State& state) {
  // Makes the folder before the clock runs.
  Folder();
  for (auto _ : state)
    if (Play() == 0) state.SkipWithError("the game did not run");
  state.counters["at most"] = 500;
}
// Real time, because this process only waits for its child and spends almost no processor time
// itself.
BENCHMARK(Start)->Name("start the program, to its first picture, ms")->Unit(benchmark::kMillisecond)->UseRealTime();

// How often the player's record goes to the disk until the first picture stands.
void Saves(benchmark::State& state) {
  // The watch is set before the game starts, so no save is missed. It does not block: once the
  // queue is empty, read answers -1 and the loop ends.
  const int watch = inotify_init1(IN_NONBLOCK);
  // Counts files that are renamed into the folder, not each write to them.
  inotify_add_watch(watch, Folder().c_str(), IN_MOVED_TO);
  int count = 0;
  for (auto _ : state) {
    if (Play() == 0) state.SkipWithError("the game did not run");
    // The bytes are read as inotify_event below and must be aligned like one.
    alignas(inotify_event) char events[4096];
    for (ssize_t size; (size = read(watch, events, sizeof events)) > 0;)
      for (const char* at = events; at < events + size;) {
        const auto* const event = reinterpret_cast<const inotify_event*>(at);
        // Events without a name have a length of 0. A name is padded with zeros, and the string
        // ends at the first of them.
        count += event->len > 0 && std::string(event->name) == "GameData.json";
        // Records differ in size: a header of 16 bytes and a padded name of 16 put the next one 32
        // bytes further on.
        at += sizeof *event + event->len;
      }
  }
  close(watch);
  state.counters["at most"] = 3;
  state.counters["measured"] = count;
}
BENCHMARK(Saves)->Name("start the program, saves of the player's record")->Iterations(1);

// Serves both cases: with "all" the child tells its peak, with "on" what it still holds at home. A
// failed run is marked as an error, since its 0 would fit into any budget.
void Memory(benchmark::State& state, const char* how, double most) {
  double used = 0;
  for (auto _ : state) used = Play(how);
  if (used == 0) state.SkipWithError("the game did not run");
  state.counters["at most"] = most;
  state.counters["measured"] = used;
}
BENCHMARK_CAPTURE(Memory, level, Level::seeAll, 200)->Name("memory in a level, all rooms seen, MB")->Iterations(1);
BENCHMARK_CAPTURE(Memory, home, Level::playOn, 100)->Name("memory at home, after all levels, MB")->Iterations(1);

}  // namespace
