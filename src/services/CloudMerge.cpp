/*
 * Brings the account's record and the device's record together, for the player's values and for
 * the map of levels. EachField hands out pointers to the members that travel, and the type of each
 * one selects the overload of TakeBest, Take or HasAny that handles it. Prepare fills the
 * account's record before it is read; then Join, Push, Replace or Restore decides which side wins.
 */
#include "services/CloudMerge.h"

#include <algorithm>
#include <unordered_set>

#include "state/UtilityClass.h"
#include "state/UtilityData.h"

namespace ZARN_QOX::CloudMerge {

namespace {

using UTF::UtilityClass::GainLevelComplete;

// A field named here takes part in preparing, joining, pushing, replacing and restoring at once,
// so its type needs a fitting TakeBest and Take.
template <class Use>
void EachField(Use use) {
  for (const auto number :
       {&GameData::GoldCoinCount, &GameData::HintCount, &GameData::SkipCount, &GameData::VideoCount,
        &GameData::KeyCount, &GameData::TotalStarCount, &GameData::EarnedStarCount, &GameData::SpinCount})
    use(number);
  use(&GameData::levelCompleted);
  use(&GameData::ondayOfferPopUp);
  use(&GameData::savepromocode);
  use(&GameData::PiggyBankFreeReward1);
  use(&GameData::bestTimeCompletions);
  use(&GameData::AllCompletedLevels);
  use(&GameData::miniLevelData);
}

// Of the own chapter's levels. All else in the map belongs to other games.
const ChapterFields& Chapter() { return *ChapterFields::Of(QM46); }
template <class Use>
void EachLevelField(Use use) {
  const ChapterFields& chapter = Chapter();
  use(chapter.CurrentLevel);
  for (const auto list : {chapter.LevelState, chapter.LevelCompleted, chapter.LevelStars, chapter.HintSpent}) use(list);
  use(chapter.HintRewardGiven);
}

// Stops at the shorter list: with 3 and 5 entries the first three are handled, and the last two of
// the longer one stay untouched.
template <class T, class Change>
void EachOfBoth(const List<T>& from, List<T>& into, Change change) {
  for (int i = 0; i < std::min(from.Count(), into.Count()); ++i) change(from[i], into[i]);
}
template <class T>
void TakeWhatBothHave(const List<T>& from, List<T>& into) {
  EachOfBoth(from, into, [](const T& value, T& own) { own = value; });
}

// Every listed member is cast to a list of numbers, so MiniGameLevelData must hold nothing else.
// The member is passed along to let the caller find the same list in the other record.
template <class Use>
void EachMiniGame(MiniGameLevelData& data, Use use) {
  for (const engine::Member& game : engine::MembersOf<MiniGameLevelData>())
    use(*static_cast<List<int>*>(game.In(&data)), game);
}

template <class T>
void Take(const T& from, T& into) {
  into = from;
}
template <class T>
void Take(const List<T>& from, List<T>& into) {
  // A sized list keeps its own length; others are replaced whole.
  if (into.IsSized())
    TakeWhatBothHave(from, into);
  else
    into = from;
}
void Take(const std::string& from, std::string& into) {
  // The places in the text have a meaning, so one of another length is left alone.
  if (from.size() == into.size()) into = from;
}
void Take(const MiniGameLevelData& from, MiniGameLevelData& into) {
  EachMiniGame(into, [&](List<int>& levels, const engine::Member& game) {
    TakeWhatBothHave(*static_cast<const List<int>*>(game.In(&from)), levels);
  });
}

// A plain value always counts as present, even 0 or false.
template <class T>
bool HasAny(const T&) {
  return true;
}
template <class T>
bool HasAny(const List<T>& list) {
  return !list.IsEmpty();
}
// This one list speaks for all mini-games.
bool HasAny(const MiniGameLevelData& data) { return HasAny(data.screwGameCount); }

// The better one of two values

void TakeBest(int from, int& into) { into = std::max(from, into); }
void TakeBest(bool from, bool& into) { into = from || into; }
// A mark for each gift that was taken: the stars are joined, so it would come again on each new device.
void TakeBest(const std::string& from, std::string& into) {
  for (size_t i = 0; i < std::min(from.size(), into.size()); ++i)
    if (from[i] == '1') into[i] = '1';
}
void TakeBest(const BestTimeCompletion& from, BestTimeCompletion& into) {
  // A time counts only once initialCheck is set; otherwise an unset one could win as the smallest.
  // With both set, 90 and 75 give 75.
  if (!from.initialCheck) return;
  if (!into.initialCheck)
    into = from;
  else
    into.bestTimeCompletion = std::min(from.bestTimeCompletion, into.bestTimeCompletion);
}
template <class T>
void TakeBest(const List<T>& from, List<T>& into) {
  EachOfBoth(from, into, [](const T& value, T& own) { TakeBest(value, own); });
}
void TakeBest(const List<std::string>& from, List<std::string>& into) {
  // Own codes keep their order and new ones follow. A code that comes twice in the other list is
  // added once.
  std::unordered_set<std::string> known;
  for (const std::string& code : into) known.insert(code);
  for (const std::string& code : from)
    if (known.insert(code).second) into.Add(code);
}
void TakeBest(const List<LevelCompletionData>& from, List<LevelCompletionData>& into) {
  for (const LevelCompletionData& level : from) {
    // Levels are matched by number, not by place, as the two lists may hold them in different
    // order.
    const auto own = into.Find([&level](const LevelCompletionData& known) { return known.LevelNo == level.LevelNo; });
    if (own)
      own->LevelTime = std::min(own->LevelTime, level.LevelTime);
    else
      into.Add(level);
  }
}
void TakeBest(const MiniGameLevelData& from, MiniGameLevelData& into) {
  EachMiniGame(into, [&](List<int>& levels, const engine::Member& game) {
    TakeBest(*static_cast<const List<int>*>(game.In(&from)), levels);
  });
}

// How far a level's state is.
int Rank(int state) {
  constexpr int order[] = {0,
                           UTF::UtilityData::LOCK_STATE,
                           UTF::UtilityData::UNLOCK_STATE,
                           UTF::UtilityData::CURRENTLY_PLAYING_STATE,
                           UTF::UtilityData::RESUME_STATE,
                           UTF::UtilityData::COMPLETED_STATE};
  // An unknown state is found at the end, index 6, and 6 % 6 makes it 0, the lowest rank.
  // COMPLETED_STATE gets 5, so nothing outranks it.
  return static_cast<int>(std::find(std::begin(order), std::end(order), state) - std::begin(order)) %
         static_cast<int>(std::size(order));
}

}  // namespace

void Prepare(GameData& cloud, const GameData& device) {
  EachField([&](auto field) {
    // Text has no Clear with a capital, so it is copied from the device like the numbers.
    if constexpr (requires { (cloud.*field).Clear(); })
      (cloud.*field).Clear();  // it keeps its room, so that reading needs no new one
    else if constexpr (!std::is_same_v<decltype(field), MiniGameLevelData GameData::*>)
      cloud.*field = device.*field;
  });
  EachMiniGame(cloud.miniLevelData, [](List<int>& levels, const engine::Member&) { levels.Clear(); });
}
void Prepare(LevelData& cloud, const LevelData& device) {
  cloud.*Chapter().CurrentLevel = device.*Chapter().CurrentLevel;
}

void Join(const GameData& cloud, GameData& device) {
  GainLevelComplete(cloud.levelCompleted, device.levelCompleted);
  EachField([&](auto field) {
    // Lists of plain numbers are left out, because levelCompleted has its own way of joining
    // above.
    if constexpr (!std::is_same_v<decltype(field), List<int> GameData::*>) TakeBest(cloud.*field, device.*field);
  });
}
void Join(const LevelData& cloud, LevelData& device) {
  const ChapterFields& chapter = Chapter();
  // Who has solved something new there goes on from there.
  const List<int> known = device.*chapter.LevelCompleted;
  // A reference, unlike the copy above: the join writes through it, and the copy remains for the
  // comparison.
  List<int>& completed = device.*chapter.LevelCompleted;
  if (GainLevelComplete(cloud.*chapter.LevelCompleted, completed) != known)
    device.*chapter.CurrentLevel = cloud.*chapter.CurrentLevel;
  // Compared by rank, since the numbers of the states needn't rise with progress.
  EachOfBoth(cloud.*chapter.LevelState, device.*chapter.LevelState, [](int state, int& own) {
    if (Rank(state) > Rank(own)) own = state;
  });
  TakeBest(cloud.*chapter.LevelStars, device.*chapter.LevelStars);
  TakeBest(cloud.*chapter.HintSpent, device.*chapter.HintSpent);
  TakeBest(cloud.*chapter.HintRewardGiven, device.*chapter.HintRewardGiven);
}

void Push(GameData& device, GameData& cloud) {
  // Must come before Replace, which overwrites the account's list: levels completed elsewhere are
  // on the device by then and go back with it.
  GainLevelComplete(cloud.levelCompleted, device.levelCompleted);
  Replace(device, cloud);
}
void Push(LevelData& device, LevelData& cloud) {
  GainLevelComplete(cloud.*Chapter().LevelCompleted, device.*Chapter().LevelCompleted);
  Replace(device, cloud);
}

void Replace(const GameData& device, GameData& cloud) {
  EachField([&](auto field) { cloud.*field = device.*field; });
}
void Replace(const LevelData& device, LevelData& cloud) {
  EachLevelField([&](auto field) {
    // An empty list on the device doesn't wipe the account's.
    if (HasAny(device.*field)) cloud.*field = device.*field;
  });
}

void Restore(const GameData& cloud, GameData& device) {
  EachField([&](auto field) {
    if constexpr (std::is_same_v<decltype(field), List<std::string> GameData::*>)
      TakeBest(cloud.*field, device.*field);  // a code that was used stays used
    else if (HasAny(cloud.*field))
      Take(cloud.*field, device.*field);
  });
  // Not among the fields of EachField, so it is copied by itself.
  device.SavedBy = cloud.SavedBy;
}
void Restore(LevelData cloud, LevelData& device) {
  const ChapterFields& chapter = Chapter();
  // Builds the list at the device's length inside the account's copy: with 5 entries here and 3
  // there, the first three come from the account and the last two stay. An empty list here takes
  // the account's as it is.
  const auto keepLength = [&](auto list) {
    auto kept = device.*list;
    if (!HasAny(kept)) return;
    TakeWhatBothHave(cloud.*list, kept);
    cloud.*list = std::move(kept);
  };
  for (const auto list : {chapter.LevelState, chapter.LevelCompleted, chapter.LevelStars, chapter.HintSpent,
                          chapter.LevelSilverCoin, chapter.LevelSilverKey})
    keepLength(list);
  keepLength(chapter.HintRewardGiven);
  // Comes last, because keepLength still reads the device's old lists.
  device = std::move(cloud);
}

}  // namespace ZARN_QOX::CloudMerge
