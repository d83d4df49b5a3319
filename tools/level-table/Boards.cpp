/*
 * Turns the riddles, locks, puzzles and hunts of a level table into scene parts written as Json.
 * The constructor sorts pointers to the table's things into lists, and Write takes ids and help
 * pages from the places in them. The lists hold addresses, so the table has to outlive them and
 * must not move its things.
 */
#include "Boards.h"

#include <algorithm>

#include "Calls.h"

using Kind = Thing::Kind;

namespace {

// How the host of each kind of board is told.
struct Host {
  const char *name, *id, *completed, *box;
  const char* marker = nullptr;  // the field for it, where the host writes it itself
};
Host HostOf(const Thing& thing) {
  switch (thing.kind) {
    case Kind::Puzzle:
      return {"PuzzleManager", "PuzzleUniqueID", "OnPuzzleCompleted", "box-puzzle"};
    case Kind::Hunt:
      return {"HiddenGameManager", "HiddenGameUniqueID", "OnCompleted", "box-hunt", "HiddenGameCompletedSaveString"};
    default:
      return {"SolvingManager", "SolvingUniqueID", "OnSolvingCompleted", "box-riddle"};
  }
}

// Compares addresses, not contents: a copy of a thing is not found and gets the size of the list
// as its place.
int PlaceOf(const std::vector<const Thing*>& boards, const Thing& thing) {
  return static_cast<int>(std::ranges::find(boards, &thing) - boards.begin());
}

}  // namespace

Boards::Boards(const Table& table, const Own& own) : table(table), own(own) {
  table.Each([this](const Row&, const Thing& thing) {
    if (thing.IsRiddle()) riddles.push_back(&thing);
    if (thing.kind == Kind::Puzzle) puzzles.push_back(&thing);
    if (thing.kind == Kind::Hunt) hunts.push_back(&thing);
  });
  // Negative help turns into a huge unsigned number and so sorts behind the rest: riddles with
  // help 2, -1 and 1 are listed as 1, 2, -1. The stable sort keeps the table's order among equals.
  pages = riddles;
  // Those without a number come last.
  std::ranges::stable_sort(pages, {}, [](const Thing* thing) { return static_cast<unsigned>(thing->help); });
}

Json Boards::Write(const Thing& thing) const {
  const Host type = HostOf(thing);
  const bool isLock = thing.kind == Kind::Lock, isOwn = !isLock && own.HasPart(thing.name);
  Json host, changes, markers = Json::array(), story = Json::array();
  // Markers are kept apart from the story because each kind of board below hands them on in
  // another way.
  for (const Effect& effect : thing.effects)
    (effect.kind == Effect::Kind::Marker ? markers : story).push_back(CallOf(effect, table.level));
  const auto& list = thing.IsRiddle() ? riddles : thing.kind == Kind::Puzzle ? puzzles : hunts;
  // Ids count from 1 within the list of the kind, so a new riddle in the middle of the table
  // shifts the ids of those after it.
  host[type.id] = PlaceOf(list, thing) + 1;
  const std::string place = thing.IsRiddle() ? "" : thing.kind == Kind::Puzzle ? "pieces/" : "things/";  // in its box
  AddHelp(thing, host, changes);
  if (isLock) {
    changes["BaseNumberSolving"] = Lock(thing);
  } else if (type.marker) {
    // The host has one field for its marker, so with several marker effects the last one stays.
    for (const Effect& effect : thing.effects)
      if (effect.kind == Effect::Kind::Marker) host[type.marker] = effect.text;
  } else {
    // A board writes its marker when it is won; who skips it needs it as well.
    story.insert(story.begin(), markers.begin(), markers.end());
    if (!isOwn) changes[place + "solved:"] = {{"button", {{"click", markers}}}};
    // Goes in front of the markers too, so the picture on the opening button is changed before the
    // other calls.
    if (const std::string solved = Solved(thing); !solved.empty())
      story.insert(story.begin(), "open-" + thing.name + ": Picture.Show('" + solved + "')");
  }
  if (!isLock && !isOwn) changes[place + "label:"] = {{"text", thing.name}};
  host[type.completed] = story;
  changes[type.name] = host;
  // The length of the code picks the lock: a code of four gives "number-lock-4".
  const std::string part = isLock  ? "number-lock-" + std::to_string(thing.code.size())
                           : isOwn ? table.level + "/" + thing.name
                                   : type.box;
  return {{"part", part}, {"name", thing.name}, {"with", changes}};
}

// How the button of a puzzle looks until the story goes on
std::string Boards::Solved(const Thing& thing) const {
  if (thing.kind != Kind::Puzzle) return "";
  const std::string solved = own.Picture(thing.name + "-solved");
  return solved.empty() ? own.Picture(thing.name + "-done") : solved;
}

// The question mark shows how a board works, the bulb how it is solved.
void Boards::AddHelp(const Thing& thing, Json& host, Json& changes) const {
  if (thing.kind == Kind::Puzzle)
    for (const auto& [page, name] : {std::pair("hints/how:", "how-"), {"hints/solution:", "help-"}})
      if (const std::string picture = own.Picture(name + thing.name); !picture.empty())
        changes[page] = {{"picture", picture}};
  if (!thing.IsRiddle()) return;
  const int page = PlaceOf(pages, thing);
  host["PaidHintPanelIndex"] = page;
  // The free pages follow all the paid ones. With three riddles, the one at place 1 has its paid
  // panel at 1 and its free panel at 4.
  host["FreeHintPanelIndex"] = page + static_cast<int>(pages.size());
  if (thing.kind == Kind::Lock) return;
  host["CanShowSolvingCanvas"] = !thing.needsClue;
  if (thing.help < 0) changes["buttons/how:"]["children"].push_back({{"part", "hint-aim"}});
}

Json Boards::Lock(const Thing& thing) const {
  Json lock = {{"SolvingName", thing.name},
               {"HintUniqueID", thing.hint},
               {"KeyClueNotViewed", "QM_L" + table.level + "_Lock_Clue"},
               {"KeyLockButtonPress", "QM_L" + table.level + "_Lock_Wrong"}};
  for (const Effect& effect : thing.effects)
    if (effect.kind == Effect::Kind::Marker) lock["SaveCompleteString"] = effect.text;
  lock["Code"] = thing.code;
  return lock;
}
