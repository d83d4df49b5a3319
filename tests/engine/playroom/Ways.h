#pragma once
#include "engine/Component.h"

namespace playroom {

// The ways out of a scene: to another one, to one on top, and out of the game. Buttons and the back key take them.
class Ways : public engine::Component {
 public:
  void Enter(std::string scene);
  void Open(std::string scene);  // on top of this one, once
  void Close(std::string scene);
  void LeaveGame();

  void OnFrame() override;

  FIELDS(back)
  OPERATIONS(Enter, Open, Close, LeaveGame)

 private:
  SceneEvent back;  // the back key was pressed
};

}  // namespace playroom
