#pragma once

namespace ZARN_QOX {

// What a wheel, a box or an advert gives.
struct Prize {
  int gold = 0, silver = 0, keys = 0, hints = 0, skips = 0, videos = 0;
  int minutes = 0, lives = 0;  // to play the coin-earning games with
};

// It is in the saved record before the first coin flies: whoever leaves now has it, and has it once. Labels follow with
// the effect, which ends in a refresh.
void Grant(const Prize& prize);

}  // namespace ZARN_QOX
