#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "engine/Component.h"
#include "engine/Hold.h"
#include "engine/Names.h"
#include "engine/Task.h"

namespace platform {

// A screen that doesn't belong to the game: an advert, a form, a board. It lies above everything. While it is up, the
// game and its sounds stand still, and neither pointer nor back key reaches the game.
class OutsideScreen : public engine::Component {
 public:
  static constexpr int Order = -950;  // takes the back key before anybody else looks for it

  List<Ref<engine::Button>> wayOut;  // the back key presses the first of them that can be pressed

  // Copies the part "outside/NAME", lets `prepare` fill it, and gives the word that ended it when the game goes on.
  // Throws std::runtime_error while another one is up.
  static engine::Task<std::string> Show(std::string name, std::function<void(Object& screen)> prepare = nullptr);
  static bool IsUp();
  void End(std::string word);

  void OnFrame() override;
  void OnDestroyed() override;

  FIELDS(wayOut)
  OPERATIONS(End)

 private:
  std::optional<engine::Hold> hold;
  std::shared_ptr<std::optional<std::string>> ended = std::make_shared<std::optional<std::string>>();
};

}  // namespace platform
