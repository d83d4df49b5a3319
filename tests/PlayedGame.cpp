/*
 * Runs the game inside the test program's child process and serves requests that come as JSON
 * lines over a socket. Run() serves them until a bare text such as "start" arrives, then hands
 * Serve() to the engine's loop and starts the platform. Serve() passes the steps of a request to
 * Do(), which moves fingers, changes surroundings or runs frames, and replies with answers, new
 * log lines and both clocks. Surroundings and watchers sit in two tables that static objects fill
 * before Run() begins.
 */
#include "tests/PlayedGame.h"

#include <signal.h>
#include <sys/prctl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <stdexcept>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/App.h"
#include "engine/Chance.h"
#include "engine/Clipboard.h"
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/OnePress.h"
#include "engine/Pointer.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "platform/Consent.h"
#include "platform/Device.h"
#include "platform/Outside.h"
#include "platform/Services.h"
#include "platform/Start.h"
#include "tests/FileChanges.h"
#include "tests/Looks.h"

using engine::Json;
using engine::Pointer;
using engine::Vector2;

namespace {

using Values = std::vector<Json>;

// Built on first use, because Surrounding objects in other source files register during static
// initialization, and C++ leaves the order between source files open. A plain global might not
// exist yet when the first of them arrives.
std::map<std::string, void (*)(const Json&)>& Surroundings() {
  static std::map<std::string, void (*)(const Json&)> surroundings;
  return surroundings;
}

std::vector<void (*)()>& Watchers() {
  static std::vector<void (*)()> watchers;
  return watchers;
}

const Surrounding clock("clock", [](const Json& unixTime) {
  engine::DateTime::SetNow(engine::DateTime::FromUnix(unixTime.Long()));
});
const Surrounding serverClock("server clock", [](const Json& unixTime) {
  platform::Services::SetNow(engine::DateTime::FromUnix(unixTime.Long()));
});
const Surrounding online("online", [](const Json& is) { engine::Web::SetReachable(is.Flag()); });
const Surrounding outside("outside", [](const Json& answers) { platform::SetAnswers(answers); });
// Of a player who has not answered: [2, true] is "required, and there is a form".
const Surrounding consent("consent", [](const Json& state) {
  platform::Consent::SetState(static_cast<platform::Consent::State>(state.items[0].Whole()), state.items[1].Flag());
});
const Surrounding copied("copied", [](const Json& text) { engine::Clipboard::Write(text.Text()); });
const Surrounding chance("chance", [](const Json& seed) { engine::Chance::Start(static_cast<unsigned>(seed.Long())); });
const Surrounding mouse("mouse", [](const Json& has) { Pointer::SetHasMouse(has.Flag()); });
const Surrounding zone("time zone", [](const Json& name) { platform::Device::SetTimeZone(name.Text()); });

constexpr double frameTime = 1.0 / 60;

// Stops early once the loop is quitting, so fewer frames than asked may run. Watchers still look
// after the frame in which the game begins to quit.
void Frames(int count) {
  for (int i = 0; i < count && !engine::Loop::IsQuitting(); ++i) {
    engine::Loop::Frame(frameTime);
    for (void (*look)() : Watchers()) look();
  }
}

// Answers how many frames that took, at most so many.
template <class Condition>
int FramesUntil(Condition holds, int atMost) {
  // The condition is tested before each frame, so one that holds already costs 0 frames. After the
  // last frame it is not tested again: a result equal to the limit means that time ran out, even
  // if that very frame made it hold. Quitting gives a smaller number too.
  int count = 0;
  for (; count < atMost && !engine::Loop::IsQuitting() && !holds(); ++count) Frames(1);
  return count;
}

// The picture is closed before the result is looked at, so a failed save does not leave it open.
void SavePicture(const std::string& file) {
  engine::Renderer::OpenPicture();
  engine::Renderer::Frame();
  const bool isSaved = engine::Renderer::Save(file);
  engine::Renderer::Close();
  if (!isSaved) throw std::runtime_error("the picture cannot be written");
}

// Fingers. Each step of them takes a frame.

std::map<int, Vector2> fingers;

// The place is kept for Release(), which is given none and lets go where the finger was last.
void Press(int finger, Vector2 at) {
  Pointer::Press(finger, fingers[finger] = at);
  Frames(1);
}
void Move(int finger, Vector2 to) {
  Pointer::Move(finger, fingers[finger] = to);
  Frames(1);
}
void Release(int finger) {
  Pointer::Release(finger, fingers[finger]);
  Frames(1);
}

// Whoever names a thing has seen it and means it. Only clicks at a place may be a double click.
Vector2 LookAt(const Json& spot) {
  constexpr double enough = 0.4;  // seconds
  static struct {
    std::string name;
    Vector2 at;
    // Starts in the past, so that a first click at time 0 does not wait.
    double time = -enough;
  } last;
  // A spot given by coordinates has an empty name and is not held back below.
  const std::string name = spot.IsText() ? spot.Text() : "";
  Vector2 place = Looks::PlaceOf(spot);
  const auto isMarked = [&place] {
    const Object* top = Pointer::TopmostAt(place);
    return top && top->GetInParents<engine::OnePress>();
  };
  // Two clicks close together in place and time could be taken for one double click. So a named
  // spot waits if it lies within half the least touch of the last one and has another name, or the
  // same name on something marked OnePress. After "a" at 10.0 s, "b" in the same place at 10.1 s
  // runs frames until 10.4 s.
  if (!name.empty() && (place - last.at).Length() < Pointer::leastTouch / 2 && (name != last.name || isMarked())) {
    while (engine::Time::Real() - last.time < enough) Frames(1);
    // Things may have moved during those frames, so the place is looked up again.
    place = Looks::PlaceOf(spot);
  }
  last = {name, place, engine::Time::Real()};
  return place;
}

bool clicksTwice = false;
const Surrounding doubleClicks("double clicks", [](const Json& are) { clicksTwice = are.Flag(); });

// The pointer moves in the same frame as the press. A click takes 2 frames; with "double clicks"
// set it takes 2 + 8 + 2 = 12.
void Click(const Json& spot) {
  const Vector2 place = LookAt(spot);
  Pointer::Move(0, place);
  Press(0, place);
  Release(0);
  if (!clicksTwice) return;
  // The second press reuses the place instead of calling LookAt(), whose wait could pull the two
  // clicks apart.
  Frames(8);
  Press(0, place);
  Release(0);
}

// Both ends are looked up before the press, so a target that moves once the drag begins is not
// followed. With the press and the release this takes steps + 2 frames.
void Drag(const Json& from, const Json& to, int steps) {
  const Vector2 start = LookAt(from), end = Looks::PlaceOf(to, true);
  Press(0, start);
  // Each place is reckoned from the start, not from the place before, so rounding does not add up
  // and the last move ends on the target: with 4 steps at 1/4, 1/2, 3/4 and 1 of the way.
  for (int i = 1; i <= steps; ++i) Move(0, start + (end - start) * (static_cast<float>(i) / static_cast<float>(steps)));
  Release(0);
}

// The distances are between the fingers, so each stands half of that from the middle. From 100 to
// 400, step 0 presses at 50 on either side, step 5 moves to 100 and step 15 to 200. Both fingers
// act within one frame, which Press() and Move() could not do, as they run a frame for each
// finger.
void Pinch(const Json& middle, float from, float to) {
  const Vector2 place = Looks::PlaceOf(middle);
  constexpr int steps = 15;
  for (int i = 0; i <= steps; ++i) {
    const float half = (from + (to - from) * static_cast<float>(i) / steps) / 2;
    for (const int finger : {0, 1}) {
      const Vector2 at = fingers[finger] = place + Vector2(finger == 0 ? -half : half, 0);
      i == 0 ? Pointer::Press(finger, at) : Pointer::Move(finger, at);
    }
    Frames(1);
  }
  for (const int finger : {0, 1}) Pointer::Release(finger, fingers[finger]);
  Frames(1);
}

constexpr int patience = 20 * 60;  // frames

// Whatever a move sets going has come to rest when nothing has moved for a moment: games judge a move, then go on.
void WaitUntilStill(const std::string& board) {
  // Counts looks in a row that find the same pose; a change sets the count back to 0. Rest needs
  // 16 equal looks, a little over a quarter of a second.
  size_t pose = 0;
  int still = 0;
  const auto isStill = [&] {
    const size_t before = std::exchange(pose, Looks::Pose(board));
    still = pose == before ? still + 1 : 0;
    return still > 15;
  };
  if (FramesUntil(isStill, patience) == patience) throw std::runtime_error(board + " never comes to rest");
}

void Play(const std::string& board, const Values& moves) {
  for (const Json& move : moves) {
    WaitUntilStill(board);
    const Json& from = move.items[0];
    // The result is not checked: if the object stays out of reach, the click or drag is tried all
    // the same.
    if (from.IsText()) FramesUntil([&] { return Looks::IsReached(from.Text()); }, patience);
    // One spot is a click, two are a drag in 15 moves. Each move needs at least one spot, since
    // the first is read without a check.
    move.items.size() > 1 ? Drag(from, move.items[1], 15) : Click(from);
  }
  WaitUntilStill(board);
}

// The exception for an unknown name is caught in Serve() and reaches the test as the reply's
// error.
void Set(const std::string& surrounding, const Json& value) {
  const auto found = Surroundings().find(surrounding);
  if (found == Surroundings().end()) throw std::runtime_error("nothing around the game has this name");
  found->second(value);
}

// What a test looks at, with the answers of the last frame: none where there is none.
struct Sight {
  // Only a reference: the list must outlive the Sight.
  const Values& questions;
  Values answers;

  explicit Sight(const Values& questions) : questions(questions) { Renew(); }
  // The constructor's call takes the state to compare with. Each later call compares with the one
  // before it and keeps the newer answers.
  bool Renew() {
    Values now;
    for (const Json& question : questions) now.push_back(AnswerIfThere(question.Text()));
    const bool isNew = !std::ranges::equal(now, answers, {}, &Json::Write, &Json::Write);
    answers = std::move(now);
    return isNew;
  }
  // A question that fails gives an empty answer, so an object that is missing for now does not
  // break off a step or a wait.
  static Json AnswerIfThere(const std::string& question) {
    try {
      return Looks::Answer(question);
    } catch (const std::exception&) {
      return {};
    }
  }
};

// Leaks are looked for when the last process of a game ends. Where it is opened again and again, a fifth of the time
// would go into that.
bool opensAgain = false;

// The first item names the request, the others are its arguments, whose number and kind are not
// checked here. Only "until change" answers with a value; failures leave as exceptions for
// Serve().
Json Do(const Values& step, const Values& questions) {
  const std::string& what = step[0].Text();
  const auto text = [&](size_t i) { return step[i].Text(); };
  const auto number = [&](size_t i) { return static_cast<float>(step[i].Number()); };
  if (what == "frames") {
    Frames(step[1].Whole());
  } else if (what == "until change") {
    // At least one frame runs, whatever the limit. The questions come last in the condition
    // because they cost most: a changed file or log line ends the wait without them. The answer is
    // the number of frames, which Player::WaitUntil() takes off its time.
    Sight sight(questions);
    const int files = FileChanges::Count();
    const size_t lines = engine::Log::Lines().size();
    int count = 0;
    do {
      Frames(1);
      ++count;
    } while (count < step[1].Whole() && !engine::Loop::IsQuitting() && FileChanges::Count() == files &&
             engine::Log::Lines().size() == lines && !sight.Renew());
    return count;
  } else if (what == "until reached") {
    // Out of time does not yet mean out of reach, as the last frame is not tested by
    // FramesUntil(). With a limit of 60, an object that comes within reach in frame 60 passes the
    // check below.
    if (FramesUntil([&] { return Looks::IsReached(text(1)); }, step[2].Whole()) < step[2].Whole()) return {};
    if (!Looks::IsReached(text(1))) Looks::PlaceOf(step[1]);  // says why
  } else if (what == "click") {
    Click(step[1]);
  } else if (what == "press") {
    Press(step[2].Whole(), LookAt(step[1]));
  } else if (what == "move") {
    Move(step[2].Whole(), Looks::PlaceOf(step[1]));
  } else if (what == "release") {
    Release(step[1].Whole());
  } else if (what == "drag") {
    Drag(step[1], step[2], step[3].Whole());
  } else if (what == "pinch") {
    Pinch(step[1], number(2), number(3));
  } else if (what == "play") {
    Play(text(1), step[2].items);
  } else if (what == "wheel") {
    // The wheel has no place of its own, so the pointer goes there first.
    Pointer::Move(0, Looks::PlaceOf(step[1]));
    Pointer::TurnWheel(number(2));
    Frames(1);
  } else if (what == "back") {
    Pointer::PressBack();
    Frames(1);
  } else if (what == "type") {
    Pointer::Type(text(1));
    Frames(1);
  } else if (what == "key") {
    Pointer::PressKey(static_cast<engine::Key>(step[1].Whole()));
    Frames(1);
  } else if (what == "picture") {
    SavePicture(text(1));
  } else if (what == "set") {
    Set(text(1), step[2]);
  } else if (what == "folder") {
    engine::Resources::AddFolder(text(1));
  } else if (what == "open again") {
    opensAgain = true;
  } else if (what == "die") {
    FileChanges::DieAt(step[1].Whole());
  } else {
    throw std::runtime_error("nobody knows this request");
  }
  return {};
}

}  // namespace

Surrounding::Surrounding(std::string name, void (*set)(const Json& value)) {
  // A name that is taken keeps its first function; emplace() ignores the second.
  Surroundings().emplace(std::move(name), set);
}

Watcher::Watcher(void (*look)()) { Watchers().push_back(look); }

constexpr std::string_view option = "--player=";

bool PlayedGame::IsWanted(int argc, char** argv) { return argc > 1 && std::string_view(argv[1]).starts_with(option); }

int PlayedGame::Run(int argc, char** argv) {
  // The kernel kills the game when the test that started it dies, so a crashed test leaves no game
  // running.
  prctl(PR_SET_PDEATHSIG, SIGKILL);
  int channel = -1;
  engine::ReadWhole(std::string_view(argv[1]).substr(option.size()), channel);
  platform::Device::SetOpensNothing(true);
  PlayedGame game(channel);
  while (game.Serve()) continue;  // what surrounds the game, until it is to start
  // The same object serves on, with the bytes it has already received. It is held by reference and
  // lives until Run() returns.
  engine::App::Steer([&game] { return game.Serve(); });
  // Hides the first argument from the game: "test --player=7 --data=x" becomes "test --data=x",
  // and the count drops from 3 to 2.
  argv[1] = argv[0];
  const int result = platform::Start(argc - 1, argv + 1);
  // Leaves without running destructors of static objects or exit handlers, but with the same exit
  // code, which the Player checks.
  if (opensAgain) std::_Exit(result);
  return result;
}

bool PlayedGame::Serve() {
  size_t end;
  // A read may bring half a line or more than one. The Player sends "start" and the next request
  // without waiting in between, so both may come at once; what follows the line break stays in
  // `received` for the next call.
  while ((end = received.find('\n')) == received.npos) {
    char bytes[4096];
    const ssize_t count = read(channel, bytes, sizeof bytes);
    if (count <= 0) return false;
    received.append(bytes, static_cast<size_t>(count));
  }
  const Json request = Json::Parse(received.substr(0, end));
  received.erase(0, end + 1);
  if (request.IsText()) return false;  // "start", "quit"

  // A request is a list of steps and a list of questions: [[["click","door"]],["active door"]].
  const Values &steps = request.items[0].items, &questions = request.items[1].items;
  Json reply = Json::MakeMembers(), answers = Json::MakeList();
  try {
    // Each step replaces the answer of the one before, so the last one's remains. A step that
    // throws skips the rest, yet the reply still goes out, as the Player waits for it.
    for (const Json& step : steps) reply.Set("answer", Do(step.items, questions));
    // Alone they are asked by the test itself, which wants to know why there is no answer.
    if (steps.empty())
      for (const Json& question : questions) answers.items.push_back(Looks::Answer(question.Text()));
    else if (!engine::Loop::IsQuitting())
      answers.items = Sight(questions).answers;
  } catch (const std::exception& error) {
    reply.Set("error", std::string(error.what()));
  }
  reply.Set("answers", std::move(answers));
  Json lines = Json::MakeList();
  // `linesTold` outlasts the request, so each line is told once.
  for (const auto& all = engine::Log::Lines(); linesTold < all.size(); ++linesTold) {
    Json line = Json::MakeList();
    line.items = {static_cast<int>(all[linesTold].level), all[linesTold].text};
    lines.items.push_back(line);
  }
  if (!lines.items.empty()) reply.Set("log", std::move(lines));
  reply.Set("clock", static_cast<long>(engine::DateTime::Now().ToUnix()));
  reply.Set("server clock", static_cast<long>(platform::Services::Now().ToUnix()));
  if (engine::Loop::IsQuitting()) reply.Set("ended", true);
  const std::string text = reply.Write() + '\n';
  // send() may take only part of the text. Without MSG_NOSIGNAL a test that has gone would end the
  // game by a signal instead of an error.
  for (size_t sent = 0; sent < text.size();) {
    const ssize_t count = send(channel, text.data() + sent, text.size() - sent, MSG_NOSIGNAL);
    if (count <= 0) return false;
    sent += static_cast<size_t>(count);
  }
  return !engine::Loop::IsQuitting();
}
