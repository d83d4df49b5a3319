#pragma once
#include "engine/Preferences.h"

// What the stained glass remembers beside the host's record.
namespace QM_Common::Earn_Coins_P10::GameState {

inline bool canPlay = true;  // pieces can be lifted

inline int getCurrentLevel() { return engine::Preferences::Whole("level"); }
inline void setLevel(int level) { engine::Preferences::Set("level", level); }
inline int getCurrentWorld() { return engine::Preferences::Whole("world"); }
inline void setWorld(int world) { engine::Preferences::Set("world", world); }
inline void setPlace(int world, int level) { engine::Preferences::Set({{"world", world}, {"level", level}}); }
inline int getHintCount() { return engine::Preferences::Whole("hint_10"); }
inline void setHintCount(int count) { engine::Preferences::Set("hint_10", count); }

}  // namespace QM_Common::Earn_Coins_P10::GameState
