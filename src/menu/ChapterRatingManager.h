#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Routine.h"

namespace ZARN_QOX {

// What the player thinks of a chapter, and what all players think.
class ChapterRatingManager : public engine::Component {
 public:
  static inline Ref<ChapterRatingManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  std::string submitRatingUrl, submitRatingUrl1, submitRatingUrl2, getratingUrl;

  void SubmitRating();
  engine::Routine SubmitRatings(std::string userId, int chapterId, std::string ratingsString, std::string url);
  // Exactly one of the two is called.
  void FetchChapterRating(int chapterIndex, std::function<void(float)> onSuccess,
                          std::function<void(std::string)> onFailure);

  OPERATIONS(SubmitRating)
};

}  // namespace ZARN_QOX
