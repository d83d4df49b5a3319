/*
 * Gives single pictures out of a zip file, which is downloaded when it isn't there yet. Load
 * fetches the file if needed, opens it once and keeps it open for later calls, and reports what
 * went wrong as a Trouble instead of throwing it.
 */
#include "platform/PictureBundle.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Pictures.h"
#include "platform/FetchFile.h"

namespace platform {

namespace Files = engine::Files;
using engine::Log::Info;
using engine::Log::Warning;

engine::Task<PictureBundle::Answer> PictureBundle::Load(std::string name, std::string path,
                                                        std::vector<std::string> addresses) {
  if (Files::Exists(path))
    co_await engine::NextFrame();
  else
    co_await Fetch(path, std::move(addresses));
  // A bundle that is already open still serves when its file is gone and couldn't be fetched.
  if (!bundle && !Files::Exists(path)) co_return {.picture = "", .trouble = Trouble::NoBundle};
  if (!bundle) bundle = engine::Zip::Open(path);
  const std::optional<std::string> bytes = bundle ? bundle->Read(name) : std::nullopt;
  // An entry that is listed but can't be read means damage, as does a file that won't open.
  // Deleting it makes the next Load download it again. A name that isn't listed is no damage and
  // goes on below with empty bytes.
  if (!bundle || (!bytes && bundle->Has(name))) {
    bundle.reset();
    Files::Delete(path);
    co_return {.picture = "", .trouble = Trouble::DamagedBundle};
  }
  std::string picture = engine::Pictures::Receive(bytes.value_or(""));
  const Trouble trouble = picture.empty() ? Trouble::NoPicture : Trouble::None;
  co_return {.picture = std::move(picture), .trouble = trouble};
}

engine::Task<> PictureBundle::Fetch(std::string path, std::vector<std::string> addresses) {
  // Called with the index of the address that failed. With two addresses, 0 also announces the
  // second, while 1 stops after the first warning.
  const auto failed = [addresses](int address, const std::string& why) {
    Warning("Failed to download from " + addresses[address] + ": " + why);
    if (address + 1 == static_cast<int>(addresses.size())) return;
    Warning("Primary URL failed. Trying fallback URL: " + addresses[address + 1]);
    Info("Attempting to download from: " + addresses[address + 1]);
  };
  Info("AssetBundle not found locally! Downloading...");
  // The list must hold at least one address.
  Info("Attempting to download from: " + addresses[0]);
  isFetching = true;
  const bool hasCome = co_await FetchFile({.addresses = addresses, .path = path, .isGood = IsBundle, .failed = failed});
  isFetching = false;
  if (!hasCome) co_return Warning("Both URLs failed to download the AssetBundle.");
  // Makes Load open the new file instead of reading on in the old one.
  bundle.reset();  // what was open is older
  const std::string whole = Files::Folder() + "/" + path;
  Info("Successfully downloaded and saved: " + whole);
  Info("AssetBundle successfully downloaded and saved: " + whole);
}

}  // namespace platform
