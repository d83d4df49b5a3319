/*
 * Reads the news list into gameData and UtilityData, and supplies pictures from saved files or
 * from the web. DownloadXML hands a good answer to ParseXML, which sets newDownload when the
 * promoted game has changed. LoadSavedImage reads that mark and then passes over the saved picture
 * in favour of a new one. Pictures that are fetched this way are saved again as PNG.
 */
#include "state/DataManager.h"

#include <optional>
#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Pictures.h"
#include "engine/Web.h"
#include "engine/Widgets.h"
#include "engine/Xml.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// News of other games: a list of values that is read from the web, and pictures that are fetched once.
namespace ZARN_QOX {

namespace Files = engine::Files;
namespace UtilityData = UTF::UtilityData;
using engine::Log::Info;

namespace {

constexpr const char* pictures = "FullPromotionImg/";

// The first element of that name; a missing one is noted and leaves all as it is.
std::optional<std::string> Find(const engine::Xml& news, const std::string& name, const char* ifMissing) {
  // A missing element gives nullopt, which callers can tell from one whose text is empty. Without
  // a message, as for the version, it is passed over silently.
  const engine::Xml element = news.First(name);
  if (!element.IsNone()) return element.Text();
  if (ifMissing) Info(ifMissing);
  return std::nullopt;
}

int Whole(const std::string& text) {
  int number = 0;
  // The exception leaves ParseXML at this value, so the elements after it are not read.
  if (!engine::ReadWhole(text, number)) throw std::runtime_error("'" + engine::Log::FirstLine(text) + "' is no number");
  return number;
}

}  // namespace

engine::Routine DataManager::DownloadXML() {
  const engine::WebRequest request =
      engine::Web::Get(UtilityData::newsNewReleasePromotionNewsPageXmlAndLevelsComingSoon);
  co_await request;
  // After a failed request the values from earlier news stay in force.
  if (request.Answer().IsGood())
    ParseXML(request.Answer().body);
  else
    Info("Failed to download XML file: " + request.Answer().error);
}

// What comes before a value that makes no sense counts, what follows does not.
void DataManager::ParseXML(const std::string& xmlText) try {
  const engine::Xml news = engine::Xml::Parse(xmlText);
  if (const auto link = Find(news, "link", "NewsLisk1 not found in XML")) {
    gameData.linkText = *link;
    UtilityData::defaultPromotionImgUrl = *link;
    // Saved at once and not at the end, because a later value may throw.
    SaveGameData();
  }
  if (const auto version = Find(news, "version", nullptr)) UtilityData::checkNewReleaseOrBetaRelease = *version;
  if (const auto code = Find(news, "promocode", "NewsLisk1 not found in XML")) {
    gameData.newPromoCode = *code;
    SaveGameData();
  }
  // If this reads "abc", Whole throws: link, version and promo code are already taken over, while
  // the game and offer numbers keep their old values.
  if (const auto coins = Find(news, "promocodecoin", "promocodecoin notfound"))
    UtilityData::promocodeCoins = Whole(*coins);
  // Only a changed number counts. With 12 stored, another 12 does nothing, while 13 is stored and
  // sets newDownload to 1.
  if (const auto game = Find(news, "fullpromotiongameid", "fullpromotion gameid  notfound"))
    if (const int id = Whole(*game); id != gameData.currentScenarioGameID) {
      gameData.currentScenarioGameID = id;
      UtilityData::newDownload = 1;
      SaveGameData();
      // The promotion is reset only if the player's index stands at the last one.
      if (gameData.newPromotionIndex == UtilityData::lastPromotionIndex) UTF::UtilityClass::FullPromotionReset();
    }
  if (const auto offer = Find(news, "offerId", "offerid notfound"))
    if (const int id = Whole(*offer); id != gameData.offerID) {
      gameData.offerID = id;
      SaveGameData();
    }
} catch (const std::exception& error) {
  engine::Log::Warning(std::string("the news are not read to their end: ") + error.what());
}

void DataManager::CheckPromotion() {
  // Without promotion pictures neither the completion nor the counter is touched.
  if (promoImg.empty()) return;
  if (gameData.promotionLvlCompletion[0] == 1) {
    gameData.promotionLvlCompletion[1] = 1;
    SaveGameData();
  }
  // The condition is text, so only exactly "100" lets the counter rise.
  if (gameData.promotionCondition == "100") {
    ++gameData.promotionappClose;
    SaveGameData();
  }
}

void DataManager::LoadSavedImage(std::string fileName, std::string link, engine::Entity* owner,
                                 std::function<void(std::string picture)> onTextureLoaded) {
  // The owner may be gone by the time the picture arrives. isOwned remembers whether one was
  // given, since an empty Ref alone cannot tell a lost owner from none; without an owner the
  // callback is always made.
  const auto show = [isOwned = owner != nullptr, page = Ref(owner), onTextureLoaded](const std::string& picture) {
    if (onTextureLoaded && (!isOwned || page)) onTextureLoaded(picture);
  };
  const std::string path = pictures + fileName;
  // The saved file serves only if the name is plain, the file exists and no new promotion has been
  // noted.
  if (Files::IsPlainName(fileName) && Files::Exists(path) && UtilityData::newDownload == 0) {
    Start(LoadImageFromFile(path, show));
    return;
  }
  Start(LoadImage(link, [this, fileName, show](bool hasCome, const std::string& picture) {
    // After a failed fetch nothing is saved and onTextureLoaded is not called, so the caller must
    // be able to do without an answer.
    if (!hasCome) return;
    SaveImage(picture, fileName);
    show(picture);
  }));
}

engine::Routine DataManager::LoadImage(std::string link, std::function<void(bool, std::string picture)> callback) {
  const engine::WebRequest request = engine::Web::Get(link);
  co_await request;
  // A good answer that yields no picture counts as a failure, just like a bad request.
  const std::string picture = request.Answer().IsGood() ? engine::Pictures::Receive(request.Answer().body) : "";
  callback(!picture.empty(), picture);
}

engine::Routine DataManager::LoadImageFromFile(std::string filePath,
                                               std::function<void(std::string picture)> onTextureLoaded) {
  // A file that cannot be read counts as an empty picture and takes the same path as a damaged
  // one.
  const std::string picture = engine::Pictures::Receive(Files::Read(filePath).value_or(""));
  if (picture.empty())
    Files::Delete(filePath);  // the next call fetches it anew
  else if (onTextureLoaded)
    onTextureLoaded(picture);
  // The picture has been handed over by now. This wait is also what makes the function a
  // coroutine.
  co_await engine::NextFrame();
}

void DataManager::SaveImage(std::string picture, std::string fileName) {
  const std::string bytes = engine::Pictures::ToPng(picture);
  // Nothing is written if the name is not plain or the conversion gives no bytes, so an existing
  // file is not replaced by an empty one.
  if (Files::IsPlainName(fileName) && !bytes.empty()) Files::Write(pictures + fileName, bytes);
}

void DataManager::StartAppStoreChanges() {
  for (const Ref<engine::Picture>& image : appStoreImgChanger) image->Show(appStore);
}

}  // namespace ZARN_QOX
