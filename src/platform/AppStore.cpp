/*
 * Stands in for the store: each operation waits for Answer under its own name, and an error thrown
 * there passes on to the caller.
 */
#include "platform/AppStore.h"

#include "platform/Outside.h"

namespace platform::AppStore {

engine::Task<Review> AskForReview() {
  co_await Answer("AppStore.AskForReview");
  co_return Review();
}
engine::Task<> ShowReview(Review) { co_await Answer("AppStore.ShowReview"); }
engine::Task<Update> LookForUpdate() {
  co_await Answer("AppStore.LookForUpdate");
  // A default Update has isThere false, so no update is ever reported.
  co_return Update();
}
engine::Task<> StartUpdate(Update) { co_await Answer("AppStore.StartUpdate"); }

}  // namespace platform::AppStore
