#include "tests/Player.h"

#include <fcntl.h>
#include <signal.h>
#include <spawn.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstring>

#include "engine/Log.h"
#include "tests/Errors.h"

extern char** environ;

namespace fs = std::filesystem;
using engine::Json;
using engine::Vector2;

namespace {

std::string Quoted(const std::string& text) { return '"' + text + '"'; }
std::string Describe(const Player::Spot& spot) {
  if (!spot.object.empty()) return Quoted(spot.object);
  return std::to_string(std::lround(spot.at.x)) + ", " + std::to_string(std::lround(spot.at.y));
}

}  // namespace

// Of the source file's name only this part is the same in every build.
std::vector<std::string> Player::FoldersOf(const testing::TestInfo& test) {
  const std::string file = test.file();
  std::vector<std::string> folders;
  for (fs::path folder = fs::path(file.substr(file.rfind("tests/"))).parent_path(); folder != "tests";
       folder = folder.parent_path())
    folders.insert(folders.begin(), folder);
  return folders;
}

Player::Player(std::string scene, Here here) : scene(std::move(scene)), at(here) {
  const auto& test = *testing::UnitTest::GetInstance()->current_test_info();
  std::string name = std::string(test.test_suite_name()) + "." + test.name();
  std::replace(name.begin(), name.end(), '/', '-');
  ownFolder = fs::read_symlink("/proc/self/exe").parent_path() / "played" / name;
  static std::map<std::string, int> playersOf;  // one process may run several tests
  const int players = ++playersOf[name];
  if (players == 1) fs::remove_all(ownFolder);
  dataFolder = ownFolder / (players == 1 ? "data" : "data" + std::to_string(players));
  fs::create_directories(dataFolder);
  // The same for every run of a test.
  const engine::DateTime noon(2026, 6, 1, 12);
  SetClock(noon);
  SetServerClock(noon);
  SetChance(1);
  Set("time zone", "Etc/UTC");
}

Player::~Player() {
  if (!process) return;
  try {
    Quit(at);
  } catch (const testing::AssertionException&) {  // reported already
  }
}

// Steps

void Player::Click(const Spot& spot, Here here) {
  Begin("click on " + Describe(spot), here);
  const Vector2 place = PlaceOf(spot, false);
  Ask("move", {0, place.x, place.y});
  Ask("press", {0, place.x, place.y});
  Frames(1);
  Ask("release", {0, place.x, place.y});
  Frames(1);
}

void Player::Press(const Spot& spot, int finger, Here here) {
  Begin("press on " + Describe(spot), here);
  const Vector2 place = fingers[finger] = PlaceOf(spot, false);
  Ask("press", {finger, place.x, place.y});
  Frames(1);
}

void Player::Move(Vector2 to, int finger, Here here) {
  Begin("move to " + Describe(to), here);
  fingers[finger] = to;
  Ask("move", {finger, to.x, to.y});
  Frames(1);
}

void Player::Release(int finger, Here here) {
  Begin("release", here);
  const Vector2 place = fingers[finger];
  Ask("release", {finger, place.x, place.y});
  Frames(1);
}

void Player::Drag(const Spot& from, const Spot& to, float seconds, Here here) {
  Begin("drag " + Describe(from) + " to " + Describe(to), here);
  const Vector2 start = PlaceOf(from, false), end = PlaceOf(to, true);
  const int steps = std::max(2, static_cast<int>(std::lround(seconds * 60)));
  Ask("press", {0, start.x, start.y});
  Frames(1);
  for (int i = 1; i <= steps; ++i) {
    const Vector2 place = start + (end - start) * (static_cast<float>(i) / static_cast<float>(steps));
    Ask("move", {0, place.x, place.y});
    Frames(1);
  }
  Ask("release", {0, end.x, end.y});
  Frames(1);
}

void Player::Pinch(const Spot& middle, float from, float to, Here here) {
  Begin("pinch on " + Describe(middle), here);
  const Vector2 place = PlaceOf(middle, false);
  constexpr int steps = 15;
  for (int i = 0; i <= steps; ++i) {
    const float half = (from + (to - from) * static_cast<float>(i) / steps) / 2;
    for (const int finger : {0, 1})
      Ask(i == 0 ? "press" : "move", {finger, place.x + (finger == 0 ? -half : half), place.y});
    Frames(1);
  }
  for (const int finger : {0, 1}) Ask("release", {finger, place.x + (finger == 0 ? -to : to) / 2, place.y});
  Frames(1);
}

void Player::TurnWheel(const Spot& spot, float steps, Here here) {
  Begin("turn the wheel on " + Describe(spot), here);
  const Vector2 place = PlaceOf(spot, false);
  Ask("move", {0, place.x, place.y});
  Ask("wheel", {steps});
  Frames(1);
}

void Player::PressBack(Here here) {
  Begin("press the back key", here);
  Ask("back");
  Frames(1);
}

void Player::Type(const std::string& text, Here here) {
  Begin("type " + Quoted(text), here);
  Ask("type", {text});
  Frames(1);
}

void Player::Wait(float seconds, Here here) {
  Begin("wait " + std::to_string(seconds) + " s", here);
  Frames(static_cast<int>(std::lround(seconds * 60)));
}

void Player::WaitUntil(const std::function<bool()>& holds, float atMost, Here here) {
  for (int frame = 0; !holds(); ++frame) {
    Begin("wait until something holds", here);
    if (static_cast<float>(frame) >= atMost * 60) Fail("it never did");
    Frames(1);
  }
}

void Player::WaitFor(const std::string& object, float atMost, Here here) {
  for (int frame = 0;; ++frame) {
    const bool isThere = IsActive(object, here);
    Begin("wait for " + Quoted(object), here);
    if (isThere && Ask("place", {object}).items[2].Text().empty()) return;
    if (static_cast<float>(frame) >= atMost * 60) {
      PlaceOf(object, false);  // says why
      Fail("a click would not reach it");
    }
    Frames(1);
  }
}

// Looks

Vector2 Player::Where(const std::string& object, Here here) {
  Begin("look for " + object, here);
  return PlaceOf(object, true);
}

bool Player::IsActive(const std::string& object, Here here) {
  Begin("look for " + Quoted(object), here);
  return Ask("active", {object}).Flag();
}

std::vector<Vector2> Player::Touchable(Here here) {
  Begin("look what can be touched", here);
  std::vector<Vector2> places;
  for (const Json& place : Ask("touchable").items)
    places.emplace_back(static_cast<float>(place.items[0].Number()), static_cast<float>(place.items[1].Number()));
  return places;
}

std::string Player::Read(const std::string& field, Here here) {
  Begin("read " + Quoted(field), here);
  return Ask("read", {field}).Text();
}

std::string Player::Log() { return std::exchange(log, ""); }

std::string Player::OpenedAddress(Here here) {
  Begin("look which page was opened", here);
  return Ask("opened").Text();
}

void Player::Picture(const std::string& name, Here here) {
  Begin("take a picture", here);
  Ask("picture", {(ownFolder / (name + ".png")).string()});
}

// The game's process

void Player::Set(const std::string& surrounding, Json value, Here here) {
  surroundings[surrounding] = value;
  Begin("set " + Quoted(surrounding), here);
  if (process) Ask("set", {surrounding, value});
}

void Player::Quit(Here here) {
  Begin("leave the game", here);
  if (!process) return;
  constexpr std::string_view quit = "[\"quit\"]\n";
  send(channel, quit.data(), quit.size(), MSG_NOSIGNAL);
  WaitForEnd();
}

void Player::Reopen(Here here) {
  Quit(here);
  Begin("open the game again", here);
  Start();
}

void Player::Kill() {
  if (!process) return;
  kill(process, SIGKILL);
  dies = true;
  WaitForEnd();
}

void Player::KillDuring(float milliseconds, const std::function<void()>& steps) {
  if (!process) Start();
  Ask("die", {milliseconds});
  dies = true;
  try {
    steps();
  } catch (const Killed&) {
  }
  Kill();
  dies = false;
}

void Player::Begin(const std::string& what, const Here& here) {
  doing = what;
  at = here;
}

void Player::Fail(const std::string& why) {
  const std::string text = doing + ": " + why;
  ADD_FAILURE_AT(at.file_name(), static_cast<int>(at.line())) << text;
  // Ends the test; the steps that follow could only fail as well.
  throw testing::AssertionException(testing::TestPartResult(testing::TestPartResult::kFatalFailure, at.file_name(),
                                                            static_cast<int>(at.line()), text.c_str()));
}

void Player::Start() {
  int ends[2];
  if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0) Fail(std::strerror(errno));
  fcntl(ends[1], F_SETFD, 0);
  const std::string program = fs::read_symlink("/proc/self/exe");
  std::vector<std::string> arguments{program, "--player=" + std::to_string(ends[1]), "--data=" + dataFolder.string(),
                                     "--shared=" + (ownFolder / "shared.sqlite").string()};
  if (!link.empty()) arguments.push_back("--link=" + link);
  for (const auto& [name, value] : options) arguments.push_back("--" + name + "=" + value);
  if (!scene.empty()) arguments.push_back(scene);
  std::vector<char*> pointers;
  for (std::string& argument : arguments) pointers.push_back(argument.data());
  pointers.push_back(nullptr);
  const int error = posix_spawn(&process, program.c_str(), nullptr, nullptr, pointers.data(), environ);
  close(ends[1]);
  channel = ends[0];
  if (error != 0) Fail(std::strerror(error));
  ended = dies = false;
  received.clear();
  const auto wanted = surroundings;  // each reply tells the clocks of the game
  for (const auto& folder : FoldersOf(*testing::UnitTest::GetInstance()->current_test_info())) Ask("folder", {folder});
  for (const auto& [name, value] : wanted) Ask("set", {name, value});
  constexpr std::string_view start = "[\"start\"]\n";
  send(channel, start.data(), start.size(), MSG_NOSIGNAL);
  Frames(2);  // the scene is read in the first one and runs from its end
}

void Player::WaitForEnd() {
  int status = 0;
  waitpid(std::exchange(process, 0), &status, 0);
  close(std::exchange(channel, -1));
  fingers.clear();
  if (std::exchange(dies, false)) return;
  if (WIFSIGNALED(status)) Fail(std::string("the game was ended: ") + strsignal(WTERMSIG(status)));
  if (WEXITSTATUS(status) != 0) Fail("the game ended with exit code " + std::to_string(WEXITSTATUS(status)));
}

Json Player::Ask(const char* what, std::vector<Json> values) {
  if (ended) Fail("the game has ended");
  if (!process) Start();
  Json request = Json::MakeList();
  request.items = std::move(values);
  request.items.insert(request.items.begin(), what);
  const std::string text = request.Write() + '\n';
  send(channel, text.data(), text.size(), MSG_NOSIGNAL);
  size_t end;
  while ((end = received.find('\n')) == received.npos) {
    char bytes[4096];
    const ssize_t count = recv(channel, bytes, sizeof bytes, 0);
    if (count <= 0) {
      const bool wasKilled = dies;
      WaitForEnd();
      if (wasKilled) throw Killed();
      Fail("the game has ended");
    }
    received.append(bytes, static_cast<size_t>(count));
  }
  const Json reply = Json::Parse(received.substr(0, end));
  received.erase(0, end + 1);

  for (const Json& line : reply["log"].items) {
    const std::string& said = line.items[1].Text();
    log += said + '\n';
    if (line.items[0].Whole() == static_cast<int>(engine::Log::Level::Error))
      NoteError(said + "\n  in the game at " + at.file_name() + ':' + std::to_string(at.line()) + ", " + doing);
  }
  for (const char* clock : {"clock", "server clock"}) surroundings[clock] = reply[clock];
  if (reply["ended"].Flag()) {
    WaitForEnd();
    ended = true;
  }
  if (const std::string& error = reply["error"].Text(); !error.empty()) Fail(error);
  return reply["answer"];
}

Vector2 Player::PlaceOf(const Spot& spot, bool mayBeCovered) {
  if (spot.object.empty()) return spot.at;
  const Json answer = Ask("place", {spot.object});
  const Vector2 place{static_cast<float>(answer.items[0].Number()), static_cast<float>(answer.items[1].Number())};
  const std::string& reason = answer.items[2].Text();
  if (!reason.empty() && (!mayBeCovered || place.x < 0)) Fail(reason);
  return place;
}
