#pragma once
#include <array>

#include "state/GameData.h"
#include "state/PageID.h"
#include "state/SceneParts.h"

namespace ZARN_QOX {

// One of the counters in a page's purse: what the player has of something, and the store's tab that sells it.
struct Counter {
  int GameData::*count;
  Ref<engine::Text> text;
  Ref<engine::Button> button;
  StorePageID tab;
};

// The pages that have one name its parts alike.
template <class Page>
std::array<Counter, 7> CountersOf(const Page& page) {
  return {{{&GameData::GoldCoinCount, page.GoldCoinCountText, page.GoldCoinCountButton, StorePageID::Coin},
           {&GameData::KeyCount, page.KeyCountText, page.KeyCountButton, StorePageID::Key},
           {&GameData::HintCount, page.HintCountText, page.HintCountButton, StorePageID::Hint},
           {&GameData::SkipCount, page.SkipCountText, page.SkipCountButton, StorePageID::Skip},
           {&GameData::VideoCount, page.VideoCountText, page.VideoCountButton, StorePageID::Video},
           {&GameData::SilverCoinCount, page.SilverCoinCountText, page.SilverCoinCountButton, StorePageID::SilverCoin},
           {&GameData::SilverKeyCount, page.SilverKeyCountText, page.SilverKeyCountButton, StorePageID::SilverKey}}};
}

template <class Page>
void ShowCounts(const Page& page, const GameData& player) {
  for (const Counter& counter : CountersOf(page)) QM_Common::Write(counter.text, player.*counter.count);
  // Hidden as long as the player has none
  if (player.KeyCount > 0) QM_Common::SetShown(page.KeyCountButton, true);
  if (player.SilverCoinCount > 0) QM_Common::SetShown(page.SilverCoinCountButton, true);
  if (player.SilverKeyCount <= 9) QM_Common::SetShown(page.SilverKeyCountButton, false);
}

// A click on a counter opens its tab.
template <class Page>
void WireCounters(Page& page) {
  for (const Counter& counter : CountersOf(page))
    QM_Common::Bind(&page, counter.button, [&page, tab = counter.tab] { page.OpenStorePage(tab); });
}

}  // namespace ZARN_QOX
