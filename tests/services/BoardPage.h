#pragma once
#include "engine/Component.h"

// Reports the player's results to both services that have boards, and reads there who is how good.
class BoardPage : public engine::Component {
 public:
  std::string account, core;  // what each of them answers: "1 Ada 61000, 2 Ben 75000, own 2"
  std::string friends;        // the player's place among them

  engine::Routine Report(int value);
  engine::Routine ReportAlone(int value);  // to the core, by a player without a name
  void Achieve(int count);
  void ShowBoard();
  void ShowAllBoards();
  void ShowAchievements();
  void Speak(int language);

  FIELDS(account, core, friends)
  OPERATIONS(Report, ReportAlone, Achieve, ShowBoard, ShowAllBoards, ShowAchievements, Speak)

 private:
  engine::Routine ReportToCore(int value);
};
