/*
 * Works out from the order of things in a row what arms each step, and finds mistakes that show
 * only across cells. ReadGroups first gathers the steps of each group from the whole table, then
 * lets Arm set who starts them; Check looks at names, hints, rows and things. The checks of a
 * single row or thing throw a Mistake, which the loops of ReadGroups and Check catch and collect,
 * so that one run can report many. The groups point into the table's rows, which must not change
 * while the groups are in use.
 */
#include "Story.h"

#include <algorithm>
#include <set>

using Kind = Thing::Kind;

namespace {

std::vector<const Thing*> Those(const Beside& some, bool (Thing::*test)() const) {
  std::vector<const Thing*> found;
  for (const Thing& thing : some)
    if ((thing.*test)()) found.push_back(&thing);
  return found;
}

std::string StepName(const Thing& thing) {
  return "(" + std::to_string(thing.group) + "," + std::to_string(thing.step) + ")";
}

// Who arms a step: its beginning, the step before it, or the script. An automatic one must not play too early, and an
// item not be dropped too early.
void Arm(std::map<int, Group>& groups, const Row& row, size_t place, const Thing& thing) {
  Step& step = groups[thing.group].steps[static_cast<size_t>(thing.step)];
  if (thing.byScript) return;
  std::vector<const Thing*> before;
  // Goes back to the nearest place that holds a step, past places without one; i ends as its
  // index.
  size_t i = place;
  while (i > 0 && before.empty()) before = Those(row.things[--i], &Thing::IsStep);
  // Behind (3,0) alone, (3,1) is next. Behind (3,0) and (4,0) side by side it is not, as before
  // then holds two.
  const bool isNext = before.size() == 1 && before[0]->group == thing.group && before[0]->step + 1 == thing.step;
  const auto fail = [&](const std::string& why) {
    throw Mistake{thing.line, "step " + StepName(thing) + ": " + why + ": write ° and let the script do it"};
  };
  // An automatic step must stand directly behind its predecessor: in "click a (3,0) · take 5 ·
  // auto (3,1)" i is 0 and place is 2, so it fails. In the first place of a row it is armed from
  // the start.
  if (thing.kind == Kind::Auto && place > 0 && !(isNext && i + 1 == place)) fail("nothing plays it at its time");
  if (thing.kind == Kind::Drop && before.size() > 1) fail("nothing arms it when all before it are done");
  // A drop behind a single step of another group passes, unless that step is a drop too.
  const bool isBehindItsLike = before.size() == 1 && (before[0]->group == thing.group || before[0]->kind == Kind::Drop);
  if (thing.kind == Kind::Drop && isBehindItsLike && !isNext)
    fail("nothing arms it, since it does not follow " + StepName(*before[0]));
  // Where the step before arms this one, the flag goes to that step and this one stays unarmed.
  if (isNext)
    groups[thing.group].steps[static_cast<size_t>(before[0]->step)].armsNext = true;
  else
    step.isArmed = true;
}

void CheckNames(const Table& table, std::vector<Mistake>& mistakes) {
  std::set<std::string> names;
  const auto note = [&](const std::string& name, int line) {
    if (!name.empty() && !names.insert(name).second)
      mistakes.push_back({line, "'" + name + "' stands twice: both would have the same picture"});
  };
  // Rooms, rows and things share one set of names, so a room and a button can clash too. Things
  // without a name are left out.
  for (const Room& room : table.rooms) note(room.name, room.line);
  for (const Row& row : table.rows) note(row.name, row.line);
  table.Each([&](const Row&, const Thing& thing) { note(thing.name, thing.line); });
}

// A number belongs to one hint, and what names it finds it.
void CheckHints(const Table& table, std::vector<Mistake>& mistakes) {
  std::set<int> hints;
  const auto add = [&](int hint, int line) {
    if (!hints.insert(hint).second) mistakes.push_back({line, "hint " + std::to_string(hint) + " stands twice"});
  };
  // All numbers are gathered before any is looked up, since a thing may name a hint that stands
  // further down.
  for (const Row& row : table.rows)
    for (const int hint : row.hints) add(hint, row.line);
  table.Each([&](const Row&, const Thing& thing) {
    if (thing.hint >= 0) add(thing.hint, thing.line);
  });
  const auto find = [&](const std::vector<int>& named, int line) {
    for (const int hint : named)
      if (!hints.contains(hint)) mistakes.push_back({line, "there is no hint " + std::to_string(hint)});
  };
  table.Each([&](const Row&, const Thing& thing) {
    find(thing.needs, thing.line);
    find(thing.ends, thing.line);
  });
  find(table.order, table.orderLine);
}

// A drop needs no button: whoever has the item could drop it before the piece in front of it is taken.
void CheckDrop(const Row& row, size_t place, const Thing& thing) {
  if (thing.kind != Kind::Drop || thing.byScript || place == 0) return;
  const Beside& before = row.things[place - 1];
  // Only the place directly in front counts. Where a step stands there, Arm has judged the drop
  // already.
  if (!Those(before, &Thing::IsStep).empty()) return;
  // "take 5 · drop 5" passes, as the drop needs that very piece; "take 4 · drop 5" fails.
  for (const Thing* piece : Those(before, &Thing::IsPiece))
    if (piece->item != thing.item)
      throw Mistake{thing.line, "drop " + std::to_string(thing.item) + " could come before take " +
                                    std::to_string(piece->item) + ": write ' / ' between them"};
}

void CheckThing(const Table& table, const Row& row, const Thing& thing) {
  const auto fail = [&](const std::string& why) { throw Mistake{thing.line, why}; };
  if (thing.item >= 0 && !table.FindItem(thing.item))
    fail("item " + std::to_string(thing.item) + " is not listed under Items");
  if (thing.kind != Kind::Go) return;
  // "go Z4" in the row of close-up 3 needs a row that begins with "4 in 3". The row's kind is
  // compared as well, since a panel may also have the number 3.
  const Row* view = table.CloseUp(thing.view);
  if (!view || row.kind != Row::Kind::CloseUp || view->outer != row.id)
    fail("go Z" + std::to_string(thing.view) + ": there is no close-up '" + std::to_string(thing.view) + " in " +
         std::to_string(row.id) + " …'");
}

// The bulb would show a page that the hint button never leads to.
void CheckHelp(const Own& own, const Thing& thing) {
  // Help 0 counts as given; only a negative one means that there is none.
  if (thing.IsRiddle() && thing.help < 0 && !own.Picture("help-" + thing.name).empty())
    throw Mistake{thing.line, "'" + thing.name + "' has a picture of its solution and needs a number for it: [0]"};
}

// Whoever has found it out by trying would still be sent to what tells how it goes.
void CheckClue(const Thing& thing) {
  if (thing.needsClue && thing.behind.empty() && thing.in.empty() && thing.ends.empty())
    throw Mistake{thing.line, "'" + thing.name + "' can be solved without its clue, which is no hint then: (ends 7)"};
}

void CheckRow(const Table& table, const Row& row) {
  const auto fail = [&](const std::string& why) { throw Mistake{row.line, why}; };
  if (row.kind == Row::Kind::Arrow && row.id >= static_cast<int>(table.rooms.size()))
    fail("there is no room " + std::to_string(row.id));
  if (row.outer >= 0 && !table.CloseUp(row.outer)) fail("there is no close-up " + std::to_string(row.outer));
  // Comparing addresses within the one vector picks the rows above this one, so only the later of
  // two is reported. Arrows may share an id, as several can lead to the same room.
  for (const Row& other : table.rows)
    if (&other < &row && other.kind == row.kind && row.IsView() && other.id == row.id)
      fail("close-up " + std::to_string(row.id) + " stands twice");
  // What lies in something else is found by who looks there.
  const bool isOpener = row.IsView() && !row.hints.empty() && row.outer < 0 && row.in.empty();
  // One of its hints under Order is enough, and without any Order nothing is asked.
  if (isOpener && !table.order.empty() && !std::ranges::any_of(row.hints, [&](int hint) {
        return std::ranges::find(table.order, hint) != table.order.end();
      }))
    fail("opener " + std::to_string(row.hints.front()) + " is missing under Order");
}

}  // namespace

std::vector<const Thing*> Before(const Row& row, size_t place) {
  // The nearest place with a step or a piece decides, and steps go before pieces there. Unlike
  // Arm, this does not pass over pieces: behind "click a (3,0) · take 5" it returns the piece.
  while (place-- > 0)
    for (const auto test : {&Thing::IsStep, &Thing::IsPiece})
      if (auto found = Those(row.things[place], test); !found.empty()) return found;
  return {};
}

std::map<int, Group> ReadGroups(const Table& table, std::vector<Mistake>& mistakes) {
  std::map<int, Group> groups;
  std::map<int, int> latest;  // step of each group, as the table goes
  table.Each([&](const Row& row, const Thing& thing) {
    if (!thing.IsStep()) return;
    Group& group = groups[thing.group];
    const auto number = static_cast<size_t>(thing.step);
    if (group.steps.size() <= number) group.steps.resize(number + 1);
    // The later of two equal steps takes the slot.
    if (group.steps[number].thing) mistakes.push_back({thing.line, "step " + StepName(thing) + " stands twice"});
    group.steps[number] = {&row, &thing};
    group.last = &thing;
    // Steps that come as 0, 2, 1 clear followsOrder at the 1, since 2 came before it. The first
    // step of a group only sets the mark to compare with.
    if (const auto [before, isFirst] = latest.try_emplace(thing.group, thing.step); !isFirst) {
      if (before->second > thing.step) group.followsOrder = false;
      before->second = thing.step;
    }
  });
  // Steps of one group that lie side by side have no order either. The count includes the thing
  // itself, hence more than 1.
  for (const Row& row : table.rows)
    for (const Beside& some : row.things)
      for (const Thing& thing : some)
        if (thing.IsStep() && std::ranges::count_if(some, [&](const Thing& other) {
                                return other.IsStep() && other.group == thing.group;
                              }) > 1)
          groups[thing.group].followsOrder = false;
  for (const auto& [id, group] : groups)
    for (size_t i = 0; i < group.steps.size(); ++i)
      if (!group.steps[i].thing) {
        // Steps 0 and 2 alone leave slot 1 without a thing. This returns before anything is armed,
        // so the flags of all groups are still unset.
        mistakes.push_back({group.last->line, "group " + std::to_string(id) + " has no step " + std::to_string(i) +
                                                  ": its steps are counted from 0"});
        return groups;
      }
  for (const Row& row : table.rows)
    for (size_t place = 0; place < row.things.size(); ++place)
      for (const Thing& thing : row.things[place]) try {
          // If Arm throws, CheckDrop is skipped, so a thing adds at most one mistake here.
          if (thing.IsStep()) Arm(groups, row, place, thing);
          CheckDrop(row, place, thing);
        } catch (const Mistake& mistake) {
          mistakes.push_back(mistake);
        }
  return groups;
}

void Check(const Table& table, const Own& own, std::vector<Mistake>& mistakes) {
  CheckNames(table, mistakes);
  CheckHints(table, mistakes);
  for (const Row& row : table.rows) try {
      // The first mistake ends the checks of this row, its remaining things included; the next row
      // is checked afresh.
      CheckRow(table, row);
      for (const Beside& some : row.things)
        for (const Thing& thing : some) {
          CheckThing(table, row, thing);
          CheckHelp(own, thing);
          CheckClue(thing);
        }
    } catch (const Mistake& mistake) {
      mistakes.push_back(mistake);
    }
}
