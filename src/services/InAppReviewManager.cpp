/*
 * Asks the store for a review and then shows it, in a coroutine that RequestReview starts.
 */
#include "services/InAppReviewManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "platform/AppStore.h"

COMPONENT(ZARN_QOX::InAppReviewManager)

namespace ZARN_QOX {

void InAppReviewManager::RequestReview() { Start(AskAndShow()); }

engine::Routine InAppReviewManager::AskAndShow() {
  // Names the step under way for the shared handler: if showing fails, the log says "Launch Review
  // Flow Error".
  std::string step = "Request";
  try {
    const platform::AppStore::Review review = co_await platform::AppStore::AskForReview();
    step = "Launch";
    co_await platform::AppStore::ShowReview(review);
  } catch (const std::exception& error) {
    engine::Log::Warning(step + " Review Flow Error: " + error.what());
    co_return;
  }
  engine::Log::Info("Review flow finished successfully.");
}

}  // namespace ZARN_QOX
