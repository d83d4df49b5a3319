/*
 * Drives the game in a child process for one test. Steps such as Click() note what they do in
 * Begin() and go through Do(); looks go through Look(). Both start the process when needed and
 * meet in Send(), which writes one JSON line, waits for one back and turns an error in it into a
 * failure of the test. Answers hold until the next step, and questions asked since the last one
 * travel with it. The surroundings are kept here, so a reopened game gets them again.
 */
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
#include "engine/Numbers.h"
#include "tests/Errors.h"

extern char** environ;

namespace fs = std::filesystem;
using engine::Json;
using engine::Vector2;

namespace {

std::string Quoted(const std::string& text) { return '"' + text + '"'; }
std::string Describe(const Player::Spot& spot) {
  if (!spot.object.empty()) return Quoted(spot.object);
  return engine::ToText(std::lround(spot.at.x)) + ", " + engine::ToText(std::lround(spot.at.y));
}

// As the game reads them: "door", [640, 360]
Json ToJson(const Player::Spot& spot) {
  if (!spot.object.empty()) return spot.object;
  Json place = Json::MakeList();
  place.items = {spot.at.x, spot.at.y};
  return place;
}
Vector2 ToVector(const Json& place) {
  return {static_cast<float>(place.items[0].Number()), static_cast<float>(place.items[1].Number())};
}

// Rounds to the nearest frame: 0.25 s are 15 frames, 0.33 s are 20, and less than half a frame is
// none.
int FramesIn(float seconds) { return static_cast<int>(std::lround(seconds * 60)); }

}  // namespace

// Of the source file's name only this part is the same in every build.
std::vector<std::string> Player::FoldersOf(const testing::TestInfo& test) {
  // Cuts the name at its last "tests/" and climbs from there: "/src/tests/level/bag/Bag.cpp" gives
  // "tests/level", then "tests/level/bag". A file directly in "tests" gives an empty list; a name
  // without "tests/" makes substr() throw.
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
  // Names of parameterized tests contain slashes, which would make folders within folders:
  // "All/Level.Opens/0" becomes "All-Level.Opens-0".
  std::replace(name.begin(), name.end(), '/', '-');
  ownFolder = fs::read_symlink("/proc/self/exe").parent_path() / "played" / name;
  static std::map<std::string, int> playersOf;  // one process may run several tests
  // The first Player of a test clears what an earlier run left. A second one must not, since the
  // first may still be playing: it gets "data2" beside "data", while both share the folder's
  // "shared.sqlite".
  const int players = ++playersOf[name];
  if (players == 1) fs::remove_all(ownFolder);
  dataFolder = ownFolder / (players == 1 ? "data" : "data" + engine::ToText(players));
  fs::create_directories(dataFolder);
  // The same for every run of a test.
  const engine::DateTime noon(2026, 6, 1, 12);
  // There is no process yet, so these calls only note the values, and Start() sends them.
  SetClock(noon);
  SetServerClock(noon);
  SetChance(1);
  Set("time zone", "Etc/UTC");
}

// A bad exit is reported at the last step's place. The exceptions must stay in here, because one
// that leaves a destructor ends the whole test program.
Player::~Player() {
  if (!process) return;
  try {
    Quit(at);
  } catch (const testing::AssertionException&) {  // reported already
  } catch (const Killed&) {
  }
}

// Steps

void Player::Click(const Spot& spot, Here here) {
  Begin("click on " + Describe(spot), here);
  Do({{"click", ToJson(spot)}});
}

void Player::Press(const Spot& spot, int finger, Here here) {
  Begin("press on " + Describe(spot), here);
  Do({{"press", ToJson(spot), finger}});
}

void Player::Move(Vector2 to, int finger, Here here) {
  Begin("move to " + Describe(to), here);
  Do({{"move", ToJson(to), finger}});
}

void Player::Release(int finger, Here here) {
  Begin("release", here);
  Do({{"release", finger}});
}

void Player::Drag(const Spot& from, const Spot& to, float seconds, Here here) {
  Begin("drag " + Describe(from) + " to " + Describe(to), here);
  // Even a drag of 0 seconds makes two moves, one halfway and one onto the target.
  Do({{"drag", ToJson(from), ToJson(to), std::max(2, FramesIn(seconds))}});
}

void Player::Pinch(const Spot& middle, float from, float to, Here here) {
  Begin("pinch on " + Describe(middle), here);
  Do({{"pinch", ToJson(middle), from, to}});
}

void Player::TurnWheel(const Spot& spot, float steps, Here here) {
  Begin("turn the wheel on " + Describe(spot), here);
  Do({{"wheel", ToJson(spot), steps}});
}

void Player::PressBack(Here here) {
  Begin("press the back key", here);
  Do({{"back"}});
}

void Player::Type(const std::string& text, Here here) {
  Begin("type " + Quoted(text), here);
  Do({{"type", text}});
}

void Player::PressKey(engine::Key key, Here here) {
  Begin("press a key", here);
  Do({{"key", static_cast<int>(key)}});
}

void Player::Play(const std::string& board, const std::vector<std::vector<Spot>>& moves, Here here) {
  Begin("play on " + Quoted(board), here);
  Json all = Json::MakeList();
  for (const std::vector<Spot>& move : moves)
    std::ranges::transform(move, std::back_inserter(all.items.emplace_back(Json::MakeList()).items), ToJson);
  Do({{"play", board, all}});
}

void Player::Wait(float seconds, Here here) {
  Begin("wait " + engine::ToText(seconds) + " s", here);
  // A wait that is put off is made up by the next step's Begin(). This call's own Begin() has
  // already made up the one before, so at most one is open.
  if (putsOffWaits)
    putOff = seconds;
  else
    Do({{"frames", FramesIn(seconds)}});
}
// Only a wait with no step after it is dropped: of click, wait 1, click, wait 2, the second click
// still runs the 60 frames before it, and the 2 seconds are forgotten.
void Player::WithoutLastWait(const std::function<void()>& steps) {
  putsOffWaits = true;
  steps();
  putsOffWaits = false;
  putOff = 0;
}

void Player::WaitUntil(const std::function<bool()>& holds, float atMost, Here here) {
  // The condition is looked at before the time, so it gets one more look after the last frame.
  // Frames that the condition's own steps take are not counted.
  for (int left = FramesIn(atMost);;) {
    // Emptied so that afterwards it holds just what this condition has asked. Those questions go
    // along with the step below and tell the game what to watch.
    asked.clear();
    const int before = stepsDone;
    if (holds()) return;
    Begin("wait until something holds", here);
    if (left <= 0) Fail("it never did");
    // A condition that takes steps itself, or asks the game nothing, is looked at after each frame.
    const bool onlyLooks = stepsDone == before && !asked.empty();
    // The game answers with the frames it ran. Of 20 s, or 1200 frames, a change after 70 leaves
    // 1130, and the condition is asked again.
    left -= Do({{"until change", onlyLooks ? left : 1}}).Whole();
  }
}

void Player::WaitFor(const std::string& object, float atMost, Here here) {
  Begin("wait for " + Quoted(object), here);
  Do({{"until reached", object, FramesIn(atMost)}});
}

// Looks

Vector2 Player::Where(const std::string& object, Here here) {
  Begin("look for " + object, here);
  return ToVector(Look("where " + object));
}

bool Player::IsActive(const std::string& object, Here here) {
  Begin("look for " + Quoted(object), here);
  return Look("active " + object).Flag();
}

std::vector<Vector2> Player::Touchable(Here here) {
  Begin("look what can be touched", here);
  std::vector<Vector2> places;
  for (const Json& place : Look("touchable").items) places.push_back(ToVector(place));
  return places;
}

std::string Player::Read(const std::string& field, Here here) {
  Begin("read " + Quoted(field), here);
  return Look("read " + field).Text();
}

// Asks the game nothing: these are the lines that came with replies so far.
std::string Player::Log() { return std::exchange(log, ""); }

std::string Player::OpenedAddress(Here here) {
  Begin("look which page was opened", here);
  return Look("opened").Text();
}

std::string Player::Copied(Here here) {
  Begin("look what was copied", here);
  return Look("copied").Text();
}

void Player::Picture(const std::string& name, Here here) {
  Begin("take a picture", here);
  Do({{"picture", (ownFolder / (name + ".png")).string()}});
}

// The game's process

void Player::Set(const std::string& surrounding, Json value, Here here) {
  // Noted even while no game runs, so that Start() can pass it on.
  surroundings[surrounding] = value;
  Begin("set " + Quoted(surrounding), here);
  if (process) Do({{"set", surrounding, value}});
}

void Player::Quit(Here here) {
  Begin("leave the game", here);
  if (!process) return;
  constexpr std::string_view quit = "\"quit\"\n";
  // No reply comes to this; the end of the process is the answer.
  send(channel, quit.data(), quit.size(), MSG_NOSIGNAL);
  // True when the game reached the change set by KillDuring() while it was leaving. The exception
  // carries that up to there.
  if (WaitForEnd()) throw Killed();
}

void Player::Reopen(Here here) {
  // Must be sent before the game is left, as it tells that very process how to end.
  if (process) Do({{"open again"}});
  Quit(here);
  Begin("open the game again", here);
  Start();
}

void Player::Kill() {
  if (!process) return;
  kill(process, SIGKILL);
  // Marks the signal as wanted; otherwise WaitForEnd() would report it as a failure.
  dies = true;
  WaitForEnd();
}

// If the steps change files three times, 1 to 3 return true and 4 returns false, which ends a loop
// over the changes. A game that does not run yet is started before the count is set, so what it
// changes while starting does not count.
bool Player::KillDuring(int change, const std::function<void()>& steps, Here here) {
  Begin("kill it at its change " + engine::ToText(change) + " of a file", here);
  Do({{"die", change}});
  dies = true;
  try {
    steps();
  } catch (const Killed&) {
    return true;
  }
  // The steps are through and the game lives, so the expected death is called off on both sides.
  // Otherwise a later step would be killed.
  dies = false;
  if (process) Do({{"die", 0}});
  return false;
}

void Player::Begin(const std::string& what, const Here& here) {
  // Runs before the description changes, so a failure during the wait is reported under the step
  // that asked for it.
  if (const float seconds = std::exchange(putOff, 0.0f); seconds > 0) Do({{"frames", FramesIn(seconds)}});
  doing = what;
  at = here;
}

void Player::Fail(const std::string& why) {
  std::string text = doing + ": " + why;
  // Taking the picture is itself a request that may fail and come back here. `fails` stops that
  // second round from asking for another picture. A game that is about to be killed is not asked
  // either.
  if (process && !dies && !std::exchange(fails, true)) {
    const std::string picture = (ownFolder / "failed.png").string();
    Do({{"picture", picture}});
    text += "\n  as " + picture + " shows";
    fails = false;
  }
  // Reported at the line of the test that made the step, not at this one.
  ADD_FAILURE_AT(at.file_name(), static_cast<int>(at.line())) << text;
  // Ends the test; the steps that follow could only fail as well.
  throw testing::AssertionException(testing::TestPartResult(testing::TestPartResult::kFatalFailure, at.file_name(),
                                                            static_cast<int>(at.line()), text.c_str()));
}

void Player::Start() {
  int ends[2];
  if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0) Fail(std::strerror(errno));
  // Only the game's end may pass into the new process, under the same number. If the game
  // inherited the test's end as well, it would not see the line close when the test goes away.
  fcntl(ends[1], F_SETFD, 0);
  const std::string program = fs::read_symlink("/proc/self/exe");
  std::vector<std::string> arguments{program, "--player=" + engine::ToText(ends[1]), "--data=" + dataFolder.string(),
                                     "--shared=" + (ownFolder / "shared.sqlite").string()};
  if (!link.empty()) arguments.push_back("--link=" + link);
  for (const auto& [name, value] : options) arguments.push_back("--" + name + "=" + value);
  if (!scene.empty()) arguments.push_back(scene);
  std::vector<char*> pointers;
  // These point into the strings of `arguments`, which must not change before the process is
  // started.
  for (std::string& argument : arguments) pointers.push_back(argument.data());
  pointers.push_back(nullptr);
  const int error = posix_spawn(&process, program.c_str(), nullptr, nullptr, pointers.data(), environ);
  // As long as this copy stayed open, recv() would wait forever for a game that has died.
  close(ends[1]);
  channel = ends[0];
  if (error != 0) Fail(std::strerror(error));
  // Has to come before the first Do(), since Send() refuses to talk to a game that has ended.
  ended = dies = false;
  received.clear();
  const auto wanted = surroundings;  // each reply tells the clocks of the game
  Steps around;
  for (const auto& folder : FoldersOf(*testing::UnitTest::GetInstance()->current_test_info()))
    around.push_back({"folder", folder});
  for (const auto& [name, value] : wanted) around.push_back({"set", name, value});
  // Folders and surroundings must arrive before "start", so that the game finds them from its
  // first frame on. Do() does not call Start() again here, because `process` is set by now.
  Do(around);
  constexpr std::string_view start = "\"start\"\n";
  send(channel, start.data(), start.size(), MSG_NOSIGNAL);
  Do({{"frames", 2}});  // the scene is read in the first one and runs from its end
}

bool Player::WaitForEnd() {
  int status = 0;
  // The process and the channel are forgotten first, so that Fail() below does not ask a dead game
  // for a picture.
  waitpid(std::exchange(process, 0), &status, 0);
  close(std::exchange(channel, -1));
  known.clear();
  // SIGKILL alone is not enough: without `dies` it came from elsewhere, and the test fails.
  if (std::exchange(dies, false) && WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL) return true;
  if (WIFSIGNALED(status)) Fail(std::string("the game was ended: ") + strsignal(WTERMSIG(status)));
  if (WEXITSTATUS(status) != 0) Fail("the game ended with exit code " + engine::ToText(WEXITSTATUS(status)));
  return false;
}

Json Player::Do(const Steps& steps) {
  // A game that left by itself is not started again by the next step: Send() fails instead, until
  // Reopen() is called.
  if (!process && !ended) Start();
  ++stepsDone;
  known.clear();
  // The answers of before no longer hold, but the questions are asked again with the step. A test
  // that reads one field after each click so needs one request a round instead of two.
  return Send(steps, std::exchange(asked, {}))["answer"];
}

Json Player::Look(const std::string& question) {
  if (!process && !ended) Start();
  // Noted even when the answer is known, or it would be missing from the next step's questions.
  asked.insert(question);
  const auto found = known.find(question);
  // A question that had no answer after the last step is not in `known`. Sent without steps, it
  // brings back the reason as an error, and the test fails with that.
  if (found == known.end()) Send({}, {question});
  return known.at(question);
}

Json Player::Send(const Steps& steps, const std::set<std::string>& questions) {
  if (ended) Fail("the game has ended");
  Json request = Json::MakeList();
  request.items = {Json::MakeList(), Json::MakeList()};
  for (const auto& step : steps) request.items[0].items.emplace_back(Json::MakeList()).items = step;
  request.items[1].items.assign(questions.begin(), questions.end());
  const std::string text = request.Write() + '\n';
  send(channel, text.data(), text.size(), MSG_NOSIGNAL);
  size_t end;
  while ((end = received.find('\n')) == received.npos) {
    char bytes[4096];
    const ssize_t count = recv(channel, bytes, sizeof bytes, 0);
    if (count <= 0) {
      // The line closed without a reply. WaitForEnd() reports a signal or a bad exit code itself,
      // so the failure below is left for a game that ended with code 0.
      if (WaitForEnd()) throw Killed();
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
      NoteError(said + "\n  in the game at " + at.file_name() + ':' + engine::ToText(at.line()) + ", " + doing);
  }
  // The clocks run on in the game, so the latest time is kept and a reopened game goes on from
  // there.
  for (const char* clock : {"clock", "server clock"}) surroundings[clock] = reply[clock];
  // Answers have no names and are matched by their order, which is that of the set. The list is
  // empty when a step failed or the game is quitting.
  auto answer = reply["answers"].items.begin();
  if (answer != reply["answers"].items.end())
    for (const std::string& question : questions)
      if (const Json& some = *answer++; !some.IsNone()) known[question] = some;
  if (reply["ended"].Flag()) {
    WaitForEnd();
    ended = true;
  }
  // Comes last because Fail() throws: log, clocks and the end of the game are taken in before.
  if (const std::string& error = reply["error"].Text(); !error.empty()) Fail(error);
  return reply;
}
