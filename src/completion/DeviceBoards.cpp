/*
 * Finds the board of a level and reads its first times from the player's account; the names come
 * from a second call and are joined to the scores by player id.
 */
#include "completion/DeviceBoards.h"

#include <algorithm>

#include "completion/ScoreRows.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "state/UtilityData.h"

namespace ZARN_QOX::DeviceBoards {

namespace GameAccount = platform::GameAccount;

// Levels count from 1, so level 1 takes boards[0]; level 0 or one past the list gives an empty
// name, which MayRead refuses.
std::string Of(int level) {
  const List<std::string>& boards = UTF::UtilityData::allLeaderBoard();
  return boards.IsIndex(level - 1) ? boards[level - 1] : "";
}
bool MayRead(const std::string& board) {
  if (!GameAccount::IsSignedIn()) engine::Log::Warning("User is not authenticated.");
  return GameAccount::IsSignedIn() && !board.empty();
}

engine::Task<std::vector<Place>> Read(std::string board, int count, GameAccount::Of of, int unit) {
  const GameAccount::ScorePage page = co_await GameAccount::Scores(board, count, GameAccount::From::Top, of);
  std::vector<std::string> ids;
  for (const GameAccount::Score& score : page.scores) ids.push_back(score.player);
  const std::vector<GameAccount::Person> people = co_await GameAccount::People(ids);
  std::vector<Place> places;
  for (const GameAccount::Score& score : page.scores) {
    const auto person =
        std::find_if(people.begin(), people.end(), [&](const auto& one) { return one.id == score.player; });
    // unit turns the score into milliseconds: 95 with unit 1000 gives 95000. The product is a
    // double, so it can't overflow an int.
    const std::optional<int> time = ScoreRows::TimeOf(static_cast<double>(score.value) * unit);
    // Ranks stay as the board gave them, so a score left out here leaves a gap.
    if (person == people.end() || !time) continue;
    engine::Log::Info("Rank: " + engine::ToText(score.rank) + ", Name: " + person->name +
                      ", Score: " + engine::ToText(score.value));
    places.push_back({person->name, *time, score.rank});
  }
  co_return places;
}

}  // namespace ZARN_QOX::DeviceBoards
