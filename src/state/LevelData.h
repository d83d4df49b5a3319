#pragma once
#include "engine/Type.h"

namespace ZARN_QOX {

// The chapters of the game; this one's own is QM46. Their values are used as numbers, and their names are folders.
PLAIN_ENUM(EnumLevelCategory, QM1, QM2, QM3, QM4, QM5, QM6, QM7, QM8, QM9, QM10, QM11, QM12, QM13, QM14, QM15, QM16,
           QM17, QM18, QM19, QM20, QM21, QM22, QM23, QM24, QM25, QM26, QM27, QM28, QM29, QM30, QM31, QM32, QM33, QM34,
           QM35, QM36, QM37, QM38, QM39, QM40, QM41, QM42, QM43, QM44, QM45, QM46, QM47, QM48, QM49, QM50, QM51)

// One row for each chapter: its number, how many levels it has, how many of them are released, and the global number of
// its first level. Levels are numbered through all chapters.
// clang-format off
#define CHAPTERS(X) \
  X(1, 25, 25, 1) X(2, 26, 26, 26) X(3, 24, 24, 52) X(4, 19, 19, 76) X(5, 16, 16, 95) \
  X(6, 25, 25, 111) X(7, 20, 20, 136) X(8, 25, 25, 156) X(9, 20, 20, 181) X(10, 25, 25, 201) \
  X(11, 25, 25, 226) X(12, 10, 10, 251) X(13, 20, 20, 261) X(14, 10, 10, 281) X(15, 20, 20, 291) \
  X(16, 20, 20, 311) X(17, 15, 15, 331) X(18, 20, 20, 346) X(19, 10, 10, 366) X(20, 20, 20, 376) \
  X(21, 20, 20, 396) X(22, 20, 20, 416) X(23, 20, 20, 436) X(24, 20, 20, 456) X(25, 20, 20, 476) \
  X(26, 20, 20, 496) X(27, 20, 0, 516) X(28, 20, 20, 536) X(29, 20, 20, 556) X(30, 10, 10, 576) \
  X(31, 20, 20, 586) X(32, 20, 16, 606) X(33, 25, 2, 626) X(34, 25, 0, 651) X(35, 20, 7, 676) \
  X(36, 20, 5, 696) X(37, 20, 4, 716) X(38, 20, 0, 736) X(39, 25, 25, 756) X(40, 20, 20, 781) \
  X(41, 20, 20, 801) X(42, 20, 20, 821) X(43, 20, 0, 841) X(44, 20, 13, 861) X(45, 20, 5, 881) \
  X(46, 20, 20, 901) X(47, 20, 0, 921) X(48, 20, 0, 941) X(49, 20, 0, 961) X(50, 20, 0, 981) \
  X(51, 15, 0, 1001)
// clang-format on

// The chapter map: how far the player has come in each level of each chapter.
//
// A level's entry in its chapter's lists is its number within the chapter, minus one. States: 0 none, 1 open, 2 locked,
// 3 completed, 4 entered. LevelCompleted holds 3 for a completed level. The lists are empty until
// DataManager::SetNewLevelData has fitted them to the chapter's size.
struct LevelData {
  bool FirstTimeLogin = false;
  std::string SavedBy;       // the last push: the account's record has the same mark
  List<int> GoldCoinsSpent;  // by global level number minus one, up to level 1000

#define X(n, levels, released, first)                                                        \
  int QM##n##CurrentLevel = first; /* a global level number */                               \
  List<int> QM##n##LevelState, QM##n##LevelCompleted, QM##n##LevelStars, QM##n##HintSpent;   \
  List<bool> QM##n##HintRewardGiven;                                                         \
  List<int> QM##n##LevelSilverCoin, QM##n##LevelSilverKey;                                   \
  static constexpr int QM##n##NumTotalLevels = levels, QM##n##ComingSoon = released;         \
  int GetQM##n##CompletedLevels() const { return Completed(QM##n##LevelCompleted, levels); } \
  int GetQM##n##NumTotalLevels() const { return levels; }                                    \
  int GetQM##n##ComingSoon() const { return released; }                                      \
  /* true: not yet released */                                                               \
  bool QM##n##IsLevelAdded(int levelID) const { return levelID > released; }
  CHAPTERS(X)
#undef X

#define X(n, levels, released, first)                                                                   \
  , QM##n##CurrentLevel, QM##n##LevelState, QM##n##LevelCompleted, QM##n##LevelStars, QM##n##HintSpent, \
      QM##n##HintRewardGiven, QM##n##LevelSilverCoin, QM##n##LevelSilverKey
#define EXPANDED_FIELDS(...) FIELDS(__VA_ARGS__)
  EXPANDED_FIELDS(FirstTimeLogin, GoldCoinsSpent CHAPTERS(X), SavedBy)
#undef EXPANDED_FIELDS
#undef X

 private:
  static int Completed(const List<int>& completed, int levels);
};

// Where the chapter map keeps one chapter, for code that is given the chapter as a number:
// `if (const ChapterFields* chapter = ChapterFields::Of(category)) (map.*chapter->LevelState)[n - 1] = 3;`
struct ChapterFields {
  int levels, released, first;
  int LevelData::*CurrentLevel;
  List<int> LevelData::*LevelState, LevelData::*LevelCompleted, LevelData::*LevelStars, LevelData::*HintSpent;
  List<bool> LevelData::*HintRewardGiven;
  List<int> LevelData::*LevelSilverCoin, LevelData::*LevelSilverKey;
  int (LevelData::*GetCompletedLevels)() const;

  static constexpr int Count = 51;
  static const ChapterFields* Of(int category);  // none outside of 0 to 50
};

}  // namespace ZARN_QOX
