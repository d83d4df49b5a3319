/*
 * Runs the flying game. StartBird lets the bird go and starts the spawn routine, which takes
 * stretches from two pools in turn; these move by themselves and report to GameOver,
 * IncreaseCoinCount and CheckPool. When enough stars are caught, stopPooling holds back new
 * stretches, and once none is active CheckPool switches between day and night and spawns on at the
 * new stage's speed. canClick is true only during a run and guards taps, stars, losses and stage
 * changes. After a loss, resetGame has to put all back before StartBird.
 */
#include "minigames/flap-runner/QmFlapManager.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Time.h"

COMPONENT(QM_Common::Earn_Coins_P6::QmFlapManager)

namespace QM_Common::Earn_Coins_P6 {

using Manager = QmFlapManager;

namespace {

enum Clips { FlapClip, StarClip, LostClip };

// The rhythm is taken by reference, so a 0 is replaced in the caller's field itself and the
// remainder is never taken by zero.
bool IsMultiple(int number, int& of) {
  if (of == 0) {
    engine::Log::Warning("a rhythm of 0 counts as 1");
    of = 1;
  }
  return number % of == 0;
}

bool HasActive(const Object& pool) {
  for (const Ref<Object>& child : pool.Children())
    if (child->IsSetActive()) return true;
  return false;
}

}  // namespace

void Manager::OnFirstFrame() {
  Bird->Add<QmFlapIdentity>().objIdentity = QmFlapEnum::player;
  // The identity keeps its default, obstacle, so touching a solid edge ends the run.
  for (const Ref<Object>& edge : rooFloor) edge->Add<QmFlapIdentity>();
  for (const Ref<Object>& tile : paraBgs) startPositions.Add(tile->Position());
  for (const Ref<Object>& tile : paraBgs2) startPositions2.Add(tile->Position());
  length = paraBgs[0]->Get<engine::Sprite>()->WorldBox().size.x;
  length2 = paraBgs2[0]->Get<engine::Sprite>()->WorldBox().size.x;
  coinText->Write("0");
  PlaySound(musicAudio, 0);
}

// A run

void Manager::StartBird() {
  StopAll();  // an impatient player presses twice
  Start(RbFreezeX());
}

engine::Routine Manager::RbFreezeX() {
  playerRb->HoldPlace(false);
  playerRb->HoldTurn(false);
  co_await engine::Seconds(0.1f);
  playerRb->HoldTurn(true);
  tapButton->Activate(false);
  // With jump set here, the run opens with a flap before the player has tapped.
  jump = canClick = true;
  stopPooling = false;
  mainParaSpeed = 0.1f;
  parallaxSpeed = 2;
  Start(InitialSpawnInterval());
}

void Manager::OnFrame() {
  // The second tap of a run may come as soon as that of a double click, but it is meant.
  const int before = std::exchange(presses, engine::Pointer::PressCount());
  // The press count is taken over in each frame, also between runs, so a tap from before the run
  // is not mistaken for a flap. A press that lands on something TopmostAt finds is no flap either.
  if (canClick && presses != before && !engine::Pointer::TopmostAt(engine::Pointer::At())) jump = true;
}

// Taps are noticed in frames but carried out here. The velocity is replaced, not added to, so a
// flap lifts a falling bird as fast as a rising one.
void Manager::OnPhysicsStep() {
  if (!jump) return;
  jump = false;
  PlaySound(audioManager, FlapClip);
  playerRb->SetVelocity({0, jumpForce});
  wings->Trigger("flap");
}

void Manager::GameOver() {
  // A bird that tumbles on into more obstacles loses only once.
  if (!canClick) return;
  PlaySound(audioManager, LostClip);
  wings->Trigger("lost");
  jump = canClick = false;
  stopPooling = true;
  mainParaSpeed = parallaxSpeed = 0;
  obstacleCurrentCount = coinCurrentCount = currentStage = 0;
  StopAll();
  CallLater(&Manager::ShowLost, 0.7f);  // or the next tap, meant for the bird, would already press its button
}

void Manager::ShowLost() { earnCoinManager->ShowCurrentPuzzleRestartPanel(); }

void Manager::resetGame() {
  playerRb->Stop();
  playerRb->HoldPlace(true);
  playerRb->HoldTurn(true);
  Bird->SetPosition(startPos->Position());
  wings->Trigger("wait");
  for (const Ref<Object>& pool : {coinPool, obstaclePool})
    for (const Ref<Object>& child : pool->Children()) {
      child->Activate(false);
      child->SetPosition(pool->Position());
    }
  currentStage = coinCount = 0;
  coinText->Write("0");
  mainParaSpeed = 0.2f;
  tapButton->Activate(true);
}

// A transition that is stopped midway would leave its overlay on the screen and the old pictures
// behind it, so it is also brought to its end.
void Manager::StopAll() {
  StopRoutines();
  EndTransition();
}

// What comes

engine::Routine Manager::InitialSpawnInterval() {
  while (!stopPooling) {
    // The count is of coin stretches taken from the pool. At a rate of 3 and a pool of 6, a
    // stretch with obstacles comes after the third and the sixth; the coin stretch that follows in
    // the same pass moves the count on. At 0 nothing has come yet, and the run begins with coins.
    if (coinCurrentCount != 0 && IsMultiple(coinCurrentCount, obstacleSpawnRate)) {
      SpawnObstacle();
      co_await engine::Seconds(spawnsEvery);
    }
    SpawnCoin();
    co_await engine::Seconds(spawnsEvery);
  }
}

void Manager::SpawnObstacle() {
  Spawn(*obstaclePool, obstaclePoolCount, obstacleCurrentCount, obstacleX, QmFlapEnum::obstacle);
}
void Manager::SpawnCoin() { Spawn(*coinPool, coinPoolCount, coinCurrentCount, coinX, QmFlapEnum::coin); }

void Manager::Spawn(Object& pool, int count, int& current, float x, QmFlapEnum kind) {
  if (current >= count) current = 0;
  Object& stretch = pool.Child(current++);
  const float speed = paraSpeeds[paraSpeeds.Count() - 1] * mainParaSpeed;
  // So far it is until the next one comes. The faster all goes, the more of a stretch there is: the sky is never empty.
  const float room = speed * QmFlapIdentity::startingDistance * spawnsEvery;
  // At speed 0.1 the room is 0.1 * 45 * 8 = 36, so the stretch is placed 36 units to the right of
  // x.
  stretch.SetPosition({x + room, engine::Chance::Between(-coinY, coinY), 0});
  auto* identity = stretch.Get<QmFlapIdentity>();
  if (!identity) {
    identity = &stretch.Add<QmFlapIdentity>();
    identity->objIdentity = kind;
  }
  // What would stand at x or left of it stays hidden, or it would pop up in view. The rest is
  // switched on again, and with it stars that were caught when this stretch last came by.
  for (const Ref<Object>& thing : stretch.Children()) thing->Activate(thing->LocalPosition().x > -room);
  stretch.Activate(true);
  // The component stays on its stretch for the next use, so the distance that grew on the last way
  // has to be set back, or the stretch would start too fast.
  identity->distance = QmFlapIdentity::startingDistance;
  identity->CanMove(speed);
}

void Manager::IncreaseCoinCount(Object& coin) {
  if (!canClick) return;  // a bird that has hit a chimney catches nothing
  PlaySound(audioManager, StarClip);
  coinText->Write(engine::ToText(++coinCount));
  earnCoinManager->GiveCoinsRuntime(1, coin);
  // With 20 stars a stage, the 20th raises the stage to 1. The limit keeps currentStage a valid
  // place in speedStages, which CheckPool reads once the sky is clear.
  if (IsMultiple(coinCount, coinsPerStage) && currentStage < std::min(lastStage, speedStages.Count() - 1)) {
    ++currentStage;
    stopPooling = true;
  }
  ShowCoinEffect(coin);
}

void Manager::ShowCoinEffect(Object& coin) {
  if (coinPartCurrentCount >= coinPartPoolCount) coinPartCurrentCount = 0;
  Object& effect = coinPartPool->Child(coinPartCurrentCount++);
  effect.Activate(false);  // nothing hides it when a new stage begins meanwhile
  effect.SetPosition(coin.Position());
  coin.Activate(false);
  effect.Activate(true);
  Start(CoinPartHide(effect));
}

engine::Routine Manager::CoinPartHide(Ref<Object> coinPartHide) {
  co_await engine::Seconds(0.5f);
  coinPartHide->Activate(false);
  CheckPool();
}

// Stages, day and night

void Manager::CheckPool() {
  if (!canClick) return;  // after a loss nothing comes before the player begins again
  if (!stopPooling) return engine::Log::Info("check pool bool");
  // From here nothing new is spawned, even if stretches are still on their way; their own routines
  // go on and call this again. It must also come before night changes, as ending an old transition
  // picks its pictures by that value.
  StopAll();
  if (HasActive(*coinPool) || HasActive(*obstaclePool)) return;
  night = !night;
  Start(night ? TransitionToNight() : TransitionToDay());
  // The spawn loop tests this, so it has to be false before the routine starts.
  stopPooling = false;
  mainParaSpeed = speedStages[currentStage];
  Start(InitialSpawnInterval());
}

engine::Routine Manager::Transition(Ref<engine::Sprite> overlay) {
  shownOverlay = overlay;
  // The overlay drifts left while it fades in, so its place is kept for EndTransition to restore.
  overlayPlace = overlay->Owner().Position();
  overlay->Owner().Activate(true);
  for (float elapsed = 0; elapsed < transitionDuration; elapsed += engine::Time::Delta()) {
    // The seconds gone serve as the alpha: with a duration of 1, half a second gives 0.5.
    overlay->SetAlpha(elapsed);
    const engine::Vector3 place = overlay->Owner().Position();
    overlay->Owner().SetPosition({place.x - 0.001f, place.y, 0});
    co_await engine::NextFrame();
  }
  EndTransition();
}

// Also of one that a loss cuts off
void Manager::EndTransition() {
  // Without a transition there is nothing to end, so StopAll may call this at any time.
  if (!shownOverlay) return;
  shownOverlay->Owner().Activate(false);
  shownOverlay->Owner().SetPosition(overlayPlace);
  shownOverlay->SetAlpha(0);
  shownOverlay = nullptr;
  for (int i = 0; i < bgMeshs.Count(); ++i) bgMeshs[i]->Show(night ? nightMats[i] : dayMats[i]);
  Moon->Activate(night);
  PlaySound(musicAudio, night ? 0 : 1);
}

void Manager::OnLateFrame() {
  Scroll(paraBgs, paraSpeeds, startPositions, length);
  Scroll(paraBgs2, paraSpeeds2, startPositions2, length2);
}

// Needs a speed for each tile and at least three starts. With tiles 10 wide starting at 0, 10 and
// 20, the end is -10 and a jump is 30 long: a tile at -10.3 goes to 19.7, right behind the last
// one.
void Manager::Scroll(const List<Ref<Object>>& tiles, const List<float>& speeds, const List<engine::Vector3>& starts,
                     float width) const {
  for (int i = 0; i < tiles.Count(); ++i) {
    engine::Vector3 place = tiles[i]->Position();
    place.x -= (speeds[i] * parallaxSpeed + mainParaSpeed) * engine::Time::Delta();
    // What it has gone too far counts: else a gap would stay between the tiles.
    if (const float end = starts[0].x - width; place.x < end) place.x += starts[2].x - end;
    tiles[i]->SetPosition(place);
  }
}

}  // namespace QM_Common::Earn_Coins_P6
