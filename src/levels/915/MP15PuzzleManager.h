#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_915 {

// The weather house: she collects what likes the sun, he what likes the rain. Whoever has got three things of the kind
// that they think of walks on, and a wrong one sends both back home.
class MP15PuzzleManager : public Board {
 public:
  bool CanPlay = true;
  Ref<Object> leftMen, rightMen;
  List<Ref<Object>> leftPoites, rightPoints;  // where they stand after each task
  Ref<Object> LeftTask, rightTask;            // their children are the pictures of what is wanted
  List<int> leftAns, rightAns;                // the kinds that are wanted: names of things on the meadow
  List<Ref<Object>> glows;                    // around what was taken for the task
  Ref<engine::Animator> animator;             // "play" when all is found, "rest" when it begins again
  Ref<Object> winf;                           // comes with the button that ends the game
  List<int> clickIds;                         // kinds of what was taken for the task
  int leftTaskId = 0, rightTaskId = 0, winCount = 0;
  Ref<PuzzleManager> puzzleManager;
  std::string SaveData;      // the marker for the story
  Ref<AudioManager> audios;  // 0 a thing is taken
  Ref<Object> PuzzleCompButton;

  void Click(const Ref<Object>& clickObj);
  void Restart();
  void Skip();
  void PuzzleCompleted();
  void SetCanPlay(bool state);
  void ClickSound();

  void OnCreated() override;

  FIELDS(CanPlay, leftMen, rightMen, leftPoites, rightPoints, LeftTask, rightTask, leftAns, rightAns, glows, animator,
         winf, clickIds, leftTaskId, rightTaskId, winCount, puzzleManager, SaveData, audios, PuzzleCompButton)
  OPTIONAL(winf, audios)
  OPERATIONS(Click, Restart, Skip, PuzzleCompleted, SetCanPlay, ClickSound)

 private:
  struct Side {
    const Ref<Object>&man, &tasks;
    const List<Ref<Object>>& points;
    const List<int>& answers;
    int& task;
  };
  Side Left() { return {leftMen, LeftTask, leftPoites, leftAns, leftTaskId}; }
  Side Right() { return {rightMen, rightTask, rightPoints, rightAns, rightTaskId}; }
  void Take(const Object& thing, int kind);
  void TakeNone();
  void CompleteTask(const Side& side);
  void Finish();
  void ShowFinish();
  engine::Vector3 leftMenstartPos, rightMenStartPos;
};

}  // namespace QM_Common::QM_Level_915
