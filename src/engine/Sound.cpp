#include "engine/Sound.h"
namespace engine {
void SoundSource::FrameAll() {}
}  // namespace engine
