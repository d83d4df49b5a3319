/*
 * Stands in for the delay and the failures of outside services: Answer waits and then may throw,
 * FailureOf tells the failure at once, and both follow what SetAnswers has stored.
 */
#include "platform/Outside.h"

#include <stdexcept>

namespace platform {

namespace {
engine::Json answers;

// For "Adverts.Load" the entry of that name counts first, then the one for "Adverts".
const engine::Json& WantedFor(const std::string& operation) {
  const engine::Json& own = answers[operation];
  return own.IsNone() ? answers[operation.substr(0, operation.find('.'))] : own;
}
}  // namespace

void SetAnswers(engine::Json wanted) { answers = std::move(wanted); }

std::string FailureOf(const std::string& operation) { return WantedFor(operation).Text(); }

engine::Task<> Answer(std::string operation) {
  // A copy, because SetAnswers may replace the answers during the wait.
  const engine::Json wanted = WantedFor(operation);
  if (wanted.IsNumber())
    co_await engine::RealSeconds(static_cast<float>(wanted.Number()));
  else
    co_await engine::NextFrame();
  if (wanted.IsText()) throw std::runtime_error(wanted.Text());
}

}  // namespace platform
