/*
 * Builds the objects of a level's scene from the rows of its table and notes which of them each
 * step or taken piece hides and shows. The constructor does it all in fixed passes; whoever writes
 * the level then reads paths from the maps it has filled. Rooms, close-ups, panels and parked
 * items grow as separate trees, while the maps find an object again by its row, thing or group.
 * What is to appear later starts out inactive, and its path goes into looks for the thing that
 * brings it out. Later passes look up what earlier ones have entered, so their order matters.
 */
#include "Layout.h"

#include <algorithm>
#include <array>

#include "Boards.h"
#include "Calls.h"

using Kind = Thing::Kind;

namespace {

// Rooms without a picture take these in turn: with five colours the sixth room, index 5, begins
// again with "wall".
constexpr const char* wallColors[] = {"wall", "sky", "paper", "olive", "wallShade"};

// Where boxes lie until the scene places them: in a room clear of bar, HUD and hint button, in a view clear of its
// middle, where boards lie and items are dropped.
using Place = std::array<int, 2>;
// Six rows of six make 36 places: y runs from 240 down to -220 in steps of 92, x from -415 to 435
// in steps of 170.
std::vector<Place> PlacesInRoom() {
  std::vector<Place> places;
  for (int y = 240; y >= -220; y -= 92)
    for (int x = -415; x <= 435; x += 170) places.push_back({x, y});
  return places;
}
// The rows at 240 and 162 have six places each. The four below keep only x = -360 and 360, since
// 216 is still within the 220 left free. With the three at y = -240 that makes 12 + 8 + 3 = 23.
std::vector<Place> PlacesInView() {
  std::vector<Place> places;
  for (int y = 240; y >= -150; y -= 78)
    for (const int x : {-360, -216, -72, 72, 216, 360})
      if (y > 120 || std::abs(x) > 220) places.push_back({x, y});
  for (const int x : {-144, 0, 144}) places.push_back({x, -240});
  return places;
}

}  // namespace

Layout::Layout(const Table& table, const std::map<int, Group>& groups, const Own& own)
    : table(table), groups(groups), own(own) {
  // Views come before openers because an opener may lie in a close-up whose row stands later in
  // the table. Things come after openers and animators: a Go or Film takes up an opener, and the
  // aim of a Drop goes into the animated object, both through at(), which throws when there is
  // none. Effects need the names of the things, and AddAfterwards reads what the steps hide by
  // then.
  AddRooms();
  for (const Row& row : table.rows) AddView(row);
  for (const Row& row : table.rows) AddOpener(row);
  for (const Row& row : table.rows) AddAnimators(row);
  for (const Row& row : table.rows) AddThings(row);
  AddParked();
  table.Each([this](const Row&, const Thing& thing) { ApplyEffects(thing); });
  for (const Row& row : table.rows) AddAfterwards(row);
}

// How a thing looks: its picture, or a box with its name

Json Layout::NextPlace(const SceneObject& object) {
  static const std::vector<Place> inRoom = PlacesInRoom(), inView = PlacesInView();
  // Places are counted for each room or view, so this climbs past the objects in between, such as
  // "after-" ones, to the nearest area entered in taken. Whatever is drawn must lie beneath such
  // an area, or the climb has no end to reach.
  const SceneObject* area = object.parent;
  while (!taken.contains(area)) area = area->parent;
  const std::vector<Place>& places = area->parent == &rooms ? inRoom : inView;
  // When all places are used it starts over: the 24th object drawn in a view gets the first of its
  // 23 places again.
  const Place& place = places[taken[area]++ % places.size()];
  return {place[0], place[1]};
}

void Layout::Draw(SceneObject& object, const std::string& picture, const std::string& label, const char* color) {
  // The place is used up before a picture is looked for. So when one thing gets its drawing, the
  // boxes after it stay where they were.
  object.keys["at"] = NextPlace(object);
  if (const std::string file = own.Picture(picture); !file.empty()) {
    object.keys["picture"] = file;
    return;
  }
  object.keys["part"] = "box";
  object.keys["picture"] = {{"color", color}};
  object.keys["with"] = {{"Text", {{"text", label}}}};
}

// Rooms and views

void Layout::AddRooms() {
  for (size_t i = 0; i < table.rooms.size(); ++i) {
    const std::string name = "room" + std::to_string(i), picture = own.Picture(table.rooms[i].name);
    SceneObject& room = rooms.Add(name);
    taken[&room] = 0;
    if (i > 0) room.Hide();
    if (picture.empty()) {
      room.keys["picture"] = {{"color", wallColors[i % std::size(wallColors)]}, {"opaque", true}};
      room.Add("label", {{"at", {0, -310}}, {"size", {600, 50}}, {"text", {{"text", table.rooms[i].name}}}});
    } else {
      room.keys["picture"] = {{"picture", picture}, {"opaque", true}};
    }
    // Each room has a layer of close-ups at the same index, because AddView picks the layer by
    // row.room.
    closeUps.Add(name, {{"active", false}});
  }
}

void Layout::AddView(const Row& row) {
  if (!row.IsView()) {
    // A row without a view of its own stands for its room, so the later passes can ask views for
    // any row.
    views[&row] = &RoomOf(row);
    return;
  }
  const bool isPanel = row.kind == Row::Kind::Panel;
  SceneObject& layer = isPanel ? panels : *closeUps.children[static_cast<size_t>(row.room)];
  SceneObject& view = layer.Add((isPanel ? "P" : "Z") + std::to_string(row.id), {{"part", "close-up"}});
  if (const std::string picture = own.Picture("close-" + row.name); !picture.empty()) view.keys["picture"] = picture;
  views[&row] = &view;
  taken[&view] = 0;
}

void Layout::AddOpener(const Row& row) {
  const bool isPanel = row.kind == Row::Kind::Panel, isArrow = row.kind == Row::Kind::Arrow;
  // A panel that belongs to an item gets no opener; Writer::Panels names the item instead.
  if ((!row.IsView() && !isArrow) || (isPanel && table.ItemOfPanel(row.id))) return;
  SceneObject& place = row.outer < 0 ? RoomOf(row) : *views.at(table.CloseUp(row.outer));
  SceneObject& in = row.in.empty() ? place : OfScript(place, row.in);
  const std::string name = isArrow ? row.name : (isPanel ? "TP" : "T") + std::to_string(row.id);
  SceneObject& opener = in.Add(name, {{"button", true}});
  if (isArrow) opener.keys["button"] = {{"click", "BaseLevelManager.ChangeToBG(" + std::to_string(row.id) + ")"}};
  Draw(opener, row.name, isArrow ? row.name + " → " + std::to_string(row.id) : row.name, isArrow ? "olive" : "sky");
  // Entered by name as well, so that effects can show or hide a close-up's opener as "T12", for
  // row 12, or an arrow by the name of its row.
  openers[&row] = named[name] = &opener;
  if (!row.behind.empty()) Cover(place, row.behind, opener);
}

// Steps

void Layout::AddAnimators(const Row& row) {
  // Collects the groups whose last step lies in this row, so a group that runs through several
  // rows is animated where it ends. The test compares addresses: the groups must point into this
  // very table, not into a copy of it.
  std::vector<std::pair<int, const Group*>> ending;
  for (const Beside& some : row.things)
    for (const Thing& thing : some)
      if (thing.IsStep())
        if (const Group& group = groups.at(thing.group); group.last == &thing) ending.emplace_back(thing.group, &group);
  for (const auto& [id, group] : ending) {
    Json clips = Json::array();
    // The clips are s0, s1 and so on, one for each step; Writer::StepOf names them by the same
    // index.
    for (size_t i = 0; i < group->steps.size(); ++i)
      clips.push_back({{"name", "s" + std::to_string(i)}, {"length", 0.6}});
    // In a view the last of these groups is played on the view itself, and the others get objects
    // of their own. If groups 3 and 5 end in one close-up, in that order, 3 has g3 and 5 has the
    // view. In a room each group gets its own object.
    SceneObject* object = views.at(&row);
    if (!row.IsView() || id != ending.back().first) {
      const std::string name = "g" + std::to_string(id);
      object = &object->AddFirst(name, {{"size", {300, 200}}});
      // In a view items may be let go anywhere: it hears for all that lies in it.
      if (!row.IsView() && std::ranges::any_of(group->steps, [](const Step& s) { return s.thing->kind == Kind::Drop; }))
        object->keys["picture"] = {{"color", "none"}, {"touch", true}};
    }
    object->keys["animator"] = {{"clips", clips}};
    object->keys["components"]["AnimationController"] = row.IsView() ? Json::object() : Json{{"IsBG", true}};
    animated[id] = object;
  }
}

// Things

void Layout::AddThings(const Row& row) {
  for (size_t place = 0; place < row.things.size(); ++place)
    for (const Thing& thing : row.things[place]) AddThing(row, Before(row, place), thing);
  // What a board covers must not lie under it any more.
  for (size_t place = 1; place < row.things.size(); ++place)
    for (const Thing& step : row.things[place])
      for (const Thing& board : row.things[place - 1])
        if (step.IsStep() && board.IsBoard()) looks[&step].hide.push_back(objects.at(&board)->Path());
}

// Makes or finds the object of a thing and enters it in objects, named and aims. Where no object
// is set, as for a Drop or for a button that its board already has, it returns early, and
// objects.at() would throw for that thing later.
void Layout::AddThing(const Row& row, const std::vector<const Thing*>& before, const Thing& thing) {
  SceneObject& view = *views.at(&row);
  SceneObject& in = thing.in.empty() ? view : OfScript(view, thing.in);
  SceneObject* object = nullptr;
  switch (thing.kind) {
    case Kind::Click:
    case Kind::Exit: {
      if (thing.IsOfBoard()) {
        aims[&thing] = thing.name;
        break;
      }
      object = &Put(in, before, thing.name, {{"button", true}});
      if (thing.kind == Kind::Exit) object->keys["button"] = {{"click", CallsOf(thing, table.level)}};
      // The button goes away with its own click. By this entry AddAfterwards also finds who brings
      // out a "-done" picture for it.
      if (thing.kind == Kind::Click) looks[&thing].hide.push_back(object->Path());
      Draw(*object, thing.name, thing.name, "orange");
      break;
    }
    case Kind::Take: {
      const std::string& name = table.FindItem(thing.item)->name;
      object = &Put(in, before, thing.PieceName(), {{"button", true}});
      if (const Json calls = CallsOf(thing, table.level); !calls.empty()) object->keys["button"] = {{"click", calls}};
      Draw(*object, "item-" + name, name, "gold");
      break;
    }
    // With a negative help the hint points at the board's how button; otherwise it points at the
    // board as a whole, by the default further down.
    case Kind::Lock:
    case Kind::Solve:
      object = &Put(in, before, thing.name, Boards(table, own).Write(thing));
      if (thing.help < 0) aims[&thing] = object->Path() + "/host/buttons/how/aim";
      break;
    case Kind::Puzzle:
    case Kind::Hunt: {
      // The board itself is an object at the top of the part, added by WritePart, hence the path
      // that begins with "/". Only the button that opens it lies in the view.
      const char* call =
          thing.kind == Kind::Puzzle ? ": PuzzleManager.PuzzleOpen()" : ": HiddenGameManager.HiddenGameOpen()";
      object = &Put(in, before, "open-" + thing.name, {{"button", {{"click", "/" + thing.name + call}}}});
      Draw(*object, thing.name, thing.name, "plum");
      aims[&thing] = object->Add("aim", {{"part", "hint-aim"}}).Path();
      break;
    }
    // A drop has no button of its own, so its aim hangs in the object that its group animates. The
    // hint's number in the name keeps the aims of several drops apart.
    case Kind::Drop:
      if (thing.hint >= 0)
        aims[&thing] = animated.at(thing.group)->Add("aim" + std::to_string(thing.hint), {{"part", "hint-aim"}}).Path();
      break;
    // The opener of that view exists already and is used as it is; its click is replaced only when
    // there are calls to make.
    case Kind::Go:
      object = openers.at(table.CloseUp(thing.view));
      if (const Json calls = CallsOf(thing, table.level); !calls.empty()) object->keys["button"] = {{"click", calls}};
      break;
    case Kind::Film:
      openers.at(&row)->Hide();
      break;
    default:
      break;
  }
  if (!object) return;
  // What the scene adds to a close-up, such as an open drawer, lies behind what appears or is taken there.
  if (row.IsView() && (!before.empty() || thing.IsPiece() || thing.IsBoard()))
    for (SceneObject* front = object; front != &view; front = front->parent) front->keys["front"] = true;
  objects[&thing] = object;
  named[thing.name.empty() ? object->name : thing.name] = object;
  // Cases with a better target have set it by now; for the rest the hint points at the object
  // itself.
  if (!aims.contains(&thing)) aims[&thing] = object->Path();
  // The cover waits for the same things as what lies behind it, or it would be seen too early.
  if (!thing.behind.empty()) Cover(Waiting(view, before), thing.behind, *object);
}

// Hidden until all that comes before it is done: by itself, or within one object for each of several.
SceneObject& Layout::Put(SceneObject& in, const std::vector<const Thing*>& before, const std::string& name, Json keys) {
  // With nothing before it, Waiting returns the parent unchanged, and the object is there from the
  // start.
  if (before.size() != 1) return Waiting(in, before).Add(name, std::move(keys));
  SceneObject& object = in.Add(name, std::move(keys));
  object.Hide();
  looks[before[0]].show.push_back(object.Path());
  return object;
}
// After steps 0 and 1 of group 3 an object lies in after-3-0/after-3-1 and is seen only when both
// are active. An object that is present already is used again and its path isn't entered twice, so
// things that wait for the same steps share it.
SceneObject& Layout::Waiting(SceneObject& in, const std::vector<const Thing*>& before) {
  SceneObject* inner = &in;
  for (const Thing* thing : before) {
    const std::string name =
        "after-" +
        (thing->IsPiece() ? thing->PieceName() : std::to_string(thing->group) + "-" + std::to_string(thing->step));
    SceneObject* present = inner->Child(name);
    inner = present ? present : &inner->Add(name, {{"active", false}});
    if (!present) looks[thing].show.push_back(inner->Path());
  }
  return *inner;
}

// Objects that the level's script shows and hides

SceneObject& Layout::OfScript(SceneObject& in, const std::string& name) {
  // Several things may name the same object: the first makes it, and the others go into it.
  SceneObject* present = in.Child(name);
  return *(named[name] = present ? present : &in.Add(name, {{"active", false}}));
}
void Layout::Cover(SceneObject& in, const std::string& name, const SceneObject& below) {
  SceneObject& cover = in.Add(name);
  Draw(cover, name, name, "grey");
  if (below.keys.contains("front")) cover.keys["front"] = true;
  // Replaces the place that Draw has just given: the cover lies on the very thing it hides.
  cover.keys["at"] = below.Path();
  // Whoever presses it reads what must be done first.
  cover.keys["components"]["OnClickShowText"] = {{"hintText", "QM_L" + table.level + "_Say_" + name},
                                                 {"canShowText", true}};
  named[name] = &cover;
}

// An item that is taken nowhere still needs a button to refer to: Writer::Items names it by path,
// such as parking/i7 for item 7.
void Layout::AddParked() {
  for (const Item& item : table.items) {
    bool isTaken = false;
    table.Each([&](const Row&, const Thing& thing) { isTaken |= thing.kind == Kind::Take && thing.item == item.id; });
    if (!isTaken)
      parking.Add("i" + std::to_string(item.id),
                  {{"active", false}, {"size", {75, 75}}, {"picture", {{"color", "none"}}}, {"button", true}});
  }
}

// What steps change

void Layout::ApplyEffects(const Thing& thing) {
  SceneObject *shown = nullptr, *hidden = nullptr;
  for (const Effect& effect : thing.effects) {
    const bool isShown = effect.kind == Effect::Kind::Show;
    if (!isShown && effect.kind != Effect::Kind::Hide) continue;
    // A name that isn't entered is no error: the text of the effect then goes into the lists as a
    // path of its own.
    const auto found = named.find(effect.text);
    SceneObject* const object = found == named.end() ? nullptr : found->second;
    // What a step is to show must be hidden until then.
    if (object && isShown) object->Hide();
    if (thing.IsStep() || thing.IsPiece())
      (isShown ? looks[&thing].show : looks[&thing].hide).push_back(object ? object->Path() : effect.text);
    SceneObject*& first = isShown ? shown : hidden;
    if (!first) first = object;
  }
  const auto isOpener = [this](const SceneObject* object) {
    return std::ranges::any_of(openers, [object](const auto& entry) { return entry.second == object; });
  };
  // When one opener makes way for another, say a closed chest for an open one, the new one lies
  // where the old one lay. Only the first object shown and the first hidden count, and both must
  // have the same parent.
  if (isOpener(shown) && isOpener(hidden) && shown->parent == hidden->parent) shown->keys["at"] = hidden->Path();
}

// "chest-done", "cloth-done"
void Layout::AddAfterwards(const Row& row) {
  const Thing* last = nullptr;
  const Beside* together = nullptr;  // it lies in
  // Adds the "-done" picture above an object and has it shown by the thing whose look hides that
  // object; the step handed in counts only when no look does. Without a picture or a step nothing
  // is added.
  const auto add = [&](const std::string& name, SceneObject& before, const Thing* step) -> SceneObject* {
    const std::string picture = own.Picture(name + "-done");
    if (picture.empty()) return nullptr;
    for (const auto& [thing, look] : looks)
      if (std::ranges::count(look.hide, before.Path())) step = thing;
    if (!step) return nullptr;
    // What lies in an open drawer is seen in it.
    SceneObject& after = before.AddAbove(
        Own::FileName(name) + "-done",
        {{"active", false}, {"at", before.Path()}, {"picture", {{"picture", picture}, {"passes", true}}}});
    looks[step].show.push_back(after.Path());
    return &after;
  };
  for (const Beside& some : row.things)
    for (const Thing& thing : some) {
      if (!thing.name.empty() && objects.contains(&thing)) add(thing.name, *objects.at(&thing), nullptr);
      // After steps in any order what lies behind them is the end.
      const bool isOrdered = last && last->IsStep() && (together->size() == 1 || together == &some);
      // After a single step a piece doesn't move the end: a chest that one step opens is done
      // then, not once it is emptied. After two steps side by side, a piece in a later place waits
      // for both and becomes the end.
      if (thing.IsStep() || (thing.IsPiece() && !isOrdered)) {
        last = &thing;
        together = &some;
      }
    }
  if (!row.IsView() || !openers.contains(&row)) return;
  // The opener stays, to be pressed again: only its picture makes room, or it would look out behind the new one.
  SceneObject& opener = *openers.at(&row);
  if (SceneObject* const after = add(row.name, opener, last))
    after->keys["components"]["Moments"] = {{"enabled", opener.Path() + ": Picture.SetAlpha(0)"},
                                            {"disabled", opener.Path() + ": Picture.SetAlpha(1)"}};
}
