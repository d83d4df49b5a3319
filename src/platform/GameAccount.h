#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/Task.h"
#include "engine/Type.h"

// The player's account at the game services: who they are, boards of scores, achievements. Operations that fail throw
// std::runtime_error with the name of the status. The local user of the social platform is the same player.
namespace platform::GameAccount {

ENUM(SignInStatus, Success, InternalError, Canceled)

// The player is signed in from the start of the program: with the account of this machine, with the one that --account
// names, or with nobody after --account=none.
void Activate();
engine::Task<SignInStatus> SignIn(bool mayAsk);  // with a form for who is signed out, otherwise silently
inline void (*hasSignedIn)() = nullptr;  // called when somebody has done so with the form; set by the cloud save
bool IsSignedIn();
std::string Name();  // typed by people
std::string Id();
// A fresh code by which other services know the player. It works once and never enters the log.
engine::Task<std::string> AccessCode();

struct Person {
  std::string id, name;
};
// For the services that players hand such a code to: whose it is. None when it was used before or never given out.
std::optional<Person> TakeAccessCode(const std::string& code);
engine::Task<std::vector<Person>> People(std::vector<std::string> ids);  // without those that nobody knows

// Boards. Ranks count from 1.
struct Score {
  std::string player;  // the id
  long value = 0;
  int rank = 0;
};
struct ScorePage {
  std::vector<Score> scores;
  std::optional<Score> own;  // wherever it stands
};
enum class From { Top, Player };
enum class Of { All, Friends };
engine::Task<> ReportScore(std::string board, long value);
engine::Task<ScorePage> Scores(std::string board, int count, From from = From::Top, Of of = Of::All);
// Screens of their own end when they are closed, or when they can't be shown, which is logged.
engine::Task<> ShowBoard(std::string board);      // empty: all boards
void SetFriends(std::vector<std::string> names);  // for tests

engine::Task<> ReportProgress(std::string achievement, double percent);
engine::Task<> ShowAchievements();

}  // namespace platform::GameAccount
