#pragma once
#include <string>

#include "engine/DateTime.h"

namespace engine {
struct WebAnswer;
}

// The services that the game talks to over the web, inside the program: they answer the "local:" addresses of the
// settings.
namespace platform::Services {

void Serve();

// The packed levels and all else that the game fetches, beside the program. The content servers of the settings send
// it, and a catalogue in it says what there is.
const std::string& ContentFolder();
void SetContentFolder(std::string folder);
// What may happen to a file on its way from them, for tests.
void SetMishap(void (*mishap)(const std::string& address, engine::WebAnswer& answer));

// The clock of the time service, in UTC. Tests set it; it then runs on with the program.
engine::DateTime Now();
void SetNow(engine::DateTime now);

}  // namespace platform::Services
