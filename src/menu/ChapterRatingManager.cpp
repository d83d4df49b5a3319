/*
 * Sends the player's chapter ratings to a web service and fetches the average of a chapter.
 * SubmitRating picks the address, the chapter number and the ratings text from the shared game
 * data, and SubmitRatings posts them as a routine that waits for the answer. FetchChapterRating
 * stands alone and reports through its two callbacks. The addresses come from the settings in
 * OnCreated, which must have run before either request.
 */
#include "menu/ChapterRatingManager.h"

#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/Settings.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ChapterRatingManager)

namespace ZARN_QOX {

using engine::ToText;
using engine::Log::Error;
using engine::Log::FirstLine;
using engine::Log::Info;

void ChapterRatingManager::OnCreated() {
  submitRatingUrl = platform::Settings::Text("submitRatingUrl");
  submitRatingUrl1 = platform::Settings::Text("submitRatingUrl1");
  submitRatingUrl2 = platform::Settings::Text("submitRatingUrl2");
  getratingUrl = platform::Settings::Text("getratingUrl");
}

void ChapterRatingManager::SubmitRating() {
  const int chapter = DataManager::Instance->gameData.CurrentLevelCategory;
  const RatingValues& ratings = DataManager::Instance->gameData.ratingValues;
  const std::string& player = DataManager::Instance->userData.PlayerID;
  // Ratings are stored under the player's id, so nothing is sent while there is none.
  if (player.empty()) return;
  // The later scripts count their chapters from 1 again: chapter 73 goes to the second as 23 with
  // rating_51_100, and chapter 120 to the third as 20 with rating_101_150.
  if (chapter < 50)
    Start(SubmitRatings(player, chapter, ratings.rating_1_50, submitRatingUrl));
  else if (chapter > 50 && chapter <= 100)
    Start(SubmitRatings(player, chapter - 50, ratings.rating_51_100, submitRatingUrl1));
  else
    Start(SubmitRatings(player, chapter - 100, ratings.rating_101_150, submitRatingUrl2));
}

// The texts are taken by value because the routine goes on after its wait, when references into
// the caller's data might no longer hold.
engine::Routine ChapterRatingManager::SubmitRatings(std::string userId, int chapterId, std::string ratingsString,
                                                    std::string url) {
  Info("submit");
  Info("Sending: user_id=" + userId + ", chapter_id=" + ToText(chapterId) + ", ratings=" + ratingsString);
  const engine::WebRequest request =
      engine::Web::Post(url, {{"user_id", userId}, {"chapter_id", ToText(chapterId)}, {"ratings", ratingsString}});
  co_await request;
  if (request.Answer().IsGood())
    Info("Server Response: " + FirstLine(request.Answer().body));
  else
    Error("Error submitting ratings: " + request.Answer().error);
}

void ChapterRatingManager::FetchChapterRating(int chapterIndex, std::function<void(float)> onSuccess,
                                              std::function<void(std::string)> onFailure) {
  const std::string address = getratingUrl + "?chapter_id=" + ToText(chapterIndex);
  Info("Fetching from: " + address);
  // The callbacks are copied into the handler, since the answer comes after this method has
  // returned.
  engine::Web::Get(address).Then(this, [onSuccess, onFailure](const engine::WebAnswer& answer) {
    // Logs the failure with its prefix but hands only the bare reason to the caller. Either
    // callback may be empty.
    const auto fail = [&](const std::string& what, const std::string& reason) {
      Error(what + reason);
      if (onFailure) onFailure(reason);
    };
    if (!answer.IsGood()) return fail("Error: ", answer.error);
    Info("Response: " + FirstLine(answer.body));
    engine::Json reply;
    // A body that isn't JSON throws in Parse; it is caught here so that the caller gets onFailure
    // instead of an exception.
    try {
      reply = engine::Json::Parse(answer.body);
    } catch (const std::exception& error) {
      return fail("Exception while parsing JSON: ", error.what());
    }
    // Text can parse well and still not be a set of members, such as a bare number; that counts as
    // a failure before "average" is looked up.
    if (!reply.IsMembers()) return fail("", "Error parsing JSON response");
    const float average = static_cast<float>(reply["average"].Number());
    Info("Average Rating: " + ToText(average));
    if (onSuccess) onSuccess(average);
  });
}

}  // namespace ZARN_QOX
