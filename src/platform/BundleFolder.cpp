/*
 * Maps a bundle's file name to its cache folder in three steps: a fixed table, a readable name for
 * one family of games, and otherwise the first 32 digits of the name's SHA-256.
 */
#include "platform/BundleFolder.h"

#include "engine/Cipher.h"

namespace platform {

std::string BundleFolder(const std::string& bundle) {
  // Named by earlier releases
  constexpr std::pair<const char*, const char*> known[] = {
      {"common_assets_all.bundle", "6c5ed19819165c08688a4c2dea611574"},
      {"qm1level1_scenes_all.bundle", "3c1a521db5e1d1cb66268b2bc9d1efb8"},
      {"qm1level901_scenes_all.bundle", "eca6233138c300fe1ad597e865c18f1d"},
      {"qm1level920_scenes_all.bundle", "b7643d35944f4fdfc15868089b88d83a"},
      {"qm1level1015_scenes_all.bundle", "02526dfca9f6ba8ce7b0c0048a78b37f"}};
  for (const auto& [name, folder] : known)
    if (bundle == name) return folder;
  // A mini-game's card on the menu looks here whether the game is stored.
  constexpr std::string_view game = "qmearnedcoinsp", ending = "_scenes_all.bundle";
  // "qmearnedcoinsp12_scenes_all.bundle" gives "earnedcoins_p12". The two parts cannot overlap,
  // since the first holds no "_", so the length never goes below zero.
  if (bundle.starts_with(game) && bundle.ends_with(ending))
    return "earnedcoins_p" + bundle.substr(game.size(), bundle.size() - game.size() - ending.size());
  return engine::Sha256().Add(bundle).Digits().substr(0, 32);
}

}  // namespace platform
