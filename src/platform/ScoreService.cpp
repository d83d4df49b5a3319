#include "platform/ScoreService.h"

#include "platform/Outside.h"

namespace platform::ScoreService {

engine::Task<> Start() { co_await Answer("ScoreService.Start"); }
bool IsSignedIn() { return false; }
engine::Task<> SignIn(std::string) {
  co_await Answer("ScoreService.SignIn");
  throw std::runtime_error("not available yet");
}
engine::Task<> SignInWithoutName() {
  co_await Answer("ScoreService.SignInWithoutName");
  throw std::runtime_error("not available yet");
}
engine::Task<> Link(std::string) {
  co_await Answer("ScoreService.Link");
  throw std::runtime_error("not available yet");
}
engine::Task<> Rename(std::string) {
  co_await Answer("ScoreService.Rename");
  throw std::runtime_error("not available yet");
}
engine::Task<Entry> Add(std::string, double, std::string) {
  co_await Answer("ScoreService.Add");
  throw std::runtime_error("not available yet");
}
engine::Task<std::vector<Entry>> Page(std::string, int) {
  co_await Answer("ScoreService.Page");
  throw std::runtime_error("not available yet");
}
engine::Task<Entry> Own(std::string) {
  co_await Answer("ScoreService.Own");
  throw std::runtime_error("not available yet");
}

}  // namespace platform::ScoreService
