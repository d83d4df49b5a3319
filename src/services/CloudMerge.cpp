#include "services/CloudMerge.h"

#include <algorithm>

#include "state/UtilityClass.h"

namespace ZARN_QOX::CloudMerge {

namespace {

enum class FirstTime { Larger, Cloud, United, CloudIfAny };
using enum FirstTime;

// Each field with what the device takes when it meets the account, and whether it takes it when the player asks for it.
template <class Use>
void EachField(Use use) {
  use(&GameData::GoldCoinCount, Larger, true);
  use(&GameData::HintCount, Larger, true);
  use(&GameData::SkipCount, Larger, true);
  use(&GameData::VideoCount, Larger, true);
  use(&GameData::KeyCount, Larger, true);
  use(&GameData::TotalStarCount, Cloud, true);
  use(&GameData::SpinCount, Cloud, true);
  use(&GameData::levelCompleted, United, true);
  use(&GameData::ondayOfferPopUp, Cloud, true);
  use(&GameData::savepromocode, Cloud, false);
  use(&GameData::bestTimeCompletions, CloudIfAny, true);
  use(&GameData::AllCompletedLevels, CloudIfAny, true);
  use(&GameData::miniLevelData, CloudIfAny, true);
}

// Of the own chapter's levels. All else in the map belongs to other games.
constexpr struct {
  List<int> LevelData::*ChapterFields::*list;
  FirstTime rule;
} levelFields[] = {{&ChapterFields::LevelState, CloudIfAny},
                   {&ChapterFields::LevelStars, CloudIfAny},
                   {&ChapterFields::LevelCompleted, United}};
const ChapterFields& Chapter() { return *ChapterFields::Of(QM46); }

template <class T>
void TakeWhatBothHave(const List<T>& from, List<T>& into) {
  for (int i = 0; i < std::min(from.Count(), into.Count()); ++i) into[i] = from[i];
}

template <class T>
void Take(const T& from, T& into) {
  into = from;
}
template <class T>
void Take(const List<T>& from, List<T>& into) {
  if (into.IsSized())
    TakeWhatBothHave(from, into);
  else
    into = from;
}
template <class Use>
void EachMiniGame(MiniGameLevelData& data, Use use) {
  for (const engine::Member& game : engine::MembersOf<MiniGameLevelData>())
    use(*static_cast<List<int>*>(game.In(&data)), game);
}
void Take(const MiniGameLevelData& from, MiniGameLevelData& into) {
  EachMiniGame(into, [&](List<int>& levels, const engine::Member& game) {
    TakeWhatBothHave(*static_cast<const List<int>*>(game.In(&from)), levels);
  });
}

template <class T>
bool HasAny(const T&) {
  return true;
}
template <class T>
bool HasAny(const List<T>& list) {
  return !list.IsEmpty();
}
bool HasAny(const MiniGameLevelData& data) { return HasAny(data.screwGameCount); }

}  // namespace

void Prepare(GameData& cloud, const GameData& device) {
  EachField([&](auto field, FirstTime rule, bool) {
    if (rule == Larger || rule == Cloud) cloud.*field = device.*field;
  });
  // They keep their room, so that reading needs no new one.
  cloud.levelCompleted.Clear();
  cloud.bestTimeCompletions.Clear();
  EachMiniGame(cloud.miniLevelData, [](List<int>& levels, const engine::Member&) { levels.Clear(); });
}

void Pull(const GameData& cloud, GameData& device) {
  EachField([&](auto field, FirstTime rule, bool) {
    const auto& from = cloud.*field;
    auto& into = device.*field;
    if constexpr (std::is_same_v<decltype(field), int GameData::*>)
      into = rule == Larger ? std::max(from, into) : from;
    else if constexpr (std::is_same_v<decltype(field), List<int> GameData::*>)
      UTF::UtilityClass::GainLevelComplete(from, into);
    else if (rule == Cloud || HasAny(from))
      Take(from, into);
  });
}

void Push(GameData& device, GameData& cloud) {
  UTF::UtilityClass::GainLevelComplete(cloud.levelCompleted, device.levelCompleted);
  EachField([&](auto field, FirstTime, bool) { cloud.*field = device.*field; });
}

void Restore(const GameData& cloud, GameData& device) {
  EachField([&](auto field, FirstTime rule, bool isRestored) {
    if (isRestored && (rule != CloudIfAny || HasAny(cloud.*field))) Take(cloud.*field, device.*field);
  });
}

void Pull(const LevelData& cloud, LevelData& device) {
  for (const auto& [list, rule] : levelFields) {
    const List<int>& from = cloud.*(Chapter().*list);
    List<int>& into = device.*(Chapter().*list);
    if (rule == United)
      UTF::UtilityClass::GainLevelComplete(from, into);
    else
      TakeWhatBothHave(from, into);
  }
}

void Push(LevelData& device, LevelData& cloud) {
  for (const auto& [list, rule] : levelFields) {
    List<int>&from = device.*(Chapter().*list), &into = cloud.*(Chapter().*list);
    if (rule == United) UTF::UtilityClass::GainLevelComplete(into, from);
    if (HasAny(from)) into = from;
  }
}

void Restore(LevelData cloud, LevelData& device) {
  const ChapterFields& chapter = Chapter();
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
  // Otherwise the next push would bring the account's map again, over what was played since.
  cloud.FirstTimeLogin = device.FirstTimeLogin;
  device = std::move(cloud);
}

}  // namespace ZARN_QOX::CloudMerge
