/*
 * Makes a fixed stock of balls up front and lends them out by switching them on; a ball is free
 * exactly while its object is switched off.
 */
#include "minigames/shooters/8/BallObjectPool.h"

#include "engine/Chance.h"
#include "engine/Class.h"

COMPONENT(QM_Common::QM_Extra_9::BallObjectPool)

namespace QM_Common::QM_Extra_9 {

void BallObjectPool::OnCreated() {
  for (const auto& ball : templates)
    for (int i = 0; i < amountToPool; ++i) ballObjectPoolList.Add(Object::Copy(*ball, &Owner()));
}

Object* BallObjectPool::GetBallFromPool() {
  const auto isFree = [](const Ref<Object>& ball) { return !ball->IsSetActive(); };
  int index = -1;
  for (int draw = 0; draw < ballObjectPoolList.Count() && index < 0; ++draw)
    if (const int drawn = engine::Chance::Below(0, ballObjectPoolList.Count()); isFree(ballObjectPoolList[drawn]))
      index = drawn;
  // Luck alone can miss: with 200 balls and one free, 200 draws fail about a third of the time.
  // The search in order then finds it, and null means that none is free.
  if (index < 0) index = ballObjectPoolList.IndexWhere(isFree);
  if (index < 0) return nullptr;
  ballObjectPoolList[index]->Activate(true);
  return ballObjectPoolList[index].Get();
}

void BallObjectPool::TakeBack(Shooters::BallColor& ball) {
  ball.Owner().Activate(false);
  // Away from the board, which counts its active children as the sky.
  ball.Owner().SetParent(&Owner());
  ball.Restore();
}

void BallObjectPool::TakeAllBack() {
  for (const auto& ball : ballObjectPoolList) TakeBack(*ball->Get<Shooters::BallColor>());
}

}  // namespace QM_Common::QM_Extra_9
