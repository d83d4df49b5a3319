#pragma once
#include "engine/DateTime.h"

// The services that the game talks to over the web, inside the program: they answer the "local:" addresses of the
// settings.
namespace platform::Services {

void Serve();

// The clock of the time service, in UTC. Tests set it; it then runs on with the program.
engine::DateTime Now();
void SetNow(engine::DateTime now);

}  // namespace platform::Services
