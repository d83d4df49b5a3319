#pragma once
#include <string>

#include "engine/Event.h"
#include "engine/Task.h"

// Messages that others send to this device. A copy that runs takes its own at once; what comes while none runs is
// dropped.
namespace platform::PushMessages {

struct Message {
  std::string sender;  // the player's id
  std::string type, title, body;
  bool isOpened = false;  // by a press on the device's notice, which has opened the game: --push=TYPE
};
inline Event<Message> OnReceived;
inline Event<std::string> OnNewToken;  // in place of the one that was given

// The type of the message by which the player opened the game, or nothing. The message itself comes with the others.
std::string Opener();

// Under which this device can be reached: made by chance, kept, and never written to the log. Messages come once
// somebody has asked for it.
engine::Task<std::string> Token();

}  // namespace platform::PushMessages
