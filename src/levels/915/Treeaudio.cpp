/*
 * Starts entry 0 of its audio manager whenever the TreeSound operation is called.
 */
#include "levels/915/Treeaudio.h"

#include "engine/Class.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QM_Level_915::Treeaudio)

namespace QM_Common::QM_Level_915 {

void Treeaudio::TreeSound() { audios->StartPlayingAudio(0); }

}  // namespace QM_Common::QM_Level_915
