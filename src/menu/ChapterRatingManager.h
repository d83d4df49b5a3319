#pragma once
#include <functional>
#include <string>

#include "engine/Component.h"
#include "engine/Routine.h"

namespace ZARN_QOX {

// What the player thinks of a chapter, and what all players think.
class ChapterRatingManager : public engine::Component {
 public:
  static inline Ref<ChapterRatingManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  // Scripts of the rating service: one for each fifty chapters takes the player's stars, the last one answers.
  std::string submitRatingUrl, submitRatingUrl1, submitRatingUrl2, getratingUrl;

  void SubmitRating();
  engine::Routine SubmitRatings(std::string userId, int chapterId, std::string ratingsString, std::string url);
  // Exactly one of the two is called.
  void FetchChapterRating(int chapterIndex, std::function<void(float)> onSuccess,
                          std::function<void(std::string)> onFailure);

  void OnCreated() override;

  OPERATIONS(SubmitRating)
};

}  // namespace ZARN_QOX
