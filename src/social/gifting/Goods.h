#pragma once
#include <string>

#include "engine/Object.h"
#include "social/Names.h"
#include "social/gifting/SharingData.h"

namespace ZARN_QOX {

struct GameData;
class DataManager;

// What players can give each other.
struct Goods {
  const char* type;  // as gifts and requests name it
  int GameData::*balance;
  void (*add)(DataManager& manager, int amount);  // counters follow when it has flown there
  void (*remove)(DataManager& manager, int amount);

  static const Goods* Find(const std::string& type);  // null for what nobody can give
};

// What the rows of gifts and of requests show.
struct GoodsView {
  const Ref<engine::Text>&sender, &amount;
  const Ref<Object>&coins, &keys;  // the sign of either

  void Show(const SharingData& shared) const;
};

}  // namespace ZARN_QOX
