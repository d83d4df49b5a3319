#pragma once
#include <filesystem>
#include <set>
#include <string>

#include "engine/Numbers.h"
#include "tests/Player.h"

// All saves of a play, to go on from each of them: the data folder as it was after each frame in which the record of a
// level changed.
class SavePoints {
 public:
  explicit SavePoints(Player& game);  // from now on, until it is left
  int Count() const;
  void PutInto(const Player& other, int number) const;  // before its first step

  // Follows the hints from each save, the last one first, until the level ends or stands where a later save has led to
  // its end. A Visit has a `game` in that level and a `player` who knows its boards.
  template <class Visit>
  void EachLeadsToTheEnd(const std::string& level) const {
    std::set<std::string> proven;
    for (int number = Count() - 2; number >= 0; --number) {  // the last one is that of a level which has ended
      SCOPED_TRACE("save " + engine::ToText(number));
      Visit visit;
      PutInto(visit.game, number);
      const std::string record = RecordOf(visit.game, level);
      for (int step = 0; !visit.player.HasEnded() && !proven.contains(RecordOf(visit.game, level)); ++step) {
        ASSERT_LT(step, 100) << "the hints lead nowhere from " << record;
        visit.player.FollowHint();
      }
      proven.insert(record);
    }
  }

 private:
  // What a level's record says about what can still be done, in whatever order it came to be.
  static std::string RecordOf(const Player& game, const std::string& level);

  std::filesystem::path folder;
};
