/*
 * Builds a stage out of its strings: copies of the templates are placed, tied to the manager and
 * entered in its lists. The order in OnCreated matters. The cannon must exist before AddBalls
 * hands it the marbles, and the wheels before JoinGates, which finds gates by the place of their
 * wheel in allWheels.
 */
#include "minigames/marble-run/Stage.h"

#include <sstream>

#include "engine/Class.h"
#include "engine/Line.h"
#include "engine/Numbers.h"
#include "minigames/marble-run/Ball.h"
#include "minigames/marble-run/Bucket.h"
#include "minigames/marble-run/Cannon.h"
#include "minigames/marble-run/Gate.h"
#include "minigames/marble-run/Manager.h"
#include "minigames/marble-run/Wheel.h"

COMPONENT(QM_Common::QM_Extra_3::Stage)

namespace QM_Common::QM_Extra_3 {

namespace {

// A marble that rolls off a gate falls between the gates below, or into the middle of a bucket.
constexpr float across = 3.6f, down = 2, pipeAbove = 1.6f, bucketsBelow = 1.7f;

// Centres a row on zero: last = 2 gives -3.6, 0 and 3.6, last = 1 gives -1.8 and 1.8. So each row
// is shifted by half a step against the one above.
float Across(int place, int last) { return (static_cast<float>(place) - static_cast<float>(last) / 2) * across; }

}  // namespace

void Stage::OnCreated() {
  // One row fewer than buckets, since the last row has as many wheels as there are rows and a
  // marble can leave it at one place more. Four buckets make rows of 1, 2 and 3 wheels.
  const int rows = static_cast<int>(buckets.size()) - 1;
  const float top = static_cast<float>(rows) - 0.8f;  // so that few rows stand in the middle of the wall
  manager->cannon = Put(*pipe, {0, top + pipeAbove}).Get<Cannon>();
  manager->cannon->manager = manager;
  AddWheels(rows, top);
  // For four buckets top is 2.2, the rows lie at 2.2, 0.2 and -1.8, and the buckets at -3.5.
  AddBuckets(top - static_cast<float>(rows - 1) * down - bucketsBelow);
  AddBalls();
  JoinGates();
}

Object& Stage::Put(const Object& original, engine::Vector2 at) {
  Object& copy = Object::Copy(original, &Owner());
  copy.SetLocalPosition(at);
  copy.Activate(true);
  return copy;
}

const Object& Stage::Colored(const List<Ref<Object>>& templates, char letter) const {
  // The place of the letter in colors is the index of its template, so both template lists must
  // keep that order. Each letter used must occur in colors, as find gives no usable index
  // otherwise.
  return *templates[static_cast<int>(colors.find(letter))];
}

void Stage::AddWheels(int rows, float top) {
  for (int row = 0; row < rows; ++row)
    for (int place = 0; place <= row; ++place) {
      const Ref<Wheel> added = Put(*wheel, {Across(place, row), top - static_cast<float>(row) * down}).Get<Wheel>();
      added->manager = added->Leftgate->manager = added->Rightgate->manager = manager;
      // The order of adding gives the wheels their numbers: 1 in the first row, 2 and 3 in the
      // second. FindGate relies on it.
      manager->allWheels.Add(added);
    }
}

void Stage::AddBuckets(float height) {
  const int last = static_cast<int>(buckets.size()) - 1;
  for (int place = 0; place <= last; ++place) {
    const char color = buckets[static_cast<size_t>(place)];
    const Ref<Bucket> bucket = Put(Colored(bucketTemplates, color), {Across(place, last), height}).Get<Bucket>();
    bucket->manager = manager;
    manager->allBuckets.Add(bucket);
    if (sliding.find(color) != std::string::npos) LetSlide(*bucket);
  }
}

// Never so far that a marble could miss it.
void Stage::LetSlide(Bucket& bucket) {
  constexpr float far = 0.5f;
  // The ends are objects of the stage and not children of the bucket, or they would move along
  // with it.
  const auto placeAt = [&](float way) {
    Object& place = Object::Make("end", &Owner());
    place.SetPosition(bucket.Owner().Position() + engine::Vector3{way, 0, 0});
    return Ref(&place);
  };
  // Slide looks at canMoveX when it is enabled, so the bucket is switched off, given its places,
  // and switched on again to start the movement.
  bucket.Switch(false);
  bucket.rb = &bucket.Owner();
  bucket.startPos = placeAt(-far);
  bucket.endPos = placeAt(far);
  bucket.canMoveX = true;
  bucket.Switch(true);
}

void Stage::AddBalls() {
  for (const char color : balls) {
    // Not made by Put: the cannon places and activates a marble when its turn comes.
    const Ref<Ball> ball = Object::Copy(Colored(ballTemplates, color), &Owner()).Get<Ball>();
    ball->manager = manager;
    ball->BlastEffect = &Object::Copy(*blast, &Owner());
    // Entered here so that Manager::Clear hides the effect with the others.
    manager->EffectObjects.Add(ball->BlastEffect);
    manager->allBalls.Add(ball);
  }
  manager->cannon->Balls = manager->allBalls;
}

Ref<Gate> Stage::FindGate(std::string_view name) const {
  int number = 0;
  engine::ReadWhole(name.substr(0, name.size() - 1), number);
  // Names count from 1 and the list from 0: "3R" is the right gate of allWheels[2]. The number
  // must belong to an existing wheel.
  const Ref<Wheel>& found = manager->allWheels[number - 1];
  return name.back() == 'L' ? found->Leftgate : found->Rightgate;
}
List<Ref<Gate>> Stage::FindGates(const std::string& names) const {
  List<Ref<Gate>> gates;
  // Splits at white space; an empty string gives no gates, so a stage without locked ones needs no
  // special case.
  std::istringstream each(names);
  for (std::string name; each >> name;) gates.Add(FindGate(name));
  return gates;
}

void Stage::JoinGates() {
  for (const Ref<Gate>& gate : FindGates(locked)) {
    gate->isLocked = true;
    gate->Owner().FindChild("lock")->Activate(true);
  }
  for (const std::string& names : linked) {
    const List<Ref<Gate>> gates = FindGates(names);
    // Each gate of a group gets all the others, so opening any one reaches the whole group
    // directly.
    for (const Ref<Gate>& gate : gates) {
      gate->Owner().FindChild("plank/ring")->Activate(true);
      for (const Ref<Gate>& other : gates)
        if (other != gate) gate->linkedGates.Add(other);
    }
    // Cords join neighbours in the list: three gates get two cords.
    for (int i = 1; i < gates.Count(); ++i)
      HangCord(gates[i - 1]->Owner().Position().Flat(), gates[i]->Owner().Position().Flat());
  }
}

// Shows which gates open together.
void Stage::HangCord(engine::Vector2 from, engine::Vector2 to) {
  constexpr int pieces = 16;
  constexpr float sag = 0.9f;
  std::vector<engine::Vector2> points;
  for (int i = 0; i <= pieces; ++i) {
    const float part = static_cast<float>(i) / pieces;
    // A parabola hangs below the straight line: it is 0 at both ends, 0.675 at a quarter and the
    // full sag of 0.9 in the middle. Sixteen pieces need 17 points, hence the <= in the loop.
    points.push_back(from + (to - from) * part - engine::Vector2{0, 4 * sag * part * (1 - part)});
  }
  Put(*link, {}).Get<engine::Line>()->SetPoints(points);
}

}  // namespace QM_Common::QM_Extra_3
