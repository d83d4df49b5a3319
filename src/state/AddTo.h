#pragma once
#include <algorithm>

namespace ZARN_QOX {

// For all that a player owns: it stays a number that leaves room for what is earned later, whatever others give. More
// than a number holds would be a debt.
inline void AddTo(int& balance, int amount) {
  constexpr long most = 1'000'000'000;
  balance = static_cast<int>(std::min<long>(long{balance} + amount, std::max<long>(most, balance)));
}

}  // namespace ZARN_QOX
