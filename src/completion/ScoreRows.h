#pragma once
#include <optional>
#include <string>

#include "state/SceneParts.h"

// Rows on boards of times: a background, then name, time and rank, as the part "rewards/score-row" has them.
namespace ZARN_QOX::ScoreRows {

// Names are typed by players: one that is too long for its place ends in dots, before its letters get too small.
void WriteName(const Ref<engine::Text>& label, const std::string& name);
// Shows the row. Without a rank, it keeps the one that it has.
void Fill(Object& row, const std::string& name, const std::string& time, const std::string& rank = "");

std::string Written(long milliseconds);
// Boards tell whatever others have sent: none, logged, for what is no time.
std::optional<int> TimeOf(double score);

// The board that all players share, of the current level; empty when other chapters keep it elsewhere.
std::string BoardOfLevel();
// The player's best time for the level that was just finished, in seconds; 0 without one.
int BestTime();
// In place of the time of a skipped level.
int SecondsOfSkipped();

}  // namespace ZARN_QOX::ScoreRows
