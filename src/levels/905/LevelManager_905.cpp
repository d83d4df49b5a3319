/*
 * Turns the events of the level into save markers, hints, close-ups and steps that may be played.
 * Many events only write a marker; Opens looks in the table of gates whether all markers a gate
 * asks for are there, and then shows or hides its object. Replay rebuilds the state from the
 * markers, gates first and then single steps, in an order that lets later ones undo earlier ones.
 * The tasks and the ending rest on markers in the same way.
 */
#include "levels/905/LevelManager_905.h"

#include <algorithm>
#include <vector>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/story/TaskManager.h"
#include "levels/905/Hints.h"
#include "levels/905/L905_Cut1Scripts.h"
#include "levels/905/L905_Cut2Scripts.h"

COMPONENT(QM_Common::QM_Level_905::LevelManager_905)

namespace QM_Common::QM_Level_905 {

using namespace Hints_905;

namespace {

// Numbers from 1, as MarkOne does: six crystals give Z7DragCrystal1 to Z7DragCrystal6.
std::vector<std::string> Numbered(const std::string& step, int count) {
  std::vector<std::string> all;
  for (int i = 1; i <= count; ++i) all.push_back(step + engine::ToText(i));
  return all;
}

// What comes or goes once several steps are done, in whichever order.
struct Gate {
  std::string marker;
  std::vector<std::string> steps;
  // Names a field, not an object, so that one constant table serves; null for a gate that only
  // writes its marker.
  Ref<Object> LevelManager_905::*thing = nullptr;
  bool comes = false;
};
const Gate gates[] = {
    {"Z1_BTN_off", {"Z1_Lence_Clted", "Z1_Switch_ONed"}, &LevelManager_905::Z1BTNOFF},
    {"Z2_Btn_off", {"Z2_ReelClted", "Z2_KnobEmblemClted"}, &LevelManager_905::Z2BtnOff},
    {"Z5_cltEmblemBtn", {"Z5_Box2_Moved", "Z5_Box3_Moved"}, &LevelManager_905::Z5CltEmblemBtn, true},
    {"Z6_BtnOff", {"Z6_A4Clted", "Z6_MagnetClt", "Z6_RoledpaperClt"}, &LevelManager_905::Z6BtnOff},
    {"Z7_OnSolving_BTN", Numbered("Z7DragCrystal", 6), &LevelManager_905::Sol2BtnOn, true},
    {"Z8_BtnOff", {"Z8_PaperClt", "Z8_KeyClt"}, &LevelManager_905::Z8BtnOff},
    {"Z10_BtnOff", Numbered("Z10_CrystalClt", 6), &LevelManager_905::Z10BTNOff},
    {"Z12_After_pin_clciked", Numbered("Z12_PinClicked", 4)},
    {"Z18_ScreenOpenBtnOn", {"Z18_LeftHandMoved", "Z18_RightHandMoved"}, &LevelManager_905::Z18ScreenOpenBtn, true},
    {"Z19_BTNOff", {"Z19_GlueClted", "Z19_FrameClted"}, &LevelManager_905::Z19BTNOff},
    {"Sol4_On", {"Z21_PhotoFrameDrag1", "Z21_PhotoFrameDrag2"}, &LevelManager_905::Sol4BTN, true}};

}  // namespace

// Whoever left before the gate's own marker was written gets it in the replay.
bool LevelManager_905::Opens(std::string_view gate) {
  // The name must be a marker in the table, since the result is used without a test.
  const Gate& found = *std::ranges::find(gates, gate, &Gate::marker);
  if (!std::ranges::all_of(found.steps, [this](const std::string& step) { return Marked({step}); })) return false;
  Mark(found.marker);
  if (found.thing) found.comes ? Show(this->*found.thing) : Hide(this->*found.thing);
  // Also true when the gate stood open before, so whatever a caller does after it can happen
  // again.
  return true;
}
void LevelManager_905::MarkOne(const std::string& steps, int index, int count) {
  // The index counts from 0 and the markers from 1: with a count of 6, index 5 writes the sixth
  // marker and index 6 writes nothing.
  if (index >= 0 && index < count) Mark(steps + engine::ToText(index + 1));
}
void LevelManager_905::Lead(int hint, int next) {
  SelectHint(hint);
  NextHint(hint, next);
}

// Foyer: light shows what the programme board says.

void LevelManager_905::Z1_Switch_ONed() {
  Z1_Switched_pressed();
  Mark("Z1_Switch_ONed");
}
void LevelManager_905::Z1_Switched_pressed() {
  Mark("Z1_Switched_pressed");
  CanPlay(2, 0);
  OpenZS(2);
  // Half a second after the call for the close-up, hint 11 is selected with 12 to follow.
  CallLater(&LevelManager_905::DelayCall, 0.5f);
}
void LevelManager_905::Sol1_After_piece_Drag() {
  Lead(27, 2);
  OpenZS(4);
}
void LevelManager_905::sol1_Completed() {
  Mark("sol1_Completed");
  CompleteHint(solvePath);
  SelectHint(ticketDesk);
  CanPlay(0, 0);
  OpenZS(0);
}

// Corridor

void LevelManager_905::Z7_crystalDraged(int num) {
  MarkOne("Z7DragCrystal", num, 6);
  Z7_OnSolving_BTN();
}
void LevelManager_905::Sol2_Comnplete() {
  CompleteHint(solvePlanks);
  Lead(37, 38);
  OpenZS(7);
  // The gate Z7_OnSolving_BTN shows this object, and its six markers stay, so Replay has to open
  // the gates before it repeats this step.
  Hide(Sol2BtnOn);
  CanPlay(6, 6);
  Mark("Sol2_Comnplete");
}
void LevelManager_905::Z22_drag_roller_in_writes() {
  SelectHint(goKeys);  // as if the keys had been clicked
  OpenZS(9);
}
void LevelManager_905::sol3_Clue_Seen() {
  OpenSolving(Sol3SolvingManager);
  Hide(Sol3Rest);
  Mark("sol3_Clue_Seen");
}
void LevelManager_905::Sol3_completed() {
  CompleteHint(solveLetters);
  CompleteHint(clickReel);
  Lead(42, 44);
  OpenZS(10);
  CanPlay(7, 0);
  Mark("Sol3_completed");
}

// Auditorium

void LevelManager_905::Z10_CrystalClt(int nunm) {
  MarkOne("Z10_CrystalClt", nunm, 6);
  Z10_BtnOff();
}
void LevelManager_905::Z12_PinClicked(int nunm) { MarkOne("Z12_PinClicked", nunm, 4); }
void LevelManager_905::Z12_After_pin_clciked() {
  if (!Opens("Z12_After_pin_clciked")) return;
  OpenZS(14, false);
  CanPlay(21, 4);  // as soon as one sees them, the boards fall
}
void LevelManager_905::Z14_animplay() {
  OpenZS(16);
  CanPlay(10, 0);
  SelectHint(clickProjector);
  Mark("Z14_animplay");
}
// What the projector needs fits in any order; only then the knob has something to start.
void LevelManager_905::Z16_Filled() {
  // Replay calls this as well, so it asks the steps themselves and writes no marker.
  if (!Done(19, 0) || !Done(19, 1) || !Done(19, 2)) return;
  CanDrag(19, 3);
  CanText(19, 3);
}
// Whoever has opened the curtain before sees the film behind it.
void LevelManager_905::Z16_open() {
  OpenZS(Marked({"puzzle"}) ? 19 : 18);
  SelectHint(spare87);
  CallLater(&LevelManager_905::ShowTaskOneCompleted, 1);
}
void LevelManager_905::Z18_LeftHandMoved() {
  Mark("Z18_LeftHandMoved");
  Z18_ScreenOpenBtnOn();
}
void LevelManager_905::Z18_RightHandMoved() {
  Mark("Z18_RightHandMoved");
  Z18_ScreenOpenBtnOn();
}
void LevelManager_905::Z18_ScreenOpenBtnOff() { Hide(Z18ScreenOpenBtn); }
void LevelManager_905::Puzzle() {
  CompleteHint(puzzleColumns);
  CompleteHint(toHall);  // nothing else leads into the auditorium
  Lead(90, 91);
  Mark("puzzle");
  CanPlay(12, 0);
  OpenZS(19);
}
void LevelManager_905::Z19_GlueClted() {
  Mark("Z19_GlueClted");
  Z19_BTNOff();
}
void LevelManager_905::Z19_FrameClted() {
  Mark("Z19_FrameClted");
  Z19_BTNOff();
}

// Attic: with both halves the torn photograph takes the place of the wall, until it is whole.

void LevelManager_905::Z21_PhotoFrameDrag1() {
  Mark("Z21_PhotoFrameDrag1");
  Sol4_On();
}
void LevelManager_905::Z21_PhotoFrameDrag2() {
  Mark("Z21_PhotoFrameDrag2");
  Sol4_On();
}
void LevelManager_905::Sol4_On() {
  if (!ShowTornPhoto()) return;
  // There may be no selected hint just now; if there is one, the photograph becomes what follows
  // it.
  if (BaseHintManager->SelectedHint) BaseHintManager->SelectedHint->NextHintID = solvePhoto;
  OpenZS(24, false);
}
// Replay uses this part alone: it switches the objects without opening the close-up or changing
// the hint.
bool LevelManager_905::ShowTornPhoto() {
  if (!Opens("Sol4_On")) return false;
  Hide(Z21BTNOned);
  return true;
}
void LevelManager_905::Sol4ClueSeen() {
  OpenSolving(Sol4SolvingManager);
  Hide(Sol4Rest);
  Mark("Sol4ClueSeen");
}
void LevelManager_905::Sol4Completed() {
  HideTornPhoto();
  SelectHint(photoWall);
  Show(Frame);
  OpenZS(23, false);
  Mark("Sol4Completed");
}
void LevelManager_905::HideTornPhoto() {
  CompleteHint(solvePhoto);
  CompleteHint(spare87);
  CanPlay(16, 2);
  Hide(Sol4BTN);
  Show(Z21BTNOned);
}
void LevelManager_905::Z21_BTNOned() {
  Hide(Z21BTNOned);
  CompleteHint(toAttic);  // nor up here
  Mark("Z21_BTNOned");
}

// Tasks and the end

void LevelManager_905::FirstVisit() { CallLater(&LevelManager_905::task1, 0.1f); }
void LevelManager_905::ShowTaskOneCompleted() {
  Mark("ShowTaskOneCompleted");
  // With the photograph mended first, task 1 is already done, and -1 takes its place.
  TaskDone(0, Marked({"ShowTaskTwoCompleted"}) ? -1 : 1);
}
// Who mends the photograph before the projector runs was never asked to, and the phone has nothing to tick.
void LevelManager_905::ShowTaskTwoComplete() {
  if (Marked({"ShowTaskOneCompleted"})) {
    TaskDone(1);
  } else {
    // Task 0 is still open, so task 1 is only noted as shown and completed; TaskDone is called for
    // it in Replay.
    BaseLevelManager->TaskManager->IsTaskShown[1] = true;
    SaveManager::LevelData.completedTaskIndex.AddOnce(1);
  }
  Mark("ShowTaskTwoCompleted");
}
void LevelManager_905::AllTaskShown() {
  Mark("AllTaskShown");
  levelend();
}
void LevelManager_905::m_ending_cutscene() {
  // This marker brings the ending back in Replay if the player leaves during it.
  Mark("AllTaskShown");
  Show(L905_Cut2Scripts->cutscene2);
}

// Some steps take back what a gate has shown.
void LevelManager_905::Replay() {
  for (const Gate& gate : gates) Opens(gate.marker);
  if (Has("Z1_Switched_pressed")) CanPlay(2, 0);
  Again({"sol1_Completed", "Sol2_Comnplete", "sol3_Clue_Seen", "Sol3_completed"});
  // Opened already by the loop; asked again for its answer, because this gate moves no object and
  // leaves the step to be allowed here.
  if (Opens("Z12_After_pin_clciked")) CanPlay(21, 4);
  Z16_Filled();
  Again({"Z14_animplay", "Z18_ScreenOpenBtnOff"});
  ShowTornPhoto();
  Again({"Sol4ClueSeen"});
  // Must follow ShowTornPhoto, which shows the torn photograph again as long as both halves are
  // marked.
  if (Has("Sol4Completed")) HideTornPhoto();
  // HideTornPhoto has just shown Z21BTNOned, so the step that hides it can only come afterwards.
  Again({"Z21_BTNOned", "ShowTaskOneCompleted"});
  if (Has("ShowTaskTwoCompleted")) {
    TaskDone(1);
    if (Marked({"ShowTaskOneCompleted"})) pro->Write("100%");  // else the film is still to come
  }
  if (Has("905_Cutscene1")) Hide(L905_Cut1Scripts->cutscene1);
  if (Has("AllTaskShown")) m_ending_cutscene();
  if (Has("puzzle")) {
    // The marker can be there before the step has been played, so the step is made up for here.
    if (!Done(12, 0)) Play(12, 0);
    CompleteHint(puzzleColumns);
  }
}

// Has to keep pace with the code above: closeUps lists the numbers given to OpenZS, steps the
// pairs given to CanPlay, CanDrag, CanText and Play, and of a numbered family of markers only the
// first is named.
LevelScript::Needs LevelManager_905::WhatItNeeds() const {
  return {.writes = {"Z7DragCrystal1", "Z10_CrystalClt1", "Z12_PinClicked1", "puzzle", "ShowTaskTwoCompleted",
                     "905_Cutscene1"},
          .steps = {{0, 0}, {2, 0}, {6, 6}, {7, 0}, {10, 0}, {12, 0}, {16, 2}, {19, 3}, {21, 4}},
          .closeUps = {0, 2, 4, 7, 9, 10, 14, 16, 18, 19, 23, 24},
          .completes = {clickReel, toHall, toAttic, spare87}};
}

}  // namespace QM_Common::QM_Level_905
