#include <stdexcept>

#include "platform/GameAccount.h"
#include "platform/Outside.h"

namespace platform::GameAccount {

engine::Task<> ReportScore(std::string, long) {
  co_await Answer("GameAccount.ReportScore");
  throw std::runtime_error("NotAuthenticated");
}
engine::Task<ScorePage> Scores(std::string, int, From, Of) {
  co_await Answer("GameAccount.Scores");
  throw std::runtime_error("NotAuthenticated");
}
engine::Task<> ShowBoard(std::string) { co_await Answer("GameAccount.ShowBoard"); }
engine::Task<> ReportProgress(std::string, double) {
  co_await Answer("GameAccount.ReportProgress");
  throw std::runtime_error("NotAuthenticated");
}
engine::Task<> ShowAchievements() { co_await Answer("GameAccount.ShowAchievements"); }

}  // namespace platform::GameAccount
