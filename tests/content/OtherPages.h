#pragma once
#include <string>

#include "engine/Component.h"

// Does with buttons what other pages of the game do with mini-games, recommended games and languages, and notes what
// comes of it.
class OtherPages : public engine::Component {
 public:
  std::string heard;  // "14 has come, 15 has failed, "
  float share = 0;    // of the mini-game that is on its way
  float time = 0;     // of the game
  int posters = 0;    // that were shown
  bool stands = false;

  void OpenMiniGame(int number);  // one that stands upright
  void LeaveMiniGame();
  void FetchMiniGame(int number);
  void FetchUprightGame(int number);
  void Recommend();
  void ShowNextGame();
  void ShowPoster();
  void Speak(int language);

  void OnEnabled() override;
  void OnFrame() override;

  FIELDS(heard, share, time, posters, stands)
  OPERATIONS(OpenMiniGame, LeaveMiniGame, FetchMiniGame, FetchUprightGame, Recommend, ShowNextGame, ShowPoster, Speak)
};
