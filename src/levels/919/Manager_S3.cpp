/*
 * Redraws the ring of lines, decides whether it is solved, and resets or skips the riddle. A
 * dragged star calls DrawLines and, when it is put down, WinChecker, which relies on the flags
 * that DrawLines has just renewed.
 */
#include "levels/919/Manager_S3.h"

#include "engine/Class.h"
#include "levels/919/BoxDeduct_S3.h"
#include "levels/919/PC_S3.h"

COMPONENT(QM_Common::QM_Level_919::Manager_S3)

namespace QM_Common::QM_Level_919 {

// All of them, since each may have crossed the one that moved.
void Manager_S3::DrawLines() {
  // Two passes, or a line would be tested against outlines still lying at their old places.
  for (const Ref<PC_S3>& star : totalPC) star->lineRenderer->LineDeductor();
  for (const Ref<PC_S3>& star : totalPC) star->lineRenderer->Look();
}

void Manager_S3::WinChecker() {
  // IndexWhere gives a negative number when no line is crossed.
  if (totalPC.IndexWhere([](const Ref<PC_S3>& star) { return star->lineRenderer->isCrossed; }) < 0) SolvingComplete();
}
void Manager_S3::SolvingComplete() {
  canPlay = false;
  End(solvingManager, {.marker = SaveString, .reportAfter = 1, .celebrated = false});
}

void Manager_S3::Loacreset() {
  // Leaves canPlay as it is; Reset sets it as well.
  isDrag = false;
  for (const Ref<PC_S3>& star : totalPC) star->Restarting();
  DrawLines();
}
void Manager_S3::Reset() {
  Loacreset();
  canPlay = true;
  BeginAgain();
}

void Manager_S3::Skip() {
  isDrag = false;
  for (const Ref<PC_S3>& star : totalPC) star->Skipping();
  DrawLines();
  SolvingComplete();
}

}  // namespace QM_Common::QM_Level_919
