#pragma once
#include "engine/Animator.h"
#include "level/AudioManager.h"

namespace engine {
class Line;
}

namespace QM_Common::EyesBlade {

class Manager;
class ScreenGrid;

// Anything that lies in a cell of the board: a monster, a crate, a wall, a trap. Its template says what it does.
class Box : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  int code = 0;      // equal ones side by side vanish; partners have the same, with another sign
  int i = 0, j = 0;  // row and column
  bool canClick = true;
  int DestroyableCount = 0;  // of a destroyer: so many it still swallows
  bool isForLevelArrange = false;

  bool isBlock = false;        // neither falls nor can be pushed
  bool isDestroyable = false;  // must go, for the level to be won
  bool isSkull = false;        // must stay
  bool isTempBlock = false, isLawa = false, isBomb = false, isDestroyer = false,
       isTrap = false;                // for what lands on it
  bool isFrom = false, isTo = false;  // a way to another place
  bool isMagnet = false, isMagnetSwitch = false;
  bool isRightLaser = false, isLeftLaser = false, isUpLaser = false, isDownLaser = false;
  bool isProps = false, isLeftBlock = false, isRightBlock = false;  // stops those who are pushed to the left, the right

  bool isMagnetOn = false;
  bool isMagnified = false;    // a magnet holds it
  Ref<Box> iHaveMagnetSwitch;  // it stands on this one
  Ref<Box> MagnetBox;          // of a switch
  Ref<Box> toBox;              // the exit of an entrance
  Ref<Box> Temp, bottomBox;    // what a magnet wants, and what it holds
  int startRow = 0, startCol = 0, startDestroyableCount = 0;
  bool startisBlock = false;
  float minSwipeDistance = 0.5f;
  float duration = 0.5f, magnitude = 0.1f;  // of the trembling before a magnet pulls
  bool isAnimating = false;                 // it crumbles
  Ref<Object> BlastEffect;
  Ref<engine::Animator> BlastAnimation, MagnetAnimation;  // by "play" and "reset"
  Ref<AudioManager> BlastSound, LaserSound;
  List<Ref<Object>> temp;  // its rays
  Ref<Manager> manager;
  Ref<ScreenGrid> grid;

  void OnSwipeRight();
  void OnSwipeLeft();
  void OnSwipeDown();
  bool movePlace();  // falls by a cell, or lands: true when it moves
  void selfDestroy(bool canCount);
  void resetBox();
  void Rest();                         // whatever it was about to do
  void Drop();                         // with the whole board
  engine::Routine DestroySelfDelay();  // crumbles

  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(code, canClick, DestroyableCount, isForLevelArrange, isBlock, isDestroyable, isSkull, isTempBlock, isLawa,
         isBomb, isDestroyer, isTrap, isFrom, isTo, isMagnet, isMagnetSwitch, isRightLaser, isLeftLaser, isUpLaser,
         isDownLaser, isProps, isLeftBlock, isRightBlock, minSwipeDistance, duration, magnitude, BlastEffect,
         BlastAnimation, MagnetAnimation, BlastSound, LaserSound)
  OPTIONAL(BlastEffect, BlastAnimation, MagnetAnimation, BlastSound, LaserSound)
  OPERATIONS(DestroySelfDelay)

 private:
  void DetectSwipeDirection(engine::Vector2 at);
  void Swipe(int row, int col, bool isStopped);
  void checkTeleBox(int row, int col);
  void TakeCell(int row, int col);
  engine::Vector2 CellCenter() const;
  engine::Routine Slide();
  engine::Routine ChangePos();
  engine::Routine ChangePosGravity();

  // What happens to whoever lands
  void checkDownProperties();
  bool checkLawas(const Box& below);
  bool checktempBox(Box& below);
  bool checkBomb(Box& below);
  bool checkDestroyer(Box& below);
  bool checkisTrap(const Box& below);
  void checkMagnetSwitch(Box& below);
  void checkMagnetSwitchNull();
  void isHaveBomb();
  void spwanBoxTomyPlace();

  void ShowPressed(bool pressed);  // of a switch
  void onMagnetSelf();
  void offMagnetSelf();
  void LetGo();
  bool Wants(const Ref<Box>& box) const;
  engine::Routine Shake();
  void Magnify();

  bool IsLaser() const { return isRightLaser || isLeftLaser || isUpLaser || isDownLaser; }
  engine::Routine ShootLaser();
  engine::Line& CreateLaserLine();
  engine::Routine BlinkObject(Ref<engine::Line> line);

  engine::Vector2 start;  // of the drag
  bool isSliding = false;
};

}  // namespace QM_Common::EyesBlade
