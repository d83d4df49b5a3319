#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

// Recommends other games as the pop-ups and the daily gifts do.
class RecommendingPage : public engine::Component {
 public:
  Ref<engine::Picture> main, others, newest;
  int shown = 0, failed = 0;                   // answers so far
  std::string link, otherLink, newLink, name;  // what the last ones left

  void ShowNext();
  void ShowGifts();

  FIELDS(main, others, newest, shown, failed, link, otherLink, newLink, name)
  OPERATIONS(ShowNext, ShowGifts)

 private:
  void Note(bool isGood);
};
