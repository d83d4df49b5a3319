#pragma once
#include "engine/Component.h"

namespace engine {
class DropDown;
class Slider;
class Toggle;
}  // namespace engine

namespace playroom {

// What the player has done in the playroom, as it is saved.
struct RoomRecord {
  List<std::string> done;  // names of steps, in their order
  float volume = 0.7f;
  bool music = true;
  int station = 0;
  FIELDS(done, volume, music, station)
};

// Something that is done once and stays done.
struct Step {
  std::string name;
  SceneEvent now;    // the player has just done it
  SceneEvent again;  // the room opens, and is found like that
  FIELDS(name, now, again)
};

// Remembers what the player has done in the playroom, and makes it so again on the next visit.
class Room : public engine::Component {
 public:
  static constexpr int Order = -100;  // the room is as it was before anything in it wakes

  void Do(std::string name);  // of a step; does nothing the second time
  void SetVolume(float volume);
  void TurnMusic(bool on);
  void Tune(int station);

  void OnCreated() override;
  void OnFirstFrame() override;

  FIELDS(steps, finished, firstVisit, laterVisit, volume, music, station, record, visits)
  OPERATIONS(Do, SetVolume, TurnMusic, Tune)

 private:
  void Save();
  void Sound();
  List<Step> steps;
  SceneEvent finished;  // the last step was done
  SceneEvent firstVisit, laterVisit;
  Ref<engine::Slider> volume;
  Ref<engine::Toggle> music;
  Ref<engine::DropDown> station;
  RoomRecord record;
  int visits = 0;
};

}  // namespace playroom
