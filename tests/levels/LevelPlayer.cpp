/*
 * Plays a level through its hint button. FollowHints() repeats FollowHint() until the level has
 * ended or too many steps in a row change nothing that Progress() counts. One such step first lets
 * Settle() answer or wait out whatever lies over the level, then deals with an open hunt or
 * puzzle, and otherwise presses the hint button and copies what the hand or the ring shows.
 * Objects and fields are addressed by text paths, and state is read as JSON text.
 * AskInNextCloseUp(), Wander() and FollowHintsThroughKills() drive the same level in less orderly
 * ways.
 */
#include "tests/levels/LevelPlayer.h"

#include <algorithm>
#include <utility>

#include "engine/Json.h"
#include "engine/Numbers.h"
#include "tests/levels/Solutions.h"

namespace {

constexpr int mostIdleSteps = 20;  // in which hints only lead from view to view
constexpr const char* cutscenes = "BaseCutsceneManager.CutsceneBlockCanvas";

// "closeUps/room1/Z7" gives "Z7". A path without a slash comes back whole, since npos + 1 is 0.
std::string NameOf(const std::string& path) { return path.substr(path.rfind('/') + 1); }

// Whether the story waits for the end of what is being said
bool IsAwaited(Player& game) {
  const std::string talks = "BaseCutsceneManager.OrderID";
  const engine::Json all = engine::Json::Parse(game.Read(talks));
  // CurrentCount runs through the lines of all talks, so the sizes are taken off one by one. With
  // talks of 3 and 2 lines, count 4 leaves 1 after the first and -1 after the second: talk 1.
  // Count 3 leaves 0, which is already the first line of talk 1.
  int line = std::stoi(game.Read("BaseCutsceneManager.CurrentCount")), talk = 0;
  for (const engine::Json& some : all.items)
    if ((line -= static_cast<int>(some["OrderOfValueToPlay"].items.size())) >= 0) ++talk;
  return game.Read(talks + "[" + engine::ToText(talk) + "].OnComplete") != "[]";
}

}  // namespace

void LevelPlayer::ClickWhenThere(const std::string& object) {
  game.WaitFor(object);
  game.Click(object);
  game.Wait(0.3f);
}

// What lies over the level: talk, questions, pages
bool LevelPlayer::Answer() {
  // Whoever skips boards leaves a close-up in the middle of a line, too, and once in the middle of a talk.
  if (const char *strip = "dialogue/strip", *close = "frame/border/close";
      skips && game.IsActive(strip) && game.IsActive(close) && ActiveOf(cutscenes).empty() && !IsAwaited(game) &&
      !(game.IsActive("dialogue/strip/next") && std::exchange(hasCutShort, true))) {
    // A line with a "next" button is cut short once per player: hasCutShort is set by the last
    // condition, which is reached only when all others hold. Last lines may be cut any number of
    // times, unless the story waits for their end.
    ClickWhenThere(close);
    EXPECT_FALSE(game.IsActive(strip)) << "what is said in a close-up ends with it";
    game.WaitUntil([&] { return !game.IsActive(close); });
    return true;
  }
  // One button per call, the first that is active. Settle() looks again afterwards, so pages lying
  // over each other are closed one after another.
  for (const char* button :
       {"dialogue/strip/next", "dialogue/strip/close", "textPanel/page/close", "guide/page/close", "questions/hint/yes",
        "settings/close", "store/close", "solvingHints/close", "hub-coins/hint/yes", "pause/frame/close", "shop/close"})
    if (game.IsActive(button)) {
      ClickWhenThere(button);
      return true;
    }
  return false;
}

// Steps play, views open, tasks are shown and wins are celebrated in their own time.
bool LevelPlayer::MustWait() {
  for (const char* object : {"screenBlocker", "stepBlocker", "barBlocker", "phone"})
    if (game.IsActive(object)) return true;
  if (!ActiveOf(cutscenes).empty()) return true;
  // A puzzle that is open but shows its "solved" or "blocker" page takes no moves yet.
  return std::ranges::any_of(Hosts("PuzzleManagers"), [this](const std::string& puzzle) {
    const std::string pages = puzzle + "/pages/";
    return game.IsActive(puzzle + "/canvas") && (game.IsActive(pages + "solved") || game.IsActive(pages + "blocker"));
  });
}

void LevelPlayer::Settle() {
  // Three quiet looks in a row are needed, because one may fall between two steps; anything to
  // answer or wait for starts the count anew. 900 looks are at least 63 seconds of waiting. The
  // assertion leaves this method alone, so the caller still goes on.
  for (int still = 0, looks = 0; still < 3 && !HasEnded(); ++looks) {
    ASSERT_LT(looks, 900) << "the player has no say";
    still = Answer() || MustWait() ? 0 : still + 1;
    game.Wait(0.07f);
  }
}

// Boards

std::vector<std::string> LevelPlayer::ActiveOf(const std::string& list) {
  std::vector<std::string> paths;
  const engine::Json all = engine::Json::Parse(game.Read(list));
  // Empty entries and inactive objects are left out, so callers get only what is there now.
  for (const engine::Json& path : all.items)
    if (!path.Text().empty() && game.IsActive(path.Text())) paths.push_back(path.Text());
  return paths;
}
std::vector<std::string> LevelPlayer::Hosts(const std::string& list) {
  return ActiveOf("MainContainerLevelManager." + list);
}

// Handles at most one board and tells whether there was one. A puzzle's page of hints is closed
// first, and the puzzle itself is left to the next call.
bool LevelPlayer::PlaysFullScreen() {
  for (const std::string& hunt : Hosts("HiddenGameManagers"))
    if (game.IsActive(hunt + "/canvas")) return Hunt(hunt), true;
  for (const std::string& puzzle : Hosts("PuzzleManagers"))
    if (game.IsActive(puzzle + "/pages/hints"))
      return ClickWhenThere(puzzle + "/pages/hints/close"), true;
    else if (game.IsActive(puzzle + "/canvas"))
      return Solve(puzzle, puzzle + "/game/pieces", puzzle + "/canvas/skip"), true;
  return false;
}

void LevelPlayer::SolveRiddle() {
  for (const std::string& host : Hosts("SolvingManagers"))
    if (game.IsActive(host + "/buttons")) {
      // The board is the parent of its solving object: "a/Z5/lock" gives "a/Z5".
      const std::string board = host.substr(0, host.rfind('/'));
      return Solve(board, board, host + "/buttons/skip");
    }
}

// The ways are tried in order: the skip button, the caller's own solution, the one from Solutions,
// the dial. The skip button also serves as the sign that a board is still open, which is what the
// last line waits on.
void LevelPlayer::Solve(const std::string& board, const std::string& pieces, const std::string& skip) {
  const Solution byHand = SolutionOf(game.Read("BaseLevelManager.CurrentLevelName") + "/" + NameOf(board));
  if (skips) {
    ClickWhenThere(skip);
  } else if (const auto own = solutions.find(NameOf(board)); own != solutions.end()) {
    own->second();
  } else if (byHand) {
    // It may have been played with before.
    if (const std::string again = skip.substr(0, skip.rfind('/')) + "/again"; game.IsActive(again)) game.Click(again);
    // Starting again may take a moment, and the moves need the board to be open.
    game.WaitFor(skip);
    if (!leave) {
      byHand(game);
    } else {
      // Here the board is left right after its last move, before it has reported. That move has to
      // count nevertheless, so meeting the same board a second time is a failure.
      game.WithoutLastWait([&] { byHand(game); });
      EXPECT_TRUE(left.insert(board).second) << "the last move on " << board << " was lost";
      // If the board has already closed by itself, there is nothing to leave.
      if (game.IsActive(skip)) leave();
    }
  } else if (game.IsActive(board + "/left/up")) {
    return Dial(board);
  } else {  // it has no pieces yet
    // Returns without waiting for the skip button to go; FollowHints() notices if nothing comes of
    // it.
    if (game.IsActive(pieces + "/solved")) game.Click(pieces + "/solved");
    return;
  }
  game.WaitUntil([&] { return !game.IsActive(skip); });  // some boards are looked at before they report
}

// Reads the winning symbol of each wheel from the lock itself and turns the wheel up until that
// symbol shows. The lock button comes last, when all wheels are right.
void LevelPlayer::Dial(const std::string& lock) {
  const std::string field = lock + ": BaseNumberSolving.";
  const size_t wheels = engine::Json::Parse(game.Read(field + "ObjButtons")).items.size();
  for (size_t i = 0; i < wheels; ++i) {
    const std::string wheel = field + "ObjButtons[" + engine::ToText(i) + "].", symbols = wheel + "thisObjects.";
    const std::string right = game.Read(symbols + "objectsToChange[" + game.Read(symbols + "winIndex") + "]");
    while (!game.IsActive(right)) game.Click(game.Read(wheel + "upButton"));
  }
  game.Click(game.Read(field + "LockButton"));
}

// Its own hint button points at one thing after another.
void LevelPlayer::Hunt(const std::string& hunt) {
  const std::string ring = hunt + "/pointers/ring/picture", collect = hunt + "/canvas/complete/collect";
  // Collecting comes first, since a finished hunt has nothing left to point at.
  if (game.IsActive(collect)) return ClickWhenThere(collect);
  // A hunt that has a "solved" object among its things goes through Solve(), too, whose last
  // branch can click that object.
  if (skips || game.IsActive(hunt + "/things/solved")) {
    Solve(hunt, hunt + "/things", hunt + "/canvas/skip");
  } else {
    ClickWhenThere(hunt + "/canvas/help");
    // The ring may be missing, and then this turn finds nothing; FollowHint() comes back here
    // while the hunt is open.
    if (game.IsActive(ring)) game.Click(game.Where(ring));
  }
  game.Wait(1.2f);  // what was found flies into the strip
}

std::string LevelPlayer::SlotOf(const std::string& item) {
  for (int place = 0; place < 8; ++place) {
    // The first place has no index: "place/key", then "place[1]/key" up to "place[7]/key".
    const std::string path =
        "bar/panel/window/places/place" + (place ? "[" + engine::ToText(place) + "]" : std::string()) + "/" + item;
    if (game.IsActive(path)) return path;
  }
  return {};
}

// Hints

void LevelPlayer::FollowHint() {
  Settle();
  if (HasEnded() || PlaysFullScreen()) return;
  ClickWhenThere("hintButton/press");
  // The hand is asked for before the ring, because both can show at once: UseItem() takes its
  // start from the ring.
  if (game.IsActive("pointers/hand")) {
    UseItem();
  } else if (game.IsActive("pointers/ring")) {
    game.Click(game.Where("pointers/ring/picture"));
  }
  // Somebody who has read how a riddle is solved solves it.
  if (game.IsActive("solvingHints/close")) {
    ClickWhenThere("solvingHints/close");
    SolveRiddle();
  }
}

// The hand glides from an item to where it belongs.
void LevelPlayer::UseItem() {
  // The target isn't read from anywhere but watched: of all places the fingertip passes, the one
  // farthest from the item is kept. Distances of 0, 120, 300 and 180 give the place at 300, so the
  // way back does no harm.
  const Place from = game.Where("pointers/ring/picture");
  Place to = from;
  while (game.IsActive("pointers/hand")) {
    const Place now = game.Where("pointers/hand/picture") + Place(0, 66);  // its fingertip
    if ((now - from).Length() > (to - from).Length()) to = now;
    game.Wait(0.05f);
  }
  game.Drag(from, to, 0.5f);
}

// Steps, pieces and hints that are done, also those of hunts, however often the game was left meanwhile.
int LevelPlayer::Progress() {
  // Marks are counted in the JSON text, at whatever depth they stand. Hunts join in only while
  // they are active, so the number can also fall; FollowHints() takes any change as a step
  // forward.
  std::vector<std::pair<std::string, std::string>> lists = {
      {"AnimationManager.Animations", "\"IsDone\":true"},
      {"InventoryObjectManager.InventoryObject", "\"IsCollected\":true"},
      {"BaseHintManager.HintClueObjects", "\"IsCompleted\":true"}};
  for (const std::string& hunt : Hosts("HiddenGameManagers"))
    lists.emplace_back(hunt + "/hints: BaseHiddenGameHintManager.HintClueObjects", "\"IsCompleted\":true");
  int count = 0;
  for (const auto& [list, mark] : lists) {
    const std::string all = game.Read(list);
    for (size_t at = 0; (at = all.find(mark, at)) != all.npos; ++at) ++count;
  }
  return count;
}

void LevelPlayer::FollowHints(const std::function<void()>& afterStep) {
  // No count is -1, so the first step is always taken as progress.
  int before = -1;
  for (int step = 0, idle = 0; idle < mostIdleSteps && !HasEnded(); ++step, ++idle) {
    SCOPED_TRACE(step);
    FollowHint();
    // Once the level is gone, its lists can no longer be counted.
    if (HasEnded()) return;
    const int now = Progress();
    if (std::exchange(before, now) == now) continue;
    // The loop raises this to 1 at once, so 19 further steps without a change end the search.
    idle = 0;
    if (afterStep) afterStep();
  }
  if (HasEnded()) return;
  game.Picture("stuck");
  ADD_FAILURE() << "the hints lead nowhere: stuck.png shows where. Does the script complete the hint of each board?";
}

void LevelPlayer::AskInNextCloseUp() {
  Settle();
  // What is open is closed first, the panel before the view. A full-screen board has to be played,
  // as it may lie over the close button.
  for (const char* close : {"panelFrame/border/close", "frame/border/close"})
    while (!HasEnded() && game.IsActive(close)) {
      if (!PlaysFullScreen()) ClickWhenThere(close);
      Settle();
    }
  if (HasEnded()) return;
  const std::string list = "ZoomShotManager.ZoomShots";
  if (openers.empty())
    for (size_t i = 0, count = engine::Json::Parse(game.Read(list)).items.size(); i < count; ++i)
      openers.push_back(game.Read(list + "[" + engine::ToText(i) + "].TriggerButton"));
  // An opener can be active and yet covered or out of reach, so it must have a touchable place
  // less than 40 away.
  const std::vector<Place> places = game.Touchable();
  for (std::string& opener : openers) {
    if (opener.empty() || !game.IsActive(opener)) continue;
    const Place there = game.Where(opener);
    if (std::ranges::none_of(places, [&](Place place) { return (place - there).Length() < 40; })) continue;
    // Emptied, not erased: the list stays non-empty and isn't filled anew, so no close-up is asked
    // in twice.
    opener.clear();
    game.Click(there);
    return FollowHint();
  }
}

// Anything but the settings and the coins: they lead out of the level, and to adverts.
void LevelPlayer::Wander(int touches) {
  for (int i = 0; i < touches && !HasEnded(); ++i) {
    // Read anew for each touch, since the last one may have opened or closed something.
    std::vector<Place> places = game.Touchable();
    for (const char* object : {"hud/settings", "metaCounters/coins"}) {
      if (!game.IsActive(object)) continue;
      const Place there = game.Where(object);
      std::erase_if(places, [&](Place place) { return (place - there).Length() < 60; });
    }
    // Must not be called while there are no places: the remainder by zero is undefined. The check
    // for an empty list therefore comes first.
    const auto some = [&] { return places[random() % places.size()]; };
    if (places.empty())
      game.Wait(0.5f);
    else if (random() % 4 == 0)
      game.Drag(some(), some());
    else
      game.Click(some());
    game.Wait(static_cast<float>(random() % 10) / 10);
  }
}

// Who has finished a level and not yet left it begins anew. So each life may be longer than the last, until one is long
// enough for the end and its pages.
void LevelPlayer::FollowHintsThroughKills() {
  // Life 1 draws from 1 to 60, life 3 from 1 to 180. The test gives up when life 60 would begin.
  const auto moment = [this](int life) { return 1 + static_cast<int>(random() % (60 * life)); };
  int life = 1;
  while (game.KillDuring(moment(life), [this] { FollowHints(); })) ASSERT_LT(++life, 60);
}
