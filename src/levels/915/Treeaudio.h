#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_915 {

// Lies with the fallen tree: its wood groans when the car pulls.
class Treeaudio : public engine::Component {
 public:
  Ref<AudioManager> audios;

  void TreeSound();

  FIELDS(audios)
  OPERATIONS(TreeSound)
};

}  // namespace QM_Common::QM_Level_915
