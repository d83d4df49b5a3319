#pragma once
#include <string>

// The device that the game runs on, as far as the game asks.
namespace platform::Device {

std::string Id();  // made once by chance and kept in the data folder
void SetId(std::string id);
// Known to nobody but the players' service, which takes by it who speaks in a player's name. It never enters a log, a
// link or anything that other players get.
std::string Key();
int VersionCode();   // of this build, from the settings
std::string Kind();  // "Android" unless a test says otherwise
void SetKind(std::string kind);
float Brightness();      // always 1
std::string TimeZone();  // "Europe/Berlin"
void SetTimeZone(std::string zone);
constexpr float dotsPerInch = 240;  // a phone
bool IsLandscape();                 // always, until somebody turns it
void SetLandscape(bool landscape);  // turns the game's picture and window, too

// Opens a page in the browser: http, https and mailto only, never through a shell. False: it was refused.
bool OpenAddress(const std::string& address);
// In a box of the system, for what no page of the game can say. It returns when the player has read it.
void Tell(const std::string& text);
const std::string& LastOpened();  // for tests, which open nothing
void SetOpensNothing(bool nothing);

}  // namespace platform::Device
