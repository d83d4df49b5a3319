/*
 * Sends scores to the score service and shows a board's best players in a long list. A load
 * fetches one page, splits it into the first three and the others, and has the rows shown again;
 * the rows then read both lists through one running index. Avatar and country travel as JSON text
 * in the metadata of a score, written on sending and parsed again for each row. Both exchanges
 * with the service run as tasks that log a failure themselves, so the caller hears nothing of it.
 */
#include "menu/MinigameLeaderboard.h"

#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/LongList.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "menu/MinigameLeaderboardData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::MinigameLeaderboard)

namespace ZARN_QOX {

using engine::ToText;
using engine::Log::Info;
namespace ScoreService = platform::ScoreService;

namespace {

constexpr const char* ownBoard = "Tile_Match_MiniGame";

// The texts are taken by value because the coroutine goes on after its caller has returned;
// references could dangle after the first wait.
engine::Task<> Add(std::string board, int score, std::string metadata) {
  try {
    const ScoreService::Entry entry = co_await ScoreService::Add(std::move(board), score, std::move(metadata));
    engine::Json answer = engine::Json::MakeMembers();
    answer.Set("playerId", entry.playerId);
    answer.Set("rank", entry.rank);
    answer.Set("score", entry.score);
    Info(answer.Write());
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("The score was not added: ") + error.what());
  }
}

void Describe(const char* title, const ::List<ScoreService::Entry>& players) {
  Info(title);
  for (const ScoreService::Entry& entry : players) {
    Info("Rank: " + ToText(entry.rank) + ", Player: " + entry.playerId + ", Score: " + ToText(entry.score));
    const auto metadata = MinigameLeaderboard::GetScoreMetadata(entry.metadata);
    // A score without readable metadata still has its rank logged, just no avatar or country.
    if (!metadata) continue;
    Info("Avatar: " + ToText(metadata->playerAvatar));
    Info("Country: " + metadata->country);
  }
}

engine::Task<> Fetch(Ref<MinigameLeaderboard> boards, std::string board) {
  try {
    const std::vector<ScoreService::Entry> page = co_await ScoreService::Page(std::move(board), 250);
    // An empty page leaves the rows of the last load standing, since the lists are cleared only
    // further down.
    if (page.empty()) {
      Info("No scores found in the leaderboard.");
      co_return;
    }
    // The component can be gone by the time the page arrives, so it is checked after the wait and
    // before its lists are touched.
    if (!boards) co_return;
    boards->top3Players.Clear();
    boards->remainingPlayers.Clear();
    // The order of the page is kept: of five entries the first three go to top3Players, the other
    // two to remainingPlayers.
    for (const ScoreService::Entry& entry : page)
      (boards->top3Players.Count() < 3 ? boards->top3Players : boards->remainingPlayers).Add(entry);
    boards->ShowRows();
    Describe("Top 3 Players:", boards->top3Players);
    Describe("Remaining Players:", boards->remainingPlayers);
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Error loading leaderboard: ") + error.what());
  }
}

}  // namespace

void MinigameLeaderboard::AddScoreWithMetadata(std::string leaderboardId, int score) {
  const UserData& player = DataManager::Instance->userData;
  // The field names of ScoreMetadata become the keys that GetScoreMetadata reads back, so renaming
  // a field also changes what can be read from scores already sent.
  Add(std::move(leaderboardId), score, engine::ToText(ScoreMetadata{player.PlayerUserImage, player.PlayerCountry}));
}
void MinigameLeaderboard::LoadAndSeparateLeaderboard(std::string leaderboardId) {
  Fetch(this, std::move(leaderboardId));
}

// Other players wrote it: it may be anything.
std::optional<MinigameLeaderboard::ScoreMetadata> MinigameLeaderboard::GetScoreMetadata(const std::string& metadata) {
  // Missing metadata is an ordinary case and gives no warning, unlike text that can't be parsed.
  if (metadata.empty()) return {};
  try {
    const engine::Json read = engine::Json::Parse(metadata);
    return ScoreMetadata{read["playerAvatar"].Whole(), read["country"].Text()};
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Error parsing metadata: ") + error.what());
    return {};
  }
}

void MinigameLeaderboard::OnSubmitScoreButton() { AddScoreWithMetadata(ownBoard, 500); }
void MinigameLeaderboard::Load() { LoadAndSeparateLeaderboard(ownBoard); }

// Its rows: the best three, then the others

void MinigameLeaderboard::OnFirstFrame() { ShowRows(); }
void MinigameLeaderboard::ShowRows() {
  if (List)
    List->Show(
        this, Count, [this](int index) { return OnHeightItem(index); },
        [this](int index, Object& row) { OnFillItem(index, row); });
}
float MinigameLeaderboard::OnHeightItem(int) const { return 150; }
void MinigameLeaderboard::OnFillItem(int index, Object& row) {
  const auto* player = PlayerAt(index);
  // Count rows are asked for, however many players there are. With 100 rows and 40 players, rows
  // 40 to 99 are switched off here.
  row.Activate(player != nullptr);
  if (!player) return;
  const ScoreMetadata metadata = GetScoreMetadata(player->metadata).value_or(ScoreMetadata{});
  AssignPlayerUIData(*row.Get<MinigameLeaderboardData>(), metadata.country, metadata.playerAvatar, index);
}
void MinigameLeaderboard::AssignPlayerUIData(MinigameLeaderboardData& row, std::string playerCountry, int playerImage,
                                             int index) {
  // The index must belong to a player, as PlayerAt gives null otherwise; OnFillItem makes sure of
  // it before the call.
  const auto& player = *PlayerAt(index);
  row.UpdateValues(player.playerName, QMUserProfileImages::Instance->GetUserProfileImages(playerImage),
                   ToText(player.score), QMWorldFlags::Instance->GetWorldFlag(playerCountry));
}
const ScoreService::Entry* MinigameLeaderboard::PlayerAt(int index) const {
  const int best = top3Players.Count();
  if (index < best) return &top3Players[index];
  // With three in the first list, index 5 reads remainingPlayers[2].
  return remainingPlayers.IsIndex(index - best) ? &remainingPlayers[index - best] : nullptr;
}

}  // namespace ZARN_QOX
