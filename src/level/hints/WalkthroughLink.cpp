/*
 * Builds the address of a walkthrough video from a text in the settings, in which marks in braces
 * stand for chapter, game and level. GetLink first checks level and chapter against a table, and
 * returns an empty string when there is nothing to show.
 */
#include "level/hints/WalkthroughLink.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/Settings.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

namespace {

// How many levels of each chapter have a video, from the first one on. Those of chapters 3 and 5 come behind those of
// the chapter before, in the same list.
constexpr int videos[] = {25, 50, 0,  35, 0,  25, 20, 25, 20, 25, 25, 10, 20, 10, 20, 20, 15, 20, 10, 20,
                          20, 20, 20, 20, 20, 20, 4,  20, 20, 10, 20, 20, 20, 0,  20, 20, 20, 20, 0};

bool HasNoneInRussia(EnumLevelCategory chapter) { return chapter == QM15 || chapter == QM27 || chapter == QM33; }

// Replaces the first mark only; an address without it stays as it is.
void Fill(std::string& address, std::string_view mark, const std::string& value) {
  if (const size_t at = address.find(mark); at != std::string::npos) address.replace(at, mark.size(), value);
}

}  // namespace

std::string WalkthroughLink::GetLink(int level, EnumLevelCategory category) {
  if (level < 1) {
    engine::Log::Error("Level must be greater than 0.");
    return {};
  }
  const std::string name(engine::TypeOf<EnumLevelCategory>().NameOf(category));
  // Also keeps the index into videos within the table.
  if (category < QM1 || category > QM39) {
    engine::Log::Error("Invalid category: " + name);
    return {};
  }
  // The limit, the test for Russia and the address use this chapter; the messages name the one
  // that was asked for.
  const EnumLevelCategory listed = category == QM3 ? QM2 : category == QM5 ? QM4 : category;
  const bool isInRussia = DataManager::PlayerRecord().isInRussia;
  // Chapter 1 has 25, so level 25 passes and 26 does not.
  if (level > videos[listed] || (isInRussia && HasNoneInRussia(listed))) {
    engine::Log::Warning("Level " + engine::ToText(level) + " exceeds links length for category " + name);
    return {};
  }
  std::string address = platform::Settings::Text(isInRussia ? "RUwalkthroughLink" : "walkthroughLink");
  Fill(address, "{category}", std::string(engine::TypeOf<EnumLevelCategory>().NameOf(listed)));
  Fill(address, "{level}", engine::ToText(level));
  return address;
}

std::string WalkthroughLink::OfMiniGame(int game, int level) {
  std::string address = platform::Settings::Text("gameWalkthroughLink");
  Fill(address, "{game}", engine::ToText(game));
  Fill(address, "{level}", engine::ToText(level));
  return address;
}

}  // namespace ZARN_QOX
