#pragma once

namespace QM_Common::Shooters {

// The places of the sounds in a shooter's list
enum Clip { PopClip, ShotClip, ExchangeClip, LostClip };

}  // namespace QM_Common::Shooters
