/*
 * Sends one result to the platform's game account and to the score service, then writes what each
 * of them answers as text for the tests to read. Report goes through both, and ReportAlone reaches
 * the score service without an account. Both empty core and sign in before they hand over to
 * ReportToCore, which relies on that and appends.
 */
#include "tests/services/BoardPage.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "platform/GameAccount.h"
#include "platform/ScoreService.h"
#include "state/DataManager.h"

COMPONENT(BoardPage)

using engine::ToText;
namespace GameAccount = platform::GameAccount;
namespace ScoreService = platform::ScoreService;

engine::Routine BoardPage::Report(int value) {
  account = core = friends = "";
  // An error text goes to account while that is still empty, and to core afterwards. So a missing
  // network shows as "NetworkError" in account, while a failure of the score service leaves the
  // account's list readable.
  try {
    co_await GameAccount::ReportScore("level_time_5", value);
    const auto page = co_await GameAccount::Scores("level_time_5", 10);
    for (const auto& score : page.scores)
      account += ToText(score.rank) + " " + (co_await GameAccount::People({score.player})).at(0).name + " " +
                 engine::ToText(score.value) + ", ";
    account += "own " + ToText(page.own.value().rank);
    const auto known =
        co_await GameAccount::Scores("level_time_5", 1, GameAccount::From::Player, GameAccount::Of::Friends);
    friends = ToText(known.scores.at(0).rank) + " of the friends";
    co_await ScoreService::Start();
    // The access code comes from the game account, so this sign-in needs a player who is known
    // there.
    co_await ScoreService::SignIn(co_await GameAccount::AccessCode());
    co_await ReportToCore(value);
  } catch (const std::exception& error) {
    (account.empty() ? account : core) = error.what();
  }
}

engine::Routine BoardPage::ReportAlone(int value) {
  core = "";
  co_await ScoreService::Start();
  co_await ScoreService::SignInWithoutName();
  co_await ScoreService::Rename("Nobody");
  co_await ReportToCore(value);
}

engine::Routine BoardPage::ReportToCore(int value) {
  co_await ScoreService::Add("level5", value, R"({"country":"Malta"})");
  for (const auto& entry : co_await ScoreService::Page("level5"))
    core += ToText(entry.rank) + " " + entry.playerName + " " + ToText(entry.score) + ", ";
  const auto own = co_await ScoreService::Own("level5");
  // The own place is written last, so a reader who finds "own" in core has the whole answer.
  core += "own " + ToText(own.rank) + " " + own.metadata;
}

void BoardPage::Achieve(int count) {
  // The third medal stops at 40 per cent and the others are completed: a count of 17 gives sixteen
  // whole ones and one begun.
  for (int i = 1; i <= count; ++i) GameAccount::ReportProgress("achievement_" + ToText(i), i == 3 ? 40 : 100);
}
void BoardPage::ShowBoard() { GameAccount::ShowBoard("level_time_5"); }
void BoardPage::ShowAllBoards() { GameAccount::ShowBoard(""); }
void BoardPage::ShowAchievements() { GameAccount::ShowAchievements(); }
void BoardPage::Speak(int language) {
  ZARN_QOX::DataManager::Instance->LoadLocalizationFromResources(ToText(language));
}
