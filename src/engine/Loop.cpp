/*
 * Runs a frame as a fixed series of calls: answers and scenes come in, objects and tweens move,
 * physics catches up, the picture is drawn, then the dead are buried and scenes change. Work from
 * AtEndOfFrame comes last in Frame, and in Close after the scenes have ended.
 */
#include "engine/Loop.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/Animator.h"
#include "engine/Guard.h"
#include "engine/Life.h"
#include "engine/Pointer.h"
#include "engine/Renderer.h"
#include "engine/Scenes.h"
#include "engine/Schedule.h"
#include "engine/Sound.h"
#include "engine/Time.h"
#include "engine/Touches.h"
#include "engine/Tween.h"
#include "engine/Web.h"
#include "engine/World.h"

namespace engine::Loop {

namespace {
bool quitting = false;
double physicsTime = 0;
std::vector<void (*)()> atEnd;

void End() {
  // The list is emptied before it is run, so work may ask for more; that runs in the next round.
  while (!atEnd.empty())
    for (void (*work)() : std::exchange(atEnd, {})) Guarded(nullptr, "end of the frame", work);
}

void Physics() {
  World::Look();
  for (physicsTime += Time::Delta(); physicsTime >= Time::physicsStep; physicsTime -= Time::physicsStep) {
    Life::PhysicsSteps();
    // With steps of 0.02, a Delta of 0.04 and 0.01 left over from before, two steps end at 0.25
    // and 0.75 of the frame.
    const double left = physicsTime - Time::physicsStep;  // from the end of this step to the frame
    Touches::Tell(World::Step(static_cast<float>(1 - left / Time::Delta())));
  }
}
}  // namespace

void Frame(double seconds) {
  Time::Advance(seconds);
  Web::DeliverAnswers();
  Scenes::ReadRequested();
  Life::FirstFrames();
  Pointer::Frame();
  // Again, for what the pointer's calls have just brought to life.
  Life::FirstFrames();
  Life::Frames();
  Tweens::Frame();
  Animator::FrameAll();
  Schedule::RunDue();
  SoundSource::FrameAll();
  Life::LateFrames();
  Physics();
  Renderer::Frame();
  Schedule::RunEndOfFrame();
  Life::Bury();
  Scenes::ChangeAtEndOfFrame();
  End();
}

void AtEndOfFrame(void (*work)()) {
  if (std::ranges::find(atEnd, work) == atEnd.end()) atEnd.push_back(work);
}

void Quit() { quitting = true; }
bool IsQuitting() { return quitting; }

void Close() {
  Life::Tell([](Component& component) { component.OnQuit(); });
  Scenes::Close();
  Schedule::Clear();
  End();
  Web::Close();
}

}  // namespace engine::Loop
