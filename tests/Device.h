#pragma once
#include <algorithm>
#include <ostream>
#include <string>
#include <utility>

#include "tests/social/Copy.h"

// What a player owns, or by how much that changes.
struct Purse {
  int gold = 0, keys = 0, stars = 0, hints = 0, skips = 0, videos = 0, silver = 0;
  bool operator==(const Purse&) const = default;
};
constexpr std::pair<const char*, int Purse::*> goods[] = {
    {"gold", &Purse::gold},   {"keys", &Purse::keys},     {"stars", &Purse::stars},  {"hints", &Purse::hints},
    {"skips", &Purse::skips}, {"videos", &Purse::videos}, {"silver", &Purse::silver}};

inline Purse operator+(Purse purse, const Purse& more) {
  for (const auto& [name, some] : goods) purse.*some += more.*some;
  return purse;
}
inline Purse operator-(Purse purse, const Purse& less) {
  for (const auto& [name, some] : goods) purse.*some -= less.*some;
  return purse;
}
// At least as much of everything.
inline bool HasAll(const Purse& purse, const Purse& least) {
  return std::ranges::all_of(goods, [&](const auto& some) { return purse.*some.second >= least.*some.second; });
}
inline std::ostream& operator<<(std::ostream& out, const Purse& purse) {
  for (const auto& [name, some] : goods) out << purse.*some << " " << name << " ";
  return out;
}

// One copy of the game, beside which a test counts what its player owns.
struct Device : Copy {
  Device(const std::string& name, const std::string& owner) : Copy(owner), name(name), owner(owner) {}

  // In the saved record. What waits to be collected is the player's already.
  Purse Has() const {
    const auto player = Saved<ZARN_QOX::GameData>(*this, "GameData.json");
    return {.gold = player.GoldCoinCount + player.GoldOfLevelWaits + 20 * player.GoldOfAdvertWaits,
            .keys = player.KeyCount,
            .stars = player.EarnedStarCount + player.StarsOfGameWait,
            .hints = player.HintCount,
            .skips = player.SkipCount + 2 * player.SlotMachineWaits,
            .videos = player.VideoCount + player.SlotMachineWaits,
            .silver = player.SilverCoinCount + 100 * player.SilverOfAdvertWaits};
  }

  // Whether somebody could press it now.
  bool Reaches(const std::string& object) {
    const bool isBelowTheChat = IsActive("foot/write") && !object.starts_with("foot");
    if (isBelowTheChat || !IsActive(object)) return false;
    const engine::Vector2 there = Where(object);
    return std::ranges::any_of(Touchable(), [&](engine::Vector2 place) { return (place - there).Length() < 3; });
  }
  void Push(const std::string& button) {
    WaitFor(button);
    Click(button);
    Wait(0.7f);
  }
  // "X 10", "+10"
  int Number(const std::string& text) {
    const std::string shown = Shown(text);
    return std::atoi(shown.substr(std::min(shown.find_first_of("0123456789"), shown.size())).c_str());
  }

  const std::string name, owner;
  std::string id;  // of the player whom the service knows there
  Purse owns;      // at the last look
  bool isOnline = true, isOpen = false;
};
