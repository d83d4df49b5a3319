#include "platform/Outside.h"

#include <stdexcept>

namespace platform {

namespace {
engine::Json answers;
}

void SetAnswers(engine::Json wanted) { answers = std::move(wanted); }

engine::Task<> Answer(std::string operation) {
  const engine::Json& own = answers[operation];
  const engine::Json wanted = own.IsNone() ? answers[operation.substr(0, operation.find('.'))] : own;
  if (wanted.IsNumber())
    co_await engine::RealSeconds(static_cast<float>(wanted.Number()));
  else
    co_await engine::NextFrame();
  if (wanted.IsText()) throw std::runtime_error(wanted.Text());
}

}  // namespace platform
