/*
 * Turns lines of text into hints for a hint manager, in two ways of writing. Both split the text
 * with LinesOf, start from NewHint, read a two-letter code that chooses the type, and let
 * ReadRedirects add the ids behind the first comma. Read and ReadOther differ in where the code
 * stands, how strict they are with arguments and how they fill OrderIDs. Hints for items and
 * panels are also tied to the step or panel that their arguments name, so those must exist before
 * the text is read.
 */
#include "levels/HintText.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/story/AnimationManager.h"
#include "level/views/InnerPanelManager.h"

namespace QM_Common {

namespace {

constexpr size_t none = std::string_view::npos;

std::string InCapitals(std::string_view text) {
  std::string capitals(text);
  // toupper needs a value that fits an unsigned char, and a plain char may be negative beyond
  // ASCII. The length stays the same, so a place found in the capitals also holds in the original
  // text.
  std::ranges::transform(capitals, capitals.begin(),
                         [](unsigned char c) { return static_cast<char>(std::toupper(c)); });
  return capitals;
}

// None for what is no number. Empty pieces don't count.
std::vector<std::optional<int>> Numbers(std::string_view text) {
  std::vector<std::optional<int>> numbers;
  for (size_t begin = 0; begin < text.size();) {
    const size_t end = std::min(text.find(',', begin), text.size());
    int value = 0;
    const bool isNumber = engine::ReadWhole(engine::Trimmed(text.substr(begin, end - begin)), value);
    // A piece that is no number keeps its place as an empty entry, so callers can tell it from a
    // missing one: "2,,0" gives 2 and 0, "2,x" gives 2 and nothing.
    if (end > begin) numbers.push_back(isNumber ? std::optional(value) : std::nullopt);
    begin = end + 1;
  }
  return numbers;
}

// The two letters that say what a hint points at stand before the first mark.
std::string CodeOf(std::string_view line) {
  // A mark that is missing counts as the largest number, so min picks the one that is there. In
  // "Box key IN.2,0" the full stop at 10 wins over the comma at 12, and the letters at 8 and 9 are
  // "IN".
  size_t mark = std::min(line.find(','), line.find('.'));
  // Fewer than two letters before the mark can't hold a code, so the end of the line is taken
  // instead.
  if (mark == none || mark <= 1) mark = line.size();
  return mark < 2 ? "" : InCapitals(line.substr(mark - 2, 2));
}

// What stands behind the first full stop from there on.
std::vector<std::optional<int>> Arguments(std::string_view line, size_t from) {
  const size_t stop = line.find('.', from);
  return Numbers(stop == none ? "" : line.substr(stop + 1));
}

void Read(BaseHintManager& hints, std::string_view line, HintClueObjects& hint) {
  static constexpr std::pair<std::string_view, HintType> types[] = {
      {"BG", HintType::BG},        {"ZS", HintType::ZoomShot},
      {"SG", HintType::Solving},   {"DC", HintType::DirectCollect},
      {"IN", HintType::Inventory}, {"IP", HintType::InnerPanel}};
  const std::string code = CodeOf(line);
  const auto type = std::ranges::find(types, code, [](const auto& row) { return row.first; });
  // An unknown code leaves the hint as NewHint made it. The caller still adds it, so the ids keep
  // step with the lines.
  if (type == std::end(types)) return;
  hint.HintType = type->second;
  const bool hasArguments = hint.HintType == HintType::Inventory || hint.HintType == HintType::InnerPanel;
  const size_t place = InCapitals(hasArguments ? line : line.substr(0, line.find(','))).find(code);
  if (place != none)
    hint.Name = std::string(engine::Trimmed(line.substr(0, place + 2))) + "_" + engine::ToText(hint.UniqueID);
  if (hint.HintType == HintType::DirectCollect) hint.IsLast = hint.IsFreeHint = hint.IsClose = true;
  if (hint.HintType == HintType::Inventory) hint.IsLast = true;
  if (!hasArguments || place == none) return;

  const auto arguments = Arguments(line, place + 2);
  // One argument that is no number drops them all, and the hint stays without its step or panel.
  if (std::ranges::any_of(arguments, [](const auto& number) { return !number; })) return;
  if (hint.HintType == HintType::Inventory && arguments.size() == 2) {
    // The tie goes both ways: the step learns which hint points at it, and the hint learns which
    // item the step needs.
    const auto step = hints.BaseLevelManager->AnimationManager->FindAnimationTypes(*arguments[0], *arguments[1]);
    if (!step) return;
    step->HintUniqueID = hint.UniqueID;
    hint.InventoryObjectUniqueID = step->InventoryUniqueID;
  }
  if (hint.HintType == HintType::InnerPanel && arguments.size() == 1) {
    const auto panel = hints.BaseLevelManager->InnerPanelManager->FindInnerPanel(*arguments[0]);
    if (!panel) return;
    panel->InnerPanelHintID = hint.UniqueID;
    hint.InventoryObjectUniqueID = panel->InventoryObjectUniqueID;
  }
}

// Behind the first comma stand the hints that come first.
void ReadRedirects(std::string_view line, HintClueObjects& hint) {
  const size_t comma = line.find(',');
  // A comma at the very end of the line announces nothing, so the hint gets no redirects.
  if (comma == none || comma + 1 == line.size()) return;
  hint.UseRedirectHints = true;
  const std::string_view rest = line.substr(comma + 1);
  // The list ends at the first full stop, where the arguments begin: "Box key IN,4,5.2,0"
  // redirects to 4 and 5 and keeps 2 and 0 for the step.
  for (const std::optional<int> id : Numbers(rest.substr(0, rest.find('.'))))
    if (id) hint.RedirectHints.Add({*id, true, ""});
}

// The other way of writing. Its code stands before the first comma, else before the first full stop.
std::string OtherCodeOf(std::string_view line) {
  // A comma goes before an earlier full stop here. "No. 3 BG,5" gives "BG", where CodeOf would
  // stop at the full stop and give "NO".
  size_t mark = line.find(',');
  if (mark == none) mark = line.find('.');
  if (mark == none || mark < 2) mark = line.size();
  return mark < 2 ? "" : InCapitals(line.substr(mark - 2, 2));
}

void ReadOther(BaseHintManager& hints, const std::vector<std::string_view>& lines, int number, HintClueObjects& hint) {
  static constexpr std::pair<std::string_view, HintType> types[] = {{"BG", HintType::BG},
                                                                    {"ZS", HintType::ZoomShot},
                                                                    {"DC", HintType::DirectCollect},
                                                                    {"IN", HintType::Inventory},
                                                                    {"IP", HintType::InnerPanel}};
  const std::string_view line = lines[static_cast<size_t>(number)];
  const std::string code = OtherCodeOf(line);
  hint.OrderIDs = {number};
  const auto type = std::ranges::find(types, code, [](const auto& row) { return row.first; });
  if (type == std::end(types)) return;
  hint.HintType = type->second;
  if (const size_t place = InCapitals(line.substr(0, line.find(','))).find(code); place != none)
    hint.Name = std::string(engine::Trimmed(line.substr(0, place + 2))) + "_" + engine::ToText(hint.UniqueID);
  const auto arguments = Arguments(line, 0);
  switch (hint.HintType) {
    case HintType::DirectCollect:
      hint.IsLast = hint.IsFreeHint = hint.IsClose = true;
      for (int i = number - 1; i >= 0; --i)  // the room that it lies in
        if (InCapitals(lines[static_cast<size_t>(i)]).ends_with("BG")) {
          hint.OrderIDs.Add(i);
          break;
        }
      break;
    case HintType::Inventory:
      hint.IsLast = true;
      hint.OrderIDs = {hint.UniqueID};
      // More than two arguments are accepted here, and what follows the second is ignored, while
      // Read wants exactly two.
      if (arguments.size() < 2 || !arguments[0] || !arguments[1]) break;
      if (const auto step =
              hints.BaseLevelManager->AnimationManager->FindAnimationTypes(*arguments[0], *arguments[1])) {
        hint.InventoryObjectUniqueID = step->InventoryUniqueID;
        step->HintUniqueID = hint.UniqueID;
      }
      break;
    case HintType::InnerPanel:
      hint.OrderIDs = {hint.UniqueID};
      if (arguments.empty() || !arguments[0]) break;
      if (const auto panel = hints.BaseLevelManager->InnerPanelManager->FindInnerPanel(*arguments[0])) {
        hint.InventoryObjectUniqueID = panel->InventoryObjectUniqueID;
        panel->InnerPanelHintID = hint.UniqueID;
      }
      break;
    default:
      break;
  }
}

std::vector<std::string_view> LinesOf(std::string_view text) {
  std::vector<std::string_view> lines;
  for (size_t begin = 0; begin < text.size();) {
    const size_t end = std::min(text.find_first_of("\r\n", begin), text.size());
    // Empty lines are dropped, so "\r\n" counts as one line end and blank lines use up no id. The
    // views point into the text, which must outlive them.
    if (end > begin) lines.push_back(text.substr(begin, end - begin));
    begin = end + 1;
  }
  return lines;
}

HintClueObjects NewHint(int id) {
  HintClueObjects hint;
  hint.UniqueID = id;
  // Hints are chained in the order of their lines. The last one points at the id behind it, which
  // the next text may fill.
  hint.NextHintID = id + 1;
  hint.CanClick = true;
  hint.OrderIDs = {id};
  return hint;
}

}  // namespace

int ImportHints(BaseHintManager& hints, std::string_view text, int id) {
  for (const std::string_view line : LinesOf(text)) {
    // Three lines from id 10 on become 10, 11 and 12, and 13 is returned.
    HintClueObjects hint = NewHint(id++);
    Read(hints, line, hint);
    ReadRedirects(line, hint);
    hints.HintClueObjects.Add(hint);
  }
  return id;
}

int SetUpHints(BaseHintManager& hints, std::string_view text, int id) {
  const std::vector<std::string_view> lines = LinesOf(text);
  // Goes by index because ReadOther also looks at the lines before its own.
  for (int i = 0; i < static_cast<int>(lines.size()); ++i) {
    HintClueObjects hint = NewHint(id++);
    ReadOther(hints, lines, i, hint);
    ReadRedirects(lines[static_cast<size_t>(i)], hint);
    hints.HintClueObjects.Add(hint);
  }
  return id;
}

}  // namespace QM_Common
