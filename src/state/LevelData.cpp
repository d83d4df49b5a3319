/*
 * Counts a chapter's completed levels and turns a chapter number into pointers to its fields in
 * LevelData, so that callers can handle any chapter alike.
 */
#include "state/LevelData.h"

namespace ZARN_QOX {

int LevelData::Completed(const List<int>& completed, int levels) {
  int count = 0;
  // Bounded by the list too, so one not yet fitted counts as 0.
  for (int i = 0; i < std::min(levels, completed.Count()); ++i) count += completed[i] == 3;
  return count;
}

const ChapterFields* ChapterFields::Of(int category) {
// Values stand in the order of ChapterFields' members. Index 45 is QM46: 20 levels, the first 901.
#define X(n, levels, released, first)  \
  {levels,                             \
   released,                           \
   first,                              \
   &LevelData::QM##n##CurrentLevel,    \
   &LevelData::QM##n##LevelState,      \
   &LevelData::QM##n##LevelCompleted,  \
   &LevelData::QM##n##LevelStars,      \
   &LevelData::QM##n##HintSpent,       \
   &LevelData::QM##n##HintRewardGiven, \
   &LevelData::QM##n##LevelSilverCoin, \
   &LevelData::QM##n##LevelSilverKey,  \
   &LevelData::GetQM##n##CompletedLevels},
  static constexpr ChapterFields chapters[Count] = {CHAPTERS(X)};
#undef X
  return category >= 0 && category < Count ? &chapters[category] : nullptr;
}

}  // namespace ZARN_QOX
