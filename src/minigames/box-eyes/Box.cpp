/*
 * Runs one object on the board: pushes, falls, landings, magnets and lasers. A move takes its new
 * cell in the manager's matrix at once, and a routine then slides the picture after it. When the
 * shared movingObjects is back at 0, gravity is applied again, until nothing falls. An object that
 * comes to rest in movePlace looks at the box below, which may destroy it, trap it or react to it.
 * Magnets act from OnFrame, lasers from a routine. Rest cuts off whatever is running, and both
 * destroying and resetting begin with it.
 */
#include "minigames/box-eyes/Box.h"

#include "engine/Body.h"
#include "engine/Camera.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Line.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"
#include "engine/Time.h"
#include "minigames/box-eyes/Manager.h"
#include "minigames/box-eyes/ScreenGrid.h"

COMPONENT(QM_Common::EyesBlade::Box)

namespace QM_Common::EyesBlade {

using engine::Vector2;

namespace {
void Trigger(const Ref<engine::Animator>& animator, const char* clip) {
  if (animator) animator->Trigger(clip);
}
}  // namespace

// Pushing

void Box::OnPressed(const engine::PointerEvent& event) { start = manager->cam->ScreenToWorld(event.at).Flat(); }
void Box::OnHeld(const engine::PointerEvent& event) {
  if (isBlock || isForLevelArrange || !canClick || !manager->TakesSwipes()) return;
  DetectSwipeDirection(manager->cam->ScreenToWorld(event.at).Flat());
}

// A long drag pushes again and again.
void Box::DetectSwipeDirection(Vector2 at) {
  const Vector2 way = at - start;
  // The larger of the two limits counts. With 0.5, a drag of (0.6, -0.2) pushes right and (-0.2,
  // -0.6) down; an upward one pushes nothing but still moves the start.
  if (way.Length() < std::max(minSwipeDistance, manager->thresholdDistance)) return;
  start = at;
  if (std::abs(way.x) > std::abs(way.y))
    way.x > 0 ? OnSwipeRight() : OnSwipeLeft();
  else if (way.y < 0)
    OnSwipeDown();
}

void Box::OnSwipeRight() {
  const Ref<Box> prop = manager->getPropsBox(i, j + 1);
  Swipe(i, j + 1, prop && prop->isRightBlock);
}
void Box::OnSwipeLeft() {
  const Ref<Box> prop = manager->getPropsBox(i, j - 1);
  Swipe(i, j - 1, prop && prop->isLeftBlock);
}
// Any prop below stops a push down, whereas sideways it must block that very direction.
void Box::OnSwipeDown() { Swipe(i + 1, j, isMagnified || manager->getPropsBox(i + 1, j)); }

void Box::Swipe(int row, int col, bool isStopped) {
  // A push that can't enter the cell may still have met an entrance, which itself fills the cell.
  if (isStopped || !GameData::IsCell(row, col) || manager->isAnyObjectInCell(row, col)) return checkTeleBox(row, col);
  TakeCell(row, col);
  checkMagnetSwitchNull();
  Start(ChangePos());
}

// Comes out in the cell under the exit: an exit at row 2 leads to row 3. If that cell is taken or
// off the board, nothing happens. The picture is put on the exit itself and gets to its cell
// through movePlace.
void Box::checkTeleBox(int row, int col) {
  const Ref<Box> entrance = manager->getBox(row, col);
  if (!entrance || !entrance->isFrom || !entrance->toBox) return;
  const Box& exit = *entrance->toBox;
  if (!GameData::IsCell(exit.i + 1, exit.j) || manager->isAnyObjectInCell(exit.i + 1, exit.j)) return;
  Owner().SetPosition(exit.Owner().Position());
  TakeCell(exit.i + 1, exit.j);
  checkMagnetSwitchNull();
  manager->ApplyGravity();
}

// The board changes before the picture does, so others see the new cell as taken during the whole
// slide.
void Box::TakeCell(int row, int col) {
  manager->removeValuesFromMatrix(*this);
  manager->setValuesDataOnMatrix(*this, row, col);
}

Vector2 Box::CellCenter() const { return grid->GetCellCenter(i, j); }

engine::Routine Box::Slide() {
  isSliding = true;
  // Counted up here and down at the end. A slide that is cut off between the two is evened out by
  // Rest.
  ++manager->movingObjects;
  const engine::Vector3 target = CellCenter();
  const auto isThere = [&] { return (target - Owner().Position()).Length() < 1e-5f; };
  for (;;) {
    Owner().SetPosition(engine::Towards(Owner().Position(), target, GameData::movingSpeed * engine::Time::Delta()));
    if (isThere()) break;
    co_await engine::NextFrame();
  }
  Owner().SetPosition(target);
  isSliding = false;
  --manager->movingObjects;
}
engine::Routine Box::ChangePos() {
  co_await Slide();
  // Only the last object to stop calls for gravity; the others would find some still moving.
  if (manager->movingObjects == 0) manager->ApplyGravity();
}
engine::Routine Box::ChangePosGravity() {
  co_await Slide();
  // movePlace starts the next slide if there is room, so a fall of three cells is three routines,
  // one after another. Gravity is called for only after a landing.
  if (!movePlace() && manager->movingObjects == 0) manager->ApplyGravity();
}

// Falling and landing

bool Box::movePlace() {
  // One already on its way counts as moving and must not start a second slide.
  if (isSliding) return true;
  if (isMagnified) return false;
  if (i + 1 < GameData::rows && !manager->isAnyObjectInCell(i + 1, j)) {
    TakeCell(i + 1, j);
    Start(ChangePosGravity());
    return true;
  }
  Owner().SetPosition(CellCenter());
  checkDownProperties();
  return false;
}

void Box::checkDownProperties() {
  const Ref<Box> below = manager->getBox(i + 1, j);
  // The first check that returns true ends the chain, so one landing has one of these effects, and
  // a switch is pressed only when none of them applied.
  if (!below || checkLawas(*below) || checktempBox(*below) || checkBomb(*below) || checkDestroyer(*below) ||
      checkisTrap(*below))
    return;
  checkMagnetSwitch(*below);
}

bool Box::checkLawas(const Box& below) {
  if (!below.isLawa) return false;
  // Lava never adds to destroyedObjects: a destroyable box loses the level and is passed false,
  // and selfDestroy doesn't count the others anyway.
  if (isDestroyable) manager->Lose(0.5f);
  selfDestroy(!isDestroyable);
  return true;
}

bool Box::checktempBox(Box& below) {
  // isAnimating keeps a second landing within the same second from starting the crumbling again.
  if (!below.isTempBlock || below.isAnimating) return false;
  below.Start(below.DestroySelfDelay());
  return true;
}
engine::Routine Box::DestroySelfDelay() {
  isAnimating = true;
  Trigger(BlastAnimation, "play");
  PlaySound(BlastSound, 0);
  co_await engine::Seconds(1);
  // The cell stays taken for the whole second, so whatever stands on it falls only now.
  manager->removeValuesFromMatrix(*this);
  isAnimating = false;
  if (manager->isAnyObjectInCell(i - 1, j)) manager->ApplyGravity();
}

bool Box::checkBomb(Box& below) {
  if (!below.isBomb) return false;
  below.isHaveBomb();
  return true;
}
void Box::isHaveBomb() {
  // Takes the three by three cells around the bomb, its own included: at (4, 2) these are rows 3
  // to 5 and columns 1 to 3. They are gathered first and destroyed together.
  for (int row = i - 1; row <= i + 1; ++row)
    for (int col = j - 1; col <= j + 1; ++col)
      if (const Ref<Box> box = manager->getBox(row, col)) manager->MatchedBoxes.Add(box);
  manager->DestroyMatchedBoxes();
  manager->ApplyGravity();
}

bool Box::checkDestroyer(Box& below) {
  if (!below.isDestroyer || below.DestroyableCount <= 0) return false;
  // With a count of 2, the first landing leaves 1 and the second 0, at which the destroyer is
  // replaced by a spent box. The box that landed goes both times.
  if (--below.DestroyableCount == 0) below.spwanBoxTomyPlace();
  selfDestroy(true);
  return true;
}
void Box::spwanBoxTomyPlace() {
  constexpr int spent = 5;
  Box& box = grid->Place(*manager->levelObjects[spent], Owner().Position().Flat(), {grid->cellHeight, grid->cellWidth});
  manager->TempBoxes.Add(&box.Owner());
  // This must come before the new box enters the matrix, because selfDestroy clears the matrix for
  // this box in the same cell.
  selfDestroy(true);
  manager->setValuesDataOnMatrix(box, i, j);
}

bool Box::checkisTrap(const Box& below) {
  // It stays where it is and takes no more pushes until resetBox.
  if (below.isTrap) canClick = false;
  return below.isTrap;
}

void Box::selfDestroy(bool canCount) {
  if (!Owner().IsActive()) return;  // a ray and others may have found it in the same moment
  // Comes first so that a slide under way is taken off movingObjects before the object is switched
  // off.
  Rest();
  if (BlastEffect) {
    Object& effect = Object::Copy(*BlastEffect, &grid->Owner());
    effect.SetPosition(Owner().Position());
    effect.Activate(true);
    manager->TempBoxes.Add(&effect);
  }
  if (isDestroyable && canCount) ++manager->destroyedObjects;
  checkMagnetSwitchNull();
  if (isMagnet) LetGo();
  PlaySound(isBomb ? manager->BombBlastSound : manager->boxDestroySound, 0);
  manager->removeValuesFromMatrix(*this);
  Owner().Activate(false);
}

// Magnets

void Box::checkMagnetSwitch(Box& below) {
  // One that already stands on this switch may land again without moving; the last test keeps the
  // sound from repeating.
  if (!below.isMagnetSwitch || !below.MagnetBox || iHaveMagnetSwitch == &below) return;
  PlaySound(manager->MagnetSwitchSound, 0);
  iHaveMagnetSwitch = &below;
  below.ShowPressed(true);
  below.MagnetBox->onMagnetSelf();
}
void Box::checkMagnetSwitchNull() {
  const Ref<Box> pressed = std::exchange(iHaveMagnetSwitch, nullptr);
  if (!pressed) return;
  pressed->ShowPressed(false);
  // MagnetBox needs no check, since checkMagnetSwitch remembers only switches that have one.
  pressed->MagnetBox->offMagnetSelf();
}
void Box::ShowPressed(bool pressed) {
  if (auto* sprite = Owner().Get<engine::Sprite>())
    sprite->Show(pressed ? manager->magnetOnSwitchSprite : manager->magnetOffSwitchSprite);
}
void Box::onMagnetSelf() {
  if (!std::exchange(isMagnetOn, true)) Trigger(MagnetAnimation, "play");
}
void Box::offMagnetSelf() {
  if (std::exchange(isMagnetOn, false)) Trigger(MagnetAnimation, "reset");
}

void Box::OnFrame() {
  // In play a magnet waits until nothing moves, so it doesn't grab something in mid-fall.
  if (!isMagnet || manager->isWin || (manager->movingObjects > 0 && !isForLevelArrange)) return;
  const Ref<Box> first = manager->FindLowestEmptyRow(i, j);
  if (!isMagnetOn) {
    // Temp is kept after Magnify too, so this lets go of a held box as well as one that still
    // trembles.
    if (Temp) LetGo();
  } else if (bottomBox) {
    if (first != bottomBox) LetGo();
  } else if (!Temp && first && first->isDestroyable) {
    Temp = first;
    Start(Shake());
  }
}

// It trembles, and then it hangs below the magnet, unless something has come between.
engine::Routine Box::Shake() {
  PlaySound(manager->magnetSound, 0);
  const Ref<Box> target = Temp;
  const engine::Vector3 place = target->Owner().Position();
  const auto offset = [this] { return engine::Chance::Between(-magnitude, magnitude); };
  // Each offset is taken from the fixed place, so the trembling doesn't wander off. It ends early
  // when the magnet is switched off or another box comes first.
  for (float passed = 0; passed < duration && Wants(target); passed += engine::Time::Delta()) {
    target->Owner().SetPosition(place + engine::Vector3{offset(), offset()});
    co_await engine::NextFrame();
  }
  // While it slides, its position belongs to Slide.
  if (!target->isSliding) target->Owner().SetPosition(target->CellCenter());
  if (Wants(target))
    Magnify();
  else if (Temp == target)
    Temp = nullptr;
}
bool Box::Wants(const Ref<Box>& box) const {
  return isMagnetOn && Temp == box && !box->isSliding && manager->FindLowestEmptyRow(i, j) == box;
}

void Box::Magnify() {
  bottomBox = Temp;
  bottomBox->isMagnified = true;
  // Hangs directly under the magnet: one at (1, 4) holds its box at (2, 4). isMagnified then keeps
  // movePlace from dropping it.
  bottomBox->TakeCell(i + 1, j);
  bottomBox->Owner().SetPosition(bottomBox->CellCenter());
  manager->ApplyGravity();
}
void Box::LetGo() {
  Temp = nullptr;
  const Ref<Box> held = std::exchange(bottomBox, nullptr);
  // The mark must be cleared before movePlace, which would otherwise refuse to let it fall.
  if (held && std::exchange(held->isMagnified, false) && held->Owner().IsActive()) held->movePlace();
}

// Rays

engine::Routine Box::ShootLaser() {
  // Rows grow downwards, so up is -1. Right and left go before up and down if several are set.
  const int down = isRightLaser || isLeftLaser ? 0 : isUpLaser ? -1 : 1;
  const int right = isRightLaser ? 1 : isLeftLaser ? -1 : 0;
  for (;;) {
    co_await engine::Seconds(3);
    const Ref<engine::Line> line = &CreateLaserLine();
    PlaySound(LaserSound, 0);
    // Gathered before the blinking, so a box that enters the ray during those 0.2 seconds is
    // spared.
    List<Ref<Box>> hit;
    for (int row = i + down, col = j + right; GameData::IsCell(row, col); row += down, col += right) {
      line->SetPoints({CellCenter(), grid->GetCellCenter(row, col)});
      const Ref<Box> box = manager->getBox(row, col);
      if (!box) continue;
      // The ray still reaches the cell of whatever stops it, but doesn't hurt it.
      if (!box->isDestroyable) break;
      if (isRightLaser) box->canClick = false;
      hit.Add(box);
    }
    co_await BlinkObject(line);
    for (const Ref<Box>& box : hit) box->selfDestroy(true);
    line->Owner().Destroy();
    // The line is gone by now; left in the list, Rest would destroy it a second time.
    temp.Clear();
    if (!hit.IsEmpty()) co_return manager->Lose(0.3f);  // begun again, it shoots again
    co_await engine::Seconds(0.3f);
  }
}

engine::Routine Box::BlinkObject(Ref<engine::Line> line) {
  for (const bool isSeen : {false, true}) {
    line->Switch(isSeen);
    co_await engine::Seconds(0.1f);
  }
}

engine::Line& Box::CreateLaserLine() {
  Object& object = Object::Make("Line", &grid->Owner());
  // Remembered so that Rest can remove the ray if the routine is stopped while it is shown.
  temp.Add(&object);
  auto& line = object.Add<engine::Line>();
  line.SetWidth(manager->lineWidth);
  line.SetColor(manager->lineColor);
  line.SetOrder(-1);
  return line;
}

// The level begins, again, and ends

void Box::OnFirstFrame() {
  startRow = i;
  startCol = j;
  startDestroyableCount = DestroyableCount;
  startisBlock = isBlock;
  if (IsLaser() && !isForLevelArrange) Start(ShootLaser());
}

void Box::Rest() {
  StopRoutines();
  // Stopping the routine skips the end of Slide. Without this the count would stay above 0, and
  // neither gravity after a slide nor the magnets would start again.
  if (std::exchange(isSliding, false)) --manager->movingObjects;
  for (const Ref<Object>& line : std::exchange(temp, {})) line->Destroy();
}

void Box::resetBox() {
  Rest();
  isMagnified = isAnimating = false;
  // Row and column are set back before CellCenter is asked, as it works from them.
  i = startRow;
  j = startCol;
  Owner().SetPosition(CellCenter());
  isBlock = startisBlock;
  DestroyableCount = startDestroyableCount;
  // Props are left out of this matrix; pushes look for them through getPropsBox.
  if (!isProps) manager->setValuesDataOnMatrix(*this, i, j);
  isMagnetOn = false;
  Temp = bottomBox = nullptr;
  canClick = true;
  Owner().Activate(true);
  Trigger(BlastAnimation, "reset");
  Trigger(MagnetAnimation, "reset");
  if (IsLaser()) Start(ShootLaser());
  checkMagnetSwitchNull();
}

void Box::Drop() { Owner().Add<engine::Body>(); }

}  // namespace QM_Common::EyesBlade
