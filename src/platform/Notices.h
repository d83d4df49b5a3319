#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/DateTime.h"
#include "engine/Task.h"

// Short messages that the device shows, also while the game is closed.
namespace platform::Notices {

struct Channel {
  std::string id, name, description;
  int importance = 3;  // the device's own
};
struct Notice {
  std::string title, text;
  engine::DateTime time;  // by the device's clock
  std::string channel;
  int id = 0;
};

bool IsAllowed();
engine::Task<bool> AskWhetherAllowed();
void Register(const Channel& channel);
int Schedule(const Notice& notice);  // answers its id
void Cancel(int id);
std::vector<Notice> OnDisplay();
void ClearDisplay();
std::optional<Notice> Opener();  // the one by which the player opened the game: --notice=ID

}  // namespace platform::Notices
