#pragma once
#include <string>

namespace ZARN_QOX {

// A gift to a friend, or a request to one.
struct SharingData {
  int value = 0;
  std::string senderId, senderName;
  std::string type;       // "Gold Coin", "Silver Coin" or "Key"
  std::string SharingId;  // empty until it is stored
  long timestamp = 0;     // Unix seconds
};

}  // namespace ZARN_QOX
