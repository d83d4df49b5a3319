/*
 * Reads one named sheet from a zip file and parses it into the localization texts, logging the
 * names it finds on the way.
 */
#include "content/TextBundle.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "engine/Zip.h"

namespace ZARN_QOX {

using engine::Log::Error;
using engine::Log::Info;

std::optional<LocalizationScriptableObject> ReadTextBundle(const std::string& file, const std::string& sheet) {
  LocalizationScriptableObject texts;
  if (const std::optional<engine::Zip> bundle = engine::Zip::Open(file)) {
    Info("AssetBundle loaded successfully!");
    for (const std::string& name : bundle->Names()) Info("- " + name);
    if (const auto text = bundle->Read(sheet); text && engine::FromText(*text, texts)) {
      Info("LocalizationScriptableObject loaded successfully!");
      return texts;
    }
    Error("Failed to load LocalizationScriptableObject from AssetBundle.");
  } else {
    Error("Failed to load AssetBundle.");
  }
  // Both failures arrive here, an unopened file and an absent or unreadable sheet. The bundle has
  // gone out of scope by now.
  engine::Files::Delete(file);
  return std::nullopt;
}

}  // namespace ZARN_QOX
