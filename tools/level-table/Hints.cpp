/*
 * Builds the list of hints for a level from its table and writes it as Json. The constructor first
 * makes a record for each opener and each thing with a hint, then links them, lets last things
 * complete their rows, collects what can be done in any order and finally adds what has to come
 * first. The later passes look records up by id, so the records must exist before them. Room
 * starts are indexes into the same list, which is why its order must not change afterwards.
 */
#include "Hints.h"

#include <algorithm>

using Kind = Thing::Kind;

namespace {

// Follow the last room: the way from anywhere to the next open thing of the level.
constexpr int leadsOn = 1000, nextOpen = 1001;

// Gives the view only when it has no hints of its own. Its things then count as part of the row
// that leads into it; a view with hints has its own chain.
const Row* InnerView(const Table& table, const Thing& thing) {
  const Row* view = thing.kind == Kind::Go ? table.CloseUp(thing.view) : nullptr;
  return view && view->hints.empty() ? view : nullptr;
}

// The thing at which the hints of a row end.
const Thing* LastOf(const Row& row) {
  // Things without a hint are passed over, so this can be an earlier thing than the last in the
  // row, or null when none has a hint.
  const Thing* last = nullptr;
  for (const Beside& some : row.things)
    for (const Thing& thing : some)
      if (thing.hint >= 0) last = &thing;
  return last;
}

std::vector<int> AllOf(const Row& row) {
  std::vector<int> all = row.hints;
  for (const Beside& some : row.things)
    for (const Thing& thing : some)
      if (thing.hint >= 0) all.push_back(thing.hint);
  return all;
}

// Each of them may be done last: things side by side at the end, and before it pieces that may be left behind.
std::vector<int> LastOnesOf(const Row& row) {
  std::vector<int> ids;
  for (const Beside& some : row.things) {
    const bool isEnd = std::ranges::any_of(some, [&](const Thing& thing) { return &thing == LastOf(row); });
    const bool isMixed = std::ranges::any_of(some, &Thing::IsStep);
    // In the group at the end each hint counts. In an earlier group only pieces do, and only if a
    // step stands beside them.
    for (const Thing& thing : some)
      if (thing.hint >= 0 && (isEnd || (isMixed && thing.IsPiece()))) ids.push_back(thing.hint);
  }
  return ids;
}

bool EndsAtOnce(const Row& row) {
  const Thing* last = LastOf(row);
  // With several possible last things no single one can complete the row, so Complete leaves such
  // rows alone.
  return last && last->IsDeed() && LastOnesOf(row).size() == 1;
}

bool Has(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }
void AddOnce(std::vector<int>& ids, const std::vector<int>& more) {
  for (const int id : more)
    if (!Has(ids, id)) ids.push_back(id);
}

// Whether everything that an item is good for is done.
bool IsUseless(const Table& table, int item, const std::vector<int>& done) {
  std::vector<int> uses;
  table.Each([&](const Row&, const Thing& thing) {
    if (thing.kind == Kind::Drop && thing.item == item) uses.push_back(thing.hint);
  });
  // Opening the item's panel is a use as well, so an item that is looked into stays useful until
  // those hints are done.
  for (const Row& row : table.rows)
    if (row.kind == Row::Kind::Panel && row.id == table.FindItem(item)->panel) AddOnce(uses, row.hints);
  // An item without a known use is not useless; otherwise all_of would be true for the empty list.
  return !uses.empty() && std::ranges::all_of(uses, [&](int use) { return Has(done, use); });
}

// Whether a row has nothing but such items, and what one does to get them.
bool IsUseless(const Table& table, const Row& row, const std::vector<int>& done) {
  bool gives = false;
  for (const Beside& some : row.things)
    for (const Thing& thing : some) {
      const bool onlyHides =
          std::ranges::all_of(thing.effects, [](const Effect& effect) { return effect.kind == Effect::Kind::Hide; });
      // One piece that is still good for something, or one other thing that does more than hide,
      // keeps the whole row. A step without effects passes as well.
      if (thing.IsPiece() ? !IsUseless(table, thing.item, done) : !thing.IsStep() || !onlyHides) return false;
      gives |= thing.IsPiece();
    }
  // Without a piece the row was never about items, so an empty row doesn't count as useless.
  return gives;
}

// With what a thing ends, also ends whatever only leads there.
std::vector<int> EndedBy(const Table& table, const Thing& thing) {
  std::vector<int> done = thing.ends;
  // Repeats until a round adds nothing, since each ended hint can end more rows. If 12 is ended
  // and is the last opener of a row with 13 and 14, these end too, and then perhaps a row whose
  // item was only needed for 14. A thing that ends nothing skips the loop.
  for (size_t before = 0; before != done.size();) {
    before = done.size();
    for (const Row& row : table.rows)
      if ((!row.hints.empty() && Has(done, row.hints.back())) || IsUseless(table, row, done)) AddOnce(done, AllOf(row));
  }
  return done;
}

}  // namespace

Hints::Hints(const Table& table, const Layout& layout) : table(table), layout(layout) {
  for (const Row& row : table.rows) {
    // Spare rows are added after the last room start is set, so they belong to no room.
    if (row.kind == Row::Kind::Spare) continue;
    while (rooms.size() <= static_cast<size_t>(row.room)) rooms.push_back(hints.size());
    Add(row);
  }
  while (rooms.size() <= table.rooms.size()) rooms.push_back(hints.size());
  for (const Row& row : table.rows)
    if (row.kind == Row::Kind::Spare)
      for (const int id : row.hints) hints.push_back({.id = id, .completes = {id}});
  for (const Row& row : table.rows) Chain(row);
  for (const Row& row : table.rows) Complete(row);
  for (const Row& row : table.rows) AddAnyOrder(row);
  Order();
}

Hints::Hint* Hints::Find(int id) {
  // The pointer holds only until the list grows again. It is null for an unknown id, and most
  // callers here use it unchecked, so the ids they pass need a record.
  const auto found = std::ranges::find(hints, id, &Hint::id);
  return found == hints.end() ? nullptr : &*found;
}

int Hints::BackOf(const Row& row) const {
  const Row* outer = row.outer < 0 ? nullptr : table.CloseUp(row.outer);
  // Climbs past outer views without hints to the nearest one that has some, and takes its last
  // opener; -1 means there is nothing to go back to.
  return !outer ? -1 : outer->hints.empty() ? BackOf(*outer) : outer->hints.back();
}

// Records, as the table goes

void Hints::Add(const Row& row) {
  AddOpeners(row);
  for (size_t place = 0; place < row.things.size(); ++place)
    for (const Thing& thing : row.things[place]) {
      if (thing.hint < 0) continue;
      Hint& hint = Add(row, thing);
      if (place == 0 || row.things[place - 1].size() < 2) continue;
      std::vector<std::pair<int, bool>> beside;
      for (const Thing& other : row.things[place - 1])
        if (other.hint >= 0) beside.emplace_back(other.hint, false);
      // A chain leads along one path only, so whatever follows a group names all of the group as
      // to be done first. After 5 and 6 side by side, a thing that needs 3 gets 5, 6, 3, of which
      // only 3 is marked as elsewhere.
      hint.first.insert(hint.first.begin(), beside.begin(), beside.end());
    }
}

void Hints::AddOpeners(const Row& row) {
  const Item* item = row.kind == Row::Kind::Panel ? table.ItemOfPanel(row.id) : nullptr;
  for (size_t i = 0; i < row.hints.size(); ++i) {
    Hint& hint = hints.emplace_back(Hint{.id = row.hints[i], .type = item ? "InnerPanel" : "BG"});
    if (item)
      hint.item = item->id;
    else
      hint.button = layout.openers.at(&row)->Path();
    hint.completes = {hint.id};
    hint.back = BackOf(row);
    hint.isOpener = true;
    // True for all openers but the last one of the row.
    hint.isLast = i + 1 < row.hints.size();
  }
}

Hints::Hint& Hints::Add(const Row& row, const Thing& thing) {
  Hint& hint = hints.emplace_back(Hint{.id = thing.hint});
  const bool isInRoom = !row.IsView();
  const auto aim = layout.aims.find(&thing);
  switch (thing.kind) {
    case Kind::Take:
      hint.type = "DirectCollect";
      break;
    case Kind::Drop:
      hint.type = "Inventory";
      hint.item = thing.item;
      break;
    case Kind::Lock:
    case Kind::Auto:
      hint.type = "Solving";
      break;
    case Kind::Solve:
      // A riddle without a help page is pointed at like a place in the view, so it keeps its
      // button below.
      hint.type = thing.help < 0 ? "ZoomShot" : "Solving";
      break;
    default:
      hint.type = isInRoom ? "BG" : "ZoomShot";
  }
  hint.help = thing.help;
  if (aim != layout.aims.end() && hint.type != std::string("Solving")) hint.button = aim->second;
  hint.completes = {hint.id};
  AddOnce(hint.completes, EndedBy(table, thing));
  for (const int id : thing.needs) hint.first.emplace_back(id, true);
  hint.back = BackOf(row);
  hint.isLast = thing.IsDeed();
  // Whoever closes the inner view at once is back at this one.
  if (thing.kind == Kind::Go && !row.hints.empty()) hint.back = row.hints.back();
  return hint;
}

// From one to the next

void Hints::AddLinks(const Row& row, std::vector<int>& chain) const {
  for (const Beside& some : row.things)
    for (const Thing& thing : some) {
      if (thing.hint >= 0) chain.push_back(thing.hint);
      // Things of an inner view come right after the one that leads there: 1, 2 leading to 3 and
      // 4, then 5 gives the chain 1, 2, 3, 4, 5.
      if (const Row* inner = InnerView(table, thing)) AddLinks(*inner, chain);
    }
}

void Hints::Chain(const Row& row) {
  if (row.outer >= 0 && row.hints.empty()) return;  // a part of the outer one's
  std::vector<int> chain;
  AddLinks(row, chain);
  for (size_t i = 0; i + 1 < chain.size(); ++i) Find(chain[i])->next = chain[i + 1];
  for (const int id : row.hints) {
    // Each opener leads to the first thing, not to the next opener.
    if (!chain.empty()) Find(id)->next = chain[0];
    Find(id)->isClose = chain.empty() && row.IsView();
  }
}

// Its last thing completes the whole row. An inner view without a hint also ends the way that led into it.
void Hints::Complete(const Row& row) {
  const Thing* last = LastOf(row);
  if (!last || !EndsAtOnce(row)) return;
  Hint& hint = *Find(last->hint);
  AddOnce(hint.completes, AllOf(row));
  hint.isClose = row.IsView() && !last->IsRiddle();
  if (row.outer < 0 || !row.hints.empty()) return;
  const Row& outer = *table.CloseUp(row.outer);
  const Thing* way = nullptr;
  for (const Beside& some : outer.things)
    for (const Thing& thing : some)
      if (thing.kind == Kind::Go && thing.view == row.id) way = &thing;
  if (!way || way->hint < 0) return;
  // If nothing with a hint follows the way in, the outer row is finished as well; otherwise only
  // the way itself is.
  AddOnce(hint.completes, way == LastOf(outer) ? AllOf(outer) : std::vector<int>{way->hint});
}

// What can be done in any order, or takes several of a kind, leads back to the opener, and may end there.
void Hints::AddAnyOrder(const Row& row) {
  if (!row.IsView() || row.hints.empty()) return;
  const std::vector<int> last = LastOnesOf(row);
  std::vector<std::vector<int>> some;
  const Thing* before = nullptr;
  for (const Beside& beside : row.things) {
    const Thing& first = beside.front();
    const bool isLikeBefore =
        before && before->kind == Kind::Drop && first.kind == Kind::Drop && first.item == before->item;
    // Drops of the same item in a row share one group. With hints 21, 22 and 23 for them and 24 as
    // the end, the record lists 21, 22, 23.
    if (!isLikeBefore) some.emplace_back();
    for (const Thing& thing : beside)
      if (thing.hint >= 0 && !Has(last, thing.hint)) some.back().push_back(thing.hint);
    before = &first;
  }
  for (const std::vector<int>& ids : some)
    if (ids.size() > 1) anyOrder.push_back({row.hints.back(), ids, false});
  if (last.size() > 1) anyOrder.push_back({row.hints.back(), last, true});
}

void Hints::Order() {
  std::vector<std::pair<int, bool>> before;
  for (const int id : table.order) {
    // Runs from the ordered hint to the next opener, and stops before the spare ones. On the way,
    // hints of type "Solving" without help get the same conditions as the ordered one.
    for (size_t i = static_cast<size_t>(Find(id) - hints.data()); i < rooms.back(); ++i) {
      Hint& hint = hints[i];
      if (hint.id != id && hint.isOpener) break;
      if (hint.id == id || (hint.type == std::string("Solving") && hint.help < 0))
        hint.first.insert(hint.first.end(), before.begin(), before.end());
    }
    // Added after the loop, so a hint never waits for itself: with the order 10, 20, 30, the last
    // waits for 10 and 20.
    before.emplace_back(id, true);
  }
  hints.push_back({.id = leadsOn, .next = nextOpen, .completes = {leadsOn}});
  // Waits for the whole order, so the first open one of it can be found from anywhere through
  // leadsOn.
  hints.push_back({.id = nextOpen, .first = before});
}

int Hints::OfStep(const Table& table, const Row& row, size_t place, const Thing& thing) {
  if (thing.hint >= 0 || thing.kind != Kind::Auto) return thing.hint;
  // An automatic thing without a hint borrows one from what comes before it. At the start of a row
  // that is the first of several openers; a single opener gives -1.
  if (place == 0) return row.hints.size() > 1 ? row.hints[0] : -1;
  const Thing* before = &row.things[place - 1].back();
  // If the step before leads into an inner view, its last thing is what really came before, and
  // that may be null.
  if (const Row* inner = InnerView(table, *before)) before = LastOf(*inner);
  return before && before->IsBoard() ? before->hint : -1;
}

Json Hints::Write() const {
  Json list = Json::array();
  for (const Hint& hint : hints) {
    Json record = {{"UniqueID", hint.id}, {"HintType", hint.type}, {"NextHintID", hint.next}};
    if (!hint.button.empty()) record["Button"] = hint.button;
    if (hint.item >= 0) {
      record["InventoryObjectUniqueID"] = hint.item;
      // An item can be used from any room, so its hint also names the record that leads on to the
      // next open thing.
      record["RedirectHintID"] = leadsOn;
    }
    if (hint.help >= 0) record["SolvingHintID"] = hint.help;
    if (hint.back >= 0) record["BackHintID"] = hint.back;
    if (!hint.completes.empty()) record["OrderIDs"] = hint.completes;
    if (hint.isLast) record["IsLast"] = true;
    if (hint.isClose) record["IsClose"] = true;
    if (hint.id == leadsOn) record["IsCompleted"] = true;
    if (!hint.first.empty()) {
      record["UseRedirectHints"] = true;
      for (const auto& [id, isElsewhere] : hint.first)
        record["RedirectHints"].push_back({{"HintID", id}, {"IsRedirect", isElsewhere}});
    }
    list.push_back(record);
  }
  return list;
}

// Each number is the place in Write's list where a room begins, and the last is where the rooms
// end. With 3 hints in room 0, none in room 1 and 2 in room 2, the list is 0, 3, 3, 5.
Json Hints::WriteRooms() const { return rooms; }

Json Hints::WriteAnyOrder() const {
  Json list = Json::array();
  for (const AnyOrder& some : anyOrder)
    list.push_back({{"Opener", some.opener}, {"Hints", some.hints}, {"EndsView", some.endsView}});
  return list;
}
