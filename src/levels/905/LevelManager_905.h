#pragma once
#include <array>

#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_905 {

class L905_Cut1Scripts;
class L905_Cut2Scripts;

// The story of level 905: piece by piece the projector of an old cinema comes back to life, and shows a way up to a
// torn photograph. Most steps only leave their marker; the gates between them open when all markers that they ask for
// are there, in play as in a replay.
class LevelManager_905 : public LevelScript {
 public:
  // Sparks on what still holds something
  Ref<Object> Z1BTNOFF, Z2BtnOff, Z6BtnOff, Z8BtnOff, Z10BTNOff, Z19BTNOff;
  Ref<Object> Z5CltEmblemBtn;              // the star switch behind the boxes
  Ref<Object> Sol2BtnOn;                   // the floor below the chandelier
  Ref<Object> Sol3Rest, Sol4Rest;          // questions, until their clues are seen
  Ref<Object> Z18ScreenOpenBtn;            // the curtain, once both hands have let go
  Ref<Object> Sol4BTN, Z21BTNOned, Frame;  // the torn photograph; the wall that waits for it; the whole one
  Ref<SolvingManager> Sol3SolvingManager, Sol4SolvingManager;  // typewriter, photograph
  Ref<QM_Level_905::L905_Cut1Scripts> L905_Cut1Scripts;
  Ref<QM_Level_905::L905_Cut2Scripts> L905_Cut2Scripts;
  Ref<engine::Text> pro;  // how much of the level is done
  // Who speaks in the cutscenes
  Ref<Object> cutDia2;
  Ref<ZARN_QOX::LocalizeText> charKey2, diaKey2;
  Ref<AudioManager> zoomVoiceOver2;
  Ref<engine::Picture> character2;
  List<std::string> charcterImages;

  // Foyer
  void Z1_Lence_Clted() { Mark("Z1_Lence_Clted"); }
  void Z1_Switch_ONed();
  void Z1_BTN_off() { Opens("Z1_BTN_off"); }
  void Z2_ReelClted() { Mark("Z2_ReelClted"); }
  void Z2_KnobEmblemClted() { Mark("Z2_KnobEmblemClted"); }
  void Z2_Btn_off() { Opens("Z2_Btn_off"); }
  void Sol1_After_piece_Drag();
  void sol1_Completed();
  // Corridor
  void Z5_Box1_moved() { Mark("Z5_Box1_moved"); }
  void Z5_Box2_Moved() { Mark("Z5_Box2_Moved"); }
  void Z5_Box3_Moved() { Mark("Z5_Box3_Moved"); }
  void Z5_cltEmblemBtn() { Opens("Z5_cltEmblemBtn"); }
  void Z6_A4Clted() { Mark("Z6_A4Clted"); }
  void Z6_MagnetClt() { Mark("Z6_MagnetClt"); }
  void Z6_RoledpaperClt() { Mark("Z6_RoledpaperClt"); }
  void Z6_BtnOff() { Opens("Z6_BtnOff"); }
  void Z7_crystalDraged(int num);
  void Z7_OnSolving_BTN() { Opens("Z7_OnSolving_BTN"); }
  void Sol2_Comnplete();
  void Z22_drag_roller_in_writes();
  void sol3_Clue_Seen();
  void Sol3_completed();
  void Z8_PaperClt() { Mark("Z8_PaperClt"); }
  void Z8_KeyClt() { Mark("Z8_KeyClt"); }
  void Z8_BtnOff() { Opens("Z8_BtnOff"); }
  // Auditorium
  void Z10_CrystalClt(int nunm);
  void Z10_BtnOff() { Opens("Z10_BtnOff"); }
  void Z12_PinClicked(int nunm);
  void Z12_After_pin_clciked();
  void Z14_animplay();
  void Z16_Filled();
  void Z16_open();
  void Z18_LeftHandMoved();
  void Z18_RightHandMoved();
  void Z18_ScreenOpenBtnOff();
  void Puzzle();
  void Z19_GlueClted();
  void Z19_FrameClted();
  // Attic
  void Z21_PhotoFrameDrag1();
  void Z21_PhotoFrameDrag2();
  void Sol4ClueSeen();
  void Sol4Completed();
  void Z21_BTNOned();
  // Tasks and the end
  void task1() { ShowTaskOnce("task1"); }
  void TASKSHOW() { ShowTask(); }
  void ShowTaskOneCompleted();
  void ShowTaskTwoComplete();
  void AllTaskShown();
  void m_ending_cutscene();
  void levelend() { LevelCompleted(); }

  // Each shows a line of its dialogue; the others follow by themselves. One that was closed is over.
  void SwitchDia1(int index) { Say(0, index); }
  void SwitchDia2(int index) { Say(1, index); }
  void SwitchDia3(int index) { Say(2, index); }
  void SwitchDia4(int index) { Say(3, index); }
  void CutSceneSkipFun() { Close(0); }
  void HideDialogue();

  Needs WhatItNeeds() const override;

  FIELDS(Z1BTNOFF, Z2BtnOff, Z6BtnOff, Z8BtnOff, Z10BTNOff, Z19BTNOff, Z5CltEmblemBtn, Sol2BtnOn, Sol3Rest, Sol4Rest,
         Z18ScreenOpenBtn, Sol4BTN, Z21BTNOned, Frame, Sol3SolvingManager, Sol4SolvingManager, L905_Cut1Scripts,
         L905_Cut2Scripts, pro, cutDia2, charKey2, diaKey2, zoomVoiceOver2, character2, charcterImages)
  OPERATIONS(Z1_Lence_Clted, Z1_Switch_ONed, Z1_BTN_off, Z2_ReelClted, Z2_KnobEmblemClted, Z2_Btn_off,
             Sol1_After_piece_Drag, sol1_Completed, Z5_Box1_moved, Z5_Box2_Moved, Z5_Box3_Moved, Z5_cltEmblemBtn,
             Z6_A4Clted, Z6_MagnetClt, Z6_RoledpaperClt, Z6_BtnOff, Z7_crystalDraged, Z7_OnSolving_BTN, Sol2_Comnplete,
             Z22_drag_roller_in_writes, sol3_Clue_Seen, Sol3_completed, Z8_PaperClt, Z8_KeyClt, Z8_BtnOff,
             Z10_CrystalClt, Z10_BtnOff, Z12_PinClicked, Z12_After_pin_clciked, Z14_animplay, Z16_Filled, Z16_open,
             Z18_LeftHandMoved, Z18_RightHandMoved, Z18_ScreenOpenBtnOff, Puzzle, Z19_GlueClted, Z19_FrameClted,
             Z21_PhotoFrameDrag1, Z21_PhotoFrameDrag2, Sol4ClueSeen, Sol4Completed, Z21_BTNOned, task1, TASKSHOW,
             ShowTaskOneCompleted, ShowTaskTwoComplete, AllTaskShown, m_ending_cutscene, levelend, CutSceneSkipFun)

 private:
  void Replay() override;
  void FirstVisit() override;
  bool Opens(std::string_view gate);  // by its marker
  void MarkOne(const std::string& steps, int index, int count);
  void Lead(int hint, int next);
  void Z1_Switched_pressed();
  void DelayCall() { Lead(11, 12); }
  void Z18_ScreenOpenBtnOn() { Opens("Z18_ScreenOpenBtnOn"); }
  void Z19_BTNOff() { Opens("Z19_BTNOff"); }
  void Sol4_On();
  bool ShowTornPhoto();
  void HideTornPhoto();

  void Say(int dialogue, int line);
  engine::Routine DiaSwap(int dialogue, int line);
  void Close(int dialogue);
  std::array<bool, 4> isClosed{};
};

}  // namespace QM_Common::QM_Level_905
