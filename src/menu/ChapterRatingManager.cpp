#include "menu/ChapterRatingManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChapterRatingManager)

namespace ZARN_QOX {

void ChapterRatingManager::SubmitRating() {}
engine::Routine ChapterRatingManager::SubmitRatings(std::string, int, std::string, std::string) { co_return; }
void ChapterRatingManager::FetchChapterRating(int, std::function<void(float)>, std::function<void(std::string)>) {}

}  // namespace ZARN_QOX
