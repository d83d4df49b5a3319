#pragma once
#include "engine/Task.h"

// The store that the game came from. Operations that fail throw std::runtime_error with the name of the error.
namespace platform::AppStore {

struct Review {};  // what the store hands out for one question
engine::Task<Review> AskForReview();
engine::Task<> ShowReview(Review review);  // ends in any case: nobody learns whether the player has answered

struct Update {
  bool isThere = false;
};
engine::Task<Update> LookForUpdate();
engine::Task<> StartUpdate(Update update);

}  // namespace platform::AppStore
