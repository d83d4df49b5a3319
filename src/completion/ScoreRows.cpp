/*
 * Gives the boards one way to write a row and one to check a score, and answers what they need
 * about the current level. TimeOf turns away scores that are no time, and WriteName cuts a name to
 * what its label can hold. An empty string from BoardOfLevel means that the level has no board
 * here.
 */
#include "completion/ScoreRows.h"

#include <unicode/utf8.h>

#include <algorithm>
#include <limits>

#include "engine/Chance.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX::ScoreRows {

namespace {

constexpr size_t longest = 60;    // letters of which a row would show no more anyway
constexpr int smallestName = 15;  // size of its letters

// UTF-8 puts a letter's lead byte in front, so the trailing ones go first: "é" has two bytes and
// loses both.
void RemoveLastLetter(std::string& text) {
  while (!text.empty() && U8_IS_TRAIL(text.back())) text.pop_back();
  if (!text.empty()) text.pop_back();
}

}  // namespace

void WriteName(const Ref<engine::Text>& label, const std::string& name) {
  if (!label) return;
  std::string shown;
  size_t letters = 0;
  for (const char byte : name) {
    // Trailing bytes aren't counted, so the cut falls in front of the 61st letter and not inside
    // one.
    if (!U8_IS_TRAIL(byte) && ++letters > longest) break;
    // Without the cast, bytes from 0x80 up could be negative and turn into spaces like control
    // characters.
    shown += static_cast<unsigned char>(byte) < ' ' ? ' ' : byte;
  }
  label->SetTyped(true);
  label->Write(shown);
  // A label of size 12 gets 12 as its limit: with 15, even a short name would be cut down to
  // nothing.
  const int smallest = std::min(smallestName, engine::RoundToInt(label->FontSize()));
  while (!shown.empty() && label->Layout().size < smallest) {
    RemoveLastLetter(shown);
    label->Write(std::string(engine::Trimmed(shown)) + "…");
  }
}

void Fill(Object& row, const std::string& name, const std::string& time, const std::string& rank) {
  const auto label = [&row](int child) {
    return child < row.ChildCount() ? row.Child(child).Get<engine::Text>() : Ref<engine::Text>();
  };
  row.Activate(true);
  WriteName(label(1), name);
  QM_Common::Write(label(2), time);
  if (!rank.empty()) QM_Common::Write(label(3), rank);
}

std::string Written(long milliseconds) {
  return UTF::UtilityClass::MillisecondsToHoursFormat(static_cast<float>(milliseconds));
}
std::optional<int> TimeOf(double score) {
  // NaN fails both comparisons and is refused too; 1234.9 passes as 1234.
  if (score >= 0 && score <= std::numeric_limits<int>::max()) return static_cast<int>(score);
  engine::Log::Warning("A board has an entry that is no time: " + engine::ToText(score));
  return {};
}

std::string BoardOfLevel() {
  DataManager& manager = *DataManager::Instance;
  const int number = UTF::UtilityClass::GetCurrentLevelNumberFromCategory(manager.gameData);
  if (!UTF::UtilityClass::IsEngineLeaderboardChapter(manager.gameData.CurrentLevelCategory, number)) return "";
  return manager.GetLeaderboardID() + engine::ToText(number);
}
int BestTime() {
  const GameData& player = DataManager::Instance->gameData;
  const int index = player.CurrentLevel - 1;
  // Level 1 has index 0; a level without an entry gives 0 seconds.
  return player.bestTimeCompletions.IsIndex(index) ? player.bestTimeCompletions[index].bestTimeCompletion : 0;
}
int SecondsOfSkipped() { return engine::Chance::Below(15 * 60, 20 * 60); }

}  // namespace ZARN_QOX::ScoreRows
