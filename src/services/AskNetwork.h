#pragma once

namespace ZARN_QOX {

// Each advert network decides itself whether it has anything to show.
template <class Network>
void Ask(void (Network::*show)()) {
  if (Network::Instance) ((*Network::Instance).*show)();
}

}  // namespace ZARN_QOX
