#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Extra_3 {

class Bucket;
class Gate;
class Manager;

// Builds its stage when that is shown for the first time: rows of wheels, each wider by one, and buckets below the
// last. Gates are named by their wheel, from the top and from the left, and their side: "1L 3R".
class Stage : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int Order = -10;  // before the manager begins the stage

  std::string buckets, balls;  // a letter for each colour, from the left; the marbles in the order in which they come
  std::string locked;          // gates
  List<std::string> linked;    // gates that open together
  std::string sliding;         // letters of buckets that slide to and fro
  Ref<Manager> manager;
  std::string colors;  // the letters of the templates
  List<Ref<Object>> bucketTemplates, ballTemplates;
  Ref<Object> pipe, wheel, link, blast;  // templates

  void OnCreated() override;

  FIELDS(buckets, balls, locked, linked, sliding, manager, colors, bucketTemplates, ballTemplates, pipe, wheel, link,
         blast)
  OPTIONAL(locked, linked, sliding)

 private:
  Object& Put(const Object& original, engine::Vector2 at);
  const Object& Colored(const List<Ref<Object>>& templates, char letter) const;
  Ref<Gate> FindGate(std::string_view name) const;
  List<Ref<Gate>> FindGates(const std::string& names) const;
  void AddWheels(int rows, float top);
  void AddBuckets(float height);
  void LetSlide(Bucket& bucket);
  void AddBalls();
  void JoinGates();
  void HangCord(engine::Vector2 from, engine::Vector2 to);
};

}  // namespace QM_Common::QM_Extra_3
