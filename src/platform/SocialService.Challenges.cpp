#include <string>

#include "platform/SharedFile.h"
#include "platform/SocialService.h"

// Challenges between players, how they ended, and what is paid for them.
namespace platform::SocialService {

namespace {

const SharedFile::Table challenges("challenges",
                                   "id TEXT PRIMARY KEY, challenged TEXT, challenger TEXT, level INTEGER, target TEXT,"
                                   " seconds INTEGER, type TEXT, description TEXT, status TEXT");
const SharedFile::Table paidChallenges("paid_challenges", "id TEXT PRIMARY KEY");

const Script addChallenge("addchallenge", "ChallengerID", [](const Post& post) -> std::string {
  // Its end may have been told before it: the sender's game tells it at its next start when it was killed.
  SharedFile::Do(
      "INSERT INTO challenges VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?) ON CONFLICT (id) DO UPDATE SET target ="
      " excluded.target, seconds = excluded.seconds, type = excluded.type, description = excluded.description"
      " WHERE target IS NULL AND challenged = excluded.challenged AND challenger = excluded.challenger",
      {post["ChallengeID"], post["PlayerID"], post["ChallengerID"], post.Whole("LevelNo"), post["TargetName"],
       post.Whole("TargetTimer"), post["TargetType"], post["ChallengeDescription"], post["ChallengeStatus"]});
  return "Successful";
});

const Script updateChallenge("updatechallenge", "PlayerID", [](const Post& post) -> std::string {
  // Who has won doesn't lose any more: news of an earlier try may come later.
  SharedFile::Do(
      "INSERT INTO challenges (id, challenged, challenger, level, status) VALUES (?, ?, ?, ?, ?) ON CONFLICT (id)"
      " DO UPDATE SET status = excluded.status WHERE challenged = excluded.challenged"
      " AND challenger = excluded.challenger AND status != 'Victory'",
      {post["ChallengeID"], post["PlayerID"], post["ChallengerID"], post.Whole("LevelNo"), post["ChallengeStatus"]});
  return "Successful";
});

// Those that the player has sent, and those of others that were played, the newest first. The status says how it ended
// for the other one: whoever gave up against them has lost.
const Script getChallenges("getchallenges", nullptr, [](const Post& post) {
  Rows rows;
  for (const auto& row : SharedFile::Do("SELECT IIF(challenger = ?1, challenged, challenger), target, seconds,"
                                        " CASE WHEN challenger = ?1 THEN status WHEN status = 'Victory' THEN 'Defeat'"
                                        " ELSE 'Victory' END FROM challenges WHERE (challenger = ?1"
                                        " OR (challenged = ?1 AND status IN ('Victory', 'Defeat', 'Quit')))"
                                        " AND target IS NOT NULL ORDER BY rowid DESC LIMIT 50",
                                        {post["PlayerID"]}))
    rows.Add(row);
  return rows.Or("No Challenge Records");
});

// The status says how it ended for who was challenged.
const Script getStatus("getchallengestatus", nullptr, [](const Post& post) {
  const auto row = SharedFile::Do(
      "SELECT COUNT(*), TOTAL((challenged = ?1) = (status = 'Victory')) FROM challenges"
      " WHERE ?1 IN (challenged, challenger) AND status IN ('Victory', 'Defeat', 'Quit')"
      " AND target IS NOT NULL",
      {post["PlayerID"]})[0];
  const int all = row[0].Whole(), won = row[1].Whole();
  Rows rows;
  if (all > 0) rows.Add({won}), rows.Add({all - won});
  return rows.Or("No Data");
});

// What the player is told here can be taken away once, by "Reset". What comes in between stays.
const Script getClaims("getplayerchallengeclaimcount", nullptr, [](const Post& post) -> std::string {
  const std::vector<engine::Json> player{post["PlayerID"], post.Key()};
  SharedFile::Do("UPDATE players SET toldClaims = claims WHERE id = ? AND key = ?", player);
  const auto rows = SharedFile::Do("SELECT claims FROM players WHERE id = ?", {player[0]});
  return rows.empty() ? "Player does not exist" : rows[0][0].Write();
});

// Whoever loses a challenge adds a claim for its sender: one, however often it is told.
const Script updateClaims("updateplayerchallengeclaimcount", nullptr, [](const Post& post) -> std::string {
  if (post["SetCount"] == "Add") {
    const std::string challenge = post["ChallengeID"];
    if (!challenge.empty() &&
        SharedFile::Do("INSERT OR IGNORE INTO paid_challenges VALUES (?) RETURNING 1", {challenge}).empty())
      return "Successful";
    SharedFile::Do("UPDATE players SET claims = claims + 1 WHERE id = ?", {post["PlayerID"]});
  } else if (post["SetCount"] == "Reset") {
    post.MustBeFrom(post["PlayerID"]);
    SharedFile::Do("UPDATE players SET claims = claims - toldClaims, toldClaims = 0 WHERE id = ?", {post["PlayerID"]});
  }
  return "Successful";
});

}  // namespace

}  // namespace platform::SocialService
