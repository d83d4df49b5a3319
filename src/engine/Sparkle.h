#pragma once
#include "engine/Object.h"

namespace engine {

// A burst of small pictures that fly apart and fade. With `loops` new ones come until it is stopped.
class Sparkle : public Component {
 public:
  struct Spark {
    Vector2 at, speed;  // in the world: sparks stay behind when their object moves
    float age = 0, life = 1, size = 1;
  };
  void Play();
  void Stop();  // no new sparks come; those that fly fade
  bool IsAlive() const { return !sparks.empty() || (playing && loops); }
  void SetStartSize(float value) { size = value; }
  const std::vector<Spark>& Sparks() const { return sparks; }
  const std::string& Shown() const { return picture; }
  const Color& GetColor() const { return color; }
  int DrawOrder() const { return order; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

  FIELDS(picture, color, count, size, speed, life, loops, playsWhenEnabled, order)
  OPERATIONS(Switch, Play, Stop, SetStartSize)

 private:
  void Add();
  std::string picture = "art/ui/sparkle.png";
  Color color;
  int count = 16;
  float size = 0.5f;  // world units
  float speed = 2;    // world units a second
  float life = 0.8f;
  bool loops = false;
  bool playsWhenEnabled = true;
  int order = 0;
  bool playing = false;
  float pending = 0;
  std::vector<Spark> sparks;
};

}  // namespace engine
