#pragma once
#include <string>

#include "engine/List.h"
#include "engine/Task.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {
class LoadingPage;
}

// What home and the end of a level have in common: both send challenges, and both begin the level of one.
namespace ZARN_QOX::Challenges {

std::string NameOf(int level);  // in full, for other players too

// To be faster than the player was on that level.
ChallengeFriends On(int level, int seconds);
// False: it is not sent, which the player has been told, and may be tried again. Each friend gets a copy, since another
// press or level must not change what is still under way.
engine::Task<bool> Send(ChallengeFriends challenge, std::string playerID);

// At the level's beginning, however far the player's own game has come.
void Play(const ChallengeFriends& challenge, LoadingPage& loadingPage);
// Asks who the challenger is, unless that is known. False: nobody knows.
engine::Task<bool> FindFace(Shared<ChallengeFriends> challenge);

}  // namespace ZARN_QOX::Challenges
