/*
 * Holds the table of goods that players can give each other, each with its balance and the calls
 * that add or remove it, and writes a gift or request into a row. Callers look goods up by the
 * type's text and then pay through the entry found.
 */
#include "social/gifting/Goods.h"

#include <algorithm>

#include "state/DataManager.h"
#include "state/SceneParts.h"

namespace ZARN_QOX {

namespace {

constexpr Goods all[] = {
    {"Gold Coin", &GameData::GoldCoinCount,
     [](DataManager& manager, int amount) { manager.AddGoldCoinCount(amount, -1); },
     [](DataManager& manager, int amount) { manager.RemoveGoldCoinCount(amount, 0); }},
    {"Silver Coin", &GameData::SilverCoinCount,
     [](DataManager& manager, int amount) { manager.AddSilverCoinCount(amount, -1); },
     [](DataManager& manager, int amount) { manager.RemoveSilverCoinCount(amount, 0); }},
    {"Key", &GameData::KeyCount, [](DataManager& manager, int amount) { manager.AddKeyCount(amount, -1); },
     [](DataManager& manager, int amount) { manager.AddKeyCount(-amount, 0); }}};

}  // namespace

// The text must match exactly, case included. The result points into the static table, so it stays
// valid and nobody frees it.
const Goods* Goods::Find(const std::string& type) {
  const auto* found = std::ranges::find_if(all, [&](const Goods& some) { return type == some.type; });
  return found == std::end(all) ? nullptr : found;
}

void GoodsView::Show(const SharingData& shared) const {
  QM_Common::Write(sender, shared.senderName);
  // A value of 5 reads ": 5". Silver coins can be given too, but neither sign is shown for them.
  QM_Common::Write(amount, ": " + engine::ToText(shared.value));
  QM_Common::SetShown(coins, shared.type == "Gold Coin");
  QM_Common::SetShown(keys, shared.type == "Key");
}

}  // namespace ZARN_QOX
