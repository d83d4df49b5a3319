/*
 * Turns the table and its groups of steps into the JSON text of a level's scene part. WritePart
 * creates a Writer, which lays out the scene and the hints as it is constructed; its methods then
 * only read them and write records. Level gathers the object trees and the lists for the managers,
 * and these refer to objects by the paths that Layout has settled. Puzzles and hunts follow as
 * objects of their own, and the hint manager comes last.
 */
#include "Part.h"

#include <algorithm>

#include "Boards.h"
#include "Calls.h"
#include "Hints.h"
#include "Layout.h"

using Kind = Thing::Kind;

namespace {

class Writer {
 public:
  Writer(const Table& table, const std::map<int, Group>& groups, const Own& own)
      : table(table),
        groups(groups),
        own(own),
        text("QM_L" + table.level + "_"),
        boards(table, own),
        layout(table, groups, own),
        hints(table, layout) {}

  Json Level() const;
  Json HintManager() const;

 private:
  Json CloseUps() const;
  Json Panels() const;
  Json Animations() const;
  Json StepOf(const Step& step, size_t number) const;
  bool OpensWay(const Thing& thing) const;
  Json Items() const;
  std::string Sprite(const Item& item) const;
  Json HelpPages() const;
  Json WhenOpened(const Row& row) const;

  // Members are initialised in the order in which they stand here. Hints is handed the layout, so
  // it must stay below it. The table, the groups and Own are only referred to and have to outlive
  // the Writer.
  const Table& table;
  const std::map<int, Group>& groups;
  const Own& own;
  const std::string text;  // what the keys of its texts begin with
  const Boards boards;
  const Layout layout;
  const Hints hints;
};

// Looking is all: that completes the hint which leads here.
Json Writer::WhenOpened(const Row& row) const {
  // Stays empty for a view without a Seen thing, and opening it then calls nothing.
  Json calls = Json::array();
  for (const Beside& some : row.things)
    for (const Thing& thing : some)
      if (thing.kind == Kind::Seen) {
        calls = CallsOf(thing, table.level);
        for (const int id : row.hints)
          calls.push_back("BaseHintManager.CompleteGivenHints(" + std::to_string(id) + ")");
      }
  return calls;
}

Json Writer::CloseUps() const {
  Json list = Json::array();
  for (const Row& row : table.rows)
    if (row.kind == Row::Kind::CloseUp)
      list.push_back({{"Name", row.name},
                      {"UniqueID", row.id},
                      {"CanClick", true},
                      {"TriggerButton", layout.openers.at(&row)->Path()},
                      {"ZoomShotObject", layout.views.at(&row)->Path()},
                      {"OnZoomShotOpened", WhenOpened(row)}});
  return list;
}

Json Writer::Panels() const {
  Json list = Json::array();
  for (const Row& row : table.rows) {
    if (row.kind != Row::Kind::Panel) continue;
    Json panel = {{"UniqueID", row.id},
                  {"CanClick", true},
                  {"ShowAnimation", true},
                  {"InnerPanel", layout.views.at(&row)->Path()},
                  {"OnInnerPanelOpened", WhenOpened(row)}};
    // Layout has made no opener for the panel of an item, so asking for one here would throw.
    if (const Item* item = table.ItemOfPanel(row.id))
      panel["InventoryObjectUniqueID"] = item->id;
    else
      panel["TriggerButton"] = layout.openers.at(&row)->Path();
    // The key is left out for a row without hints, as back() needs at least one.
    if (!row.hints.empty()) panel["InnerPanelHintID"] = row.hints.back();
    list.push_back(panel);
  }
  return list;
}

Json Writer::StepOf(const Step& step, size_t number) const {
  const Thing& thing = *step.thing;
  const std::string name = "s" + std::to_string(number);
  Json record = {{"UniqueID", number}, {"TriggerName", name}, {"AnimationClip", name}};
  // Finds the place by address: things side by side lie in one block of memory, so the thing is
  // between the first and the last of its own. The step must therefore point into its own row, or
  // the search runs past the end.
  size_t place = 0;
  while (&thing < &step.row->things[place].front() || &thing > &step.row->things[place].back()) ++place;
  record["HintUniqueID"] = Hints::OfStep(table, *step.row, place, thing);
  // What the place lacks is also said to whoever brings a thing for a later step.
  const std::string caption = text + "Say_" + std::to_string(thing.group) + "_" + std::to_string(number);
  const std::vector<Step>& steps = groups.at(thing.group).steps;
  // Looks from this step onwards, itself included. In a group of click, drop, click the steps 0
  // and 1 have a drop to come, and step 2 has none.
  const bool isAwaited = std::any_of(steps.begin() + static_cast<long>(number), steps.end(),
                                     [](const Step& later) { return later.thing->kind == Kind::Drop; });
  // Whether a step is armed goes under another key for each kind: CanClick, CanDragDrop, or
  // CanPlay for what is neither clicked nor dropped on.
  if (thing.kind == Kind::Click) {
    record["AnimationTriggerType"] = "Clicking";
    record["TriggerButton"] = layout.objects.at(&thing)->Path();
    record["CanClick"] = step.isArmed;
    if (isAwaited) record["LocalizationText"] = caption;
  } else if (thing.kind == Kind::Drop) {
    record["AnimationTriggerType"] = "DragDrop";
    record["InventoryUniqueID"] = thing.item;
    record["CanDragDrop"] = step.isArmed;
    record["CanShowText"] = !thing.byScript;
    record["LocalizationText"] = caption;
  } else {
    record["CanPlay"] = step.isArmed;
  }
  // A step that hides and shows nothing may have no entry, so it is searched for; at() would
  // throw.
  if (const auto look = layout.looks.find(&thing); look != layout.looks.end())
    record["InteractionState"] = {{"objectsToHide", look->second.hide}, {"objectsToShow", look->second.show}};
  // The last argument tells the two apart: without it come the calls for the start, with true
  // those for the end.
  record["OnStarted"] = CallsOf(thing, table.level);
  record["OnCompleted"] = CallsOf(thing, table.level, true);
  // Arming the next step goes first, so a step that does so never closes the close-up, even if it
  // opens a way. Otherwise only a step in the last place of a row that isn't a panel closes it.
  if (step.armsNext) {
    record["DoNextOnComplete"] = "CanDoNextAnim";
  } else if (step.row->kind != Row::Kind::Panel && place + 1 == step.row->things.size() && OpensWay(thing)) {
    record["DoNextOnComplete"] = "CloseZS";
    // As long as the clip that Layout gives each step.
    record["DelayTime"] = 0.6;
  }
  return record;
}

// Whoever has opened a way sees where it leads: no close-up stays in front of it.
bool Writer::OpensWay(const Thing& thing) const {
  // An effect opens a way if it shows an arrow. The two are matched by name, so the effect must
  // spell it exactly as the arrow's row does.
  return std::ranges::any_of(thing.effects, [this](const Effect& effect) {
    return effect.kind == Effect::Kind::Show && std::ranges::any_of(table.rows, [&](const Row& row) {
             return row.kind == Row::Kind::Arrow && row.name == effect.text;
           });
  });
}

Json Writer::Animations() const {
  Json list = Json::array();
  for (const auto& [id, group] : groups) {
    Json steps = Json::array();
    // The index becomes the step's id and the number of its clip, so the steps must be in the
    // order in which Layout counted them.
    for (size_t i = 0; i < group.steps.size(); ++i) steps.push_back(StepOf(group.steps[i], i));
    list.push_back({{"UniqueID", id},
                    {"FollowOrder", group.followsOrder},
                    {"Animator", layout.animated.at(id)->Path()},
                    {"AnimationTypes", steps}});
  }
  return list;
}

Json Writer::Items() const {
  Json list = Json::array();
  for (const Item& item : table.items) {
    Json pieces = Json::array();
    int drops = 0;
    // One pass both counts the drops that use the item and collects the places where it is taken.
    // The count comes before the return, which leaves out all that isn't a Take of this item.
    table.Each([&](const Row& row, const Thing& thing) {
      drops += thing.kind == Kind::Drop && thing.item == item.id;
      if (thing.kind != Kind::Take || thing.item != item.id) return;
      Json piece = {{"Name", item.name},
                    {"UniqueID", std::max(thing.piece, 0)},
                    {"CanClick", true},
                    {"TriggerButton", layout.objects.at(&thing)->Path()}};
      if (!row.IsView()) piece["FromBG"] = true;
      if (const Json calls = CallsOf(thing, table.level, true); !calls.empty()) piece["OnCollected"] = calls;
      if (const auto look = layout.looks.find(&thing); look != layout.looks.end()) {
        piece["IsChangeVisual"] = true;
        piece["InteractionState"] = {{"objectsToHide", look->second.hide}, {"objectsToShow", look->second.show}};
      }
      pieces.push_back(piece);
    });
    // An item that is taken nowhere gets the button that Layout::AddParked has made for it. So
    // there is at least one piece, and the division below has no zero to fear.
    if (pieces.empty())
      pieces.push_back(
          {{"Name", item.name}, {"UniqueID", 0}, {"TriggerButton", "parking/i" + std::to_string(item.id)}});
    // The drops of a kind are shared out among its pieces.
    const int count = static_cast<int>(pieces.size());
    // Rounds up for the first pieces: 5 drops over 2 pieces give (5 + 1) / 2 = 3 and (5 + 0) / 2 =
    // 2. A piece lasts for at least one use, even where there are more pieces than drops.
    for (int i = 0; i < count; ++i)
      pieces[static_cast<size_t>(i)]["ObjectLifeTime"] = std::max(1, (drops + count - 1 - i) / count);
    Json kind = {{"Name", item.name},      {"UniqueID", item.id},
                 {"Sprite", Sprite(item)}, {"LocalizationText", text + "Item_" + std::to_string(item.id)},
                 {"TotalCount", count},    {"Collectables", pieces}};
    if (item.panel >= 0)
      kind.update({{"HasInnerPanel", true}, {"InnerPanelIDToOpen", item.panel}, {"ShowInnerPanelIcon", true}});
    list.push_back(kind);
  }
  return list;
}

// One that isn't drawn yet is known by the last digit of its number.
std::string Writer::Sprite(const Item& item) const {
  const std::string picture = own.Picture("item-" + item.name);
  return picture.empty() ? "art/ui/digit-" + std::to_string(item.id % 10) + ".png" : picture;
}

// First how each riddle is solved, then how it works.
Json Writer::HelpPages() const {
  Json pages = Json::array();
  // The kinds are the outer loop, so with three riddles pages 0 to 2 are the "help-" ones and 3 to
  // 5 the "how-" ones, each time in the order of boards.pages.
  for (const char* kind : {"help-", "how-"})
    for (const Thing* riddle : boards.pages) {
      const std::string name = kind + riddle->name;
      std::string picture = own.Picture(name);
      // Locks share one "how-lock" picture unless there is one for the riddle itself. The
      // std::string makes this compare the text, where two plain pointers would compare addresses.
      if (picture.empty() && riddle->kind == Kind::Lock && kind == std::string("how-"))
        picture = own.Picture("how-lock");
      Json page = {{"name", name}, {"active", false}, {"size", {800, 560}}};
      if (picture.empty()) {
        page["picture"] = {{"color", "paper"}};
        page["children"] = {{{"name", "label"}, {"text", {{"text", name + " " + riddle->code}}}}};
      } else {
        page["picture"] = picture;
      }
      pages.push_back(page);
    }
  return pages;
}

Json Writer::Level() const {
  Json roomPaths = Json::array(), layers = Json::array(), pages = Json::array();
  for (const auto& room : layout.rooms.children) roomPaths.push_back(room->Path());
  for (const auto& layer : layout.closeUps.children) layers.push_back(layer->Path());
  const Json help = HelpPages();
  // The paths take their names from the finished pages, so this list and the pages keep the same
  // order.
  for (const Json& page : help) pages.push_back("solvingHints/pages/" + page["name"].get<std::string>());
  // Level "912" has the ID 12.
  Json hosts = {{"LevelID", std::atoi(table.level.c_str()) - 900}};
  // Each of these lists comes into being with its first entry; a level without riddles, puzzles or
  // hunts has no such key at all.
  for (const Thing* riddle : boards.riddles)
    hosts["SolvingManagers"].push_back(layout.objects.at(riddle)->Path() + "/host");
  // These lie at the top of the part, where WritePart adds them, not inside the level; the buttons
  // in the views open them by the same path.
  for (const Thing* puzzle : boards.puzzles) hosts["PuzzleManagers"].push_back("/" + puzzle->name);
  for (const Thing* hunt : boards.hunts) hosts["HiddenGameManagers"].push_back("/" + hunt->name);
  int steps = 0;
  // Progress is counted in steps and pieces; a thing that is both adds only 1, because || gives a
  // single true.
  table.Each([&](const Row&, const Thing& thing) { steps += thing.IsStep() || thing.IsPiece(); });
  return {{"part", "level"},
          {"with",
           {{"BaseLevelManager", {{"CurrentLevelName", table.level}, {"BGs", roomPaths}, {"ZoomShots", layers}}},
            {"rooms:", {{"children", layout.rooms.WriteChildren()}}},
            {"closeUps:", {{"children", layout.closeUps.WriteChildren()}}},
            {"panels:", {{"children", layout.panels.WriteChildren()}}},
            {"parking:", {{"children", layout.parking.WriteChildren()}}},
            {"solvingHints/pages:", {{"children", help}}},
            {"SolvingHintPanelManager", {{"SolvingHints", pages}}},
            {"MainContainerLevelManager", hosts},
            {"ProgressManager", {{"totalObjectCount", steps}}},
            {"NewZoomShotManager", {{"ZoomShots", CloseUps()}}},
            {"NewInnerPanelManager", {{"InnerPanels", Panels()}}},
            {"AnimationManager", {{"Animations", Animations()}}},
            {"NewInventoryObjectManager", {{"InventoryObject", Items()}}}}}};
}

// Always the same but for the number of the level in the component's name and the lists that Hints
// writes.
Json Writer::HintManager() const {
  return {{"name", "hintManager"},
          {"soundSource", Json::object()},
          {"components",
           {{"AudioManager",
             {{"AudioClips", {"sounds/hint-press.wav", "sounds/guide-open.wav", "sounds/guide-close.wav"}}}},
            {"HintManager_" + table.level,
             {{"AudioManager", "."},
              {"HintButton", "hintButton/press"},
              {"HintGameObject", "pointers/ring"},
              {"HandGameObject", "pointers/hand"},
              {"HideHintButtons", {"buttons/phoneUp"}},
              {"HintBGStartIndex", hints.WriteRooms()},
              {"HintClueObjects", hints.Write()},
              {"AnyOrder", hints.WriteAnyOrder()}}}}}};
}

}  // namespace

std::string WritePart(const Table& table, const std::map<int, Group>& groups, const Own& own) {
  const Writer writer(table, groups, own);
  // A second Boards from the same table, since the Writer keeps its own private.
  const Boards boards(table, own);
  Json objects = Json::array({writer.Level()});
  for (const auto& some : {boards.puzzles, boards.hunts})
    for (const Thing* board : some) objects.push_back(boards.Write(*board));
  objects.push_back(writer.HintManager());
  return Json{{"objects", objects}}.dump(1) + "\n";
}
