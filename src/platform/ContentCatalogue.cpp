/*
 * Finds content by key and fetches, stores and opens the bundle that holds it. Each public
 * operation returns a handle at once and ends in a later frame, through Work::Finish. Fetch and
 * LoadScene go through Bring, which joins everyone who wants the same bundle to one Transfer;
 * Carry downloads it and Accept checks it and moves it into the cache. The catalogue in use lives
 * inside Current, and an update replaces it there.
 */
#include "platform/ContentCatalogue.h"
#include "platform/BundleFolder.h"

#include <algorithm>
#include <fstream>
#include <iterator>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <stdexcept>
#include <utility>

#include "engine/Files.h"
#include "engine/Guard.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Task.h"
#include "engine/Web.h"
#include "engine/Zip.h"
#include "platform/FetchFile.h"
#include "platform/Services.h"
#include "platform/Settings.h"

namespace platform {

namespace Files = engine::Files;
using ContentCatalogue::cacheFolder;
using ContentCatalogue::Handle;

// A nested type has full access to its class, so the tasks below change a ContentDownload's inner
// state through this one.
struct ContentDownload::Work {
  static void Finish(const Handle& operation, std::string error = "") {
    // A released operation neither ends nor calls anybody.
    if (operation->isReleased) return;
    operation->isDone = true;
    operation->error = std::move(error);
    // The list is emptied before the first call, and validity is checked before each one, so a
    // handler that releases the operation stops those after it.
    for (const auto& handler : std::exchange(operation->handlers, {}))
      if (operation->IsValid()) engine::Guarded(nullptr, "handler of a download", [&] { handler(*operation); });
  }
  static void SetShare(ContentDownload& operation, float share) { operation.share = share; }
  static void SetDownloaded(ContentDownload& operation) {
    operation.share = 1;
    operation.hasDownloaded = true;
  }
  static void OnRelease(ContentDownload& operation, std::function<void()> undo) {
    operation.onRelease = std::move(undo);
  }
};

// Runs from 0.9 to 0.99 while loading and reaches 1 only on success: a share of 0.5 gives 0.945.
float ContentDownload::Fraction() const { return HasSucceeded() ? 1 : 0.9f + 0.09f * share; }

void ContentDownload::Then(std::function<void(ContentDownload&)> handler) {
  // The handlers have already been called by then, so a late one would wait in vain.
  if (isDone) throw std::logic_error("the download has ended before anybody asked for its end");
  handlers.push_back(std::move(handler));
}

void ContentDownload::Release() {
  // Only the first call does anything. The mark is set before the undo step runs, and that step is
  // taken out before it is called, so it cannot run twice.
  if (std::exchange(isReleased, true)) return;
  handlers.clear();
  if (onRelease) std::exchange(onRelease, nullptr)();
}

engine::Wait EndOf(Handle operation) {
  return engine::Until([operation] { return operation->IsDone(); });
}

namespace {

using Work = ContentDownload::Work;

struct Bundle {
  std::string name, folder, sha256;
  long bytes = 0;
  std::string address{};  // where it is fetched from this time
  // A new version lies beside the old one until it is whole.
  std::string Folder() const { return cacheFolder + ("/" + folder); }
  // The digest is the file's name, so a catalogue that lists new contents makes IsHere false
  // without touching the old file.
  std::string File() const { return Folder() + "/" + sha256; }
  bool IsHere() const { return Files::Exists(File()); }
};
// The scene is empty for a key that only names a bundle.
struct Key {
  std::string bundle, scene;
};
struct Catalogue {
  // 0 belongs to the empty catalogue; Parse accepts only higher numbers, so any catalogue that
  // reads well is later than none.
  int publication = 0;
  std::map<std::string, Bundle> bundles;
  std::map<std::string, Key> keys;
};

constexpr const char* fileName = "catalogue.json";

bool IsDigits(const std::string& text, size_t length) {
  // Capital letters are refused, so a digest has just one spelling as a file name.
  return text.size() == length && text.find_first_not_of("0123456789abcdef") == text.npos;
}

// Names out of a catalogue become files and scenes, so each is checked. Throws std::runtime_error that says what is
// wrong.
Catalogue Parse(const std::string& text) {
  const engine::Json json = engine::Json::Parse(text);
  Catalogue catalogue{.publication = json["publication"].Whole(), .bundles = {}, .keys = {}};
  for (const auto& [name, entry] : json["bundles"].members) {
    Bundle bundle{name, entry["folder"].Text(), entry["sha256"].Text(), entry["bytes"].Long()};
    // Besides 32 hex digits, a readable folder passes if it is exactly the one BundleFolder gives
    // for this name, such as "earnedcoins_p12".
    const bool isFolder = IsDigits(bundle.folder, 32) || bundle.folder == BundleFolder(name);
    // One bad entry rejects the whole catalogue, so nothing half-checked is ever used.
    if (!Files::IsPlainName(name) || !isFolder || !IsDigits(bundle.sha256, 64) || bundle.bytes <= 0)
      throw std::runtime_error("its bundle '" + engine::Log::FirstLine(name) + "' is not described well");
    catalogue.bundles[name] = std::move(bundle);
  }
  for (const auto& [name, entry] : json["keys"].members) {
    Key key{entry["bundle"].Text(), entry["scene"].Text()};
    // Needs the bundles read above. BundleOf relies on this check when it looks a key's bundle up
    // without testing for it.
    if (!catalogue.bundles.contains(key.bundle) || (!key.scene.empty() && !Files::IsPlainName(key.scene)))
      throw std::runtime_error("its key '" + engine::Log::FirstLine(name) + "' leads nowhere");
    catalogue.keys[name] = std::move(key);
  }
  if (catalogue.publication <= 0 || catalogue.bundles.empty()) throw std::runtime_error("it lists nothing");
  return catalogue;
}

// None when it doesn't read well: the log says why.
std::optional<Catalogue> TryToParse(const std::string& where, const std::optional<std::string>& text) {
  try {
    if (text) return Parse(*text);
    engine::Log::Warning("there is no content catalogue " + where);
  } catch (const std::exception& error) {
    engine::Log::Warning("the content catalogue " + where + " is not used: " + error.what());
  }
  return std::nullopt;
}

// Without a whole file in it: the bundle did not come.
void DeleteIfEmpty(const std::string& folder) {
  if (Files::List(folder).empty()) Files::Delete(folder);
}

// The one that came with the program, or a later one that was fetched.
const Catalogue& Current(std::optional<Catalogue> next = std::nullopt) {
  // Runs once, at the first call, before this run has any download under way; later its clean-up
  // would delete files still arriving.
  static Catalogue current = [] {
    for (const std::string& name : Files::FoldersIn(cacheFolder)) {
      const std::string folder = cacheFolder + ("/" + name);
      Files::DeleteUnfinished(folder);  // the game was killed meanwhile
      DeleteIfEmpty(folder);
    }
    const std::string own = Services::ContentFolder() + "/" + fileName;
    std::ifstream file(own, std::ios::binary);
    std::optional<std::string> text;
    if (file) text.emplace(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>());
    // If the program's own catalogue is unusable, an empty one with publication 0 takes its place,
    // and any fetched one that reads well wins.
    Catalogue catalogue = TryToParse("of the program", text).value_or(Catalogue());
    if (!Files::Exists(fileName)) return catalogue;
    std::optional<Catalogue> fetched = TryToParse("that was fetched", Files::Read(fileName));
    // With 12 in the program, a fetched 13 is used, while a fetched 12 or 11 is deleted, as after
    // an update of the program itself.
    if (fetched && fetched->publication > catalogue.publication) return *std::move(fetched);
    Files::Delete(fileName);
    return catalogue;
  }();
  // Overwrites the catalogue in place, so pointers and references into the old one are no longer
  // valid. Whoever waits must hold copies.
  if (next) current = *std::move(next);
  return current;
}

// The pointer leads into the current catalogue: use or copy it before any wait.
const Key* FindKey(const std::string& name) {
  const auto& keys = Current().keys;
  const auto key = keys.find(name);
  return key == keys.end() ? nullptr : &key->second;
}
Bundle BundleOf(const Key& key) { return Current().bundles.at(key.bundle); }
std::string Unknown(const std::string& key) { return "the content catalogue has no key " + key; }

// Null leaves addresses as they are. Only Located applies it, so the catalogue's own address
// doesn't pass through here.
std::string (*transformAddress)(const std::string& address, bool isBundle) = nullptr;

// The rule may have changed when the download begins, so it is asked at once.
Bundle Located(Bundle bundle) {
  bundle.address = Settings::Text("contentServer") + bundle.name;
  if (transformAddress) bundle.address = transformAddress(bundle.address, true);
  return bundle;
}

// A bundle on its way, and who waits for it.
struct Transfer {
  // Released users stay in the list; IsWanted looks only at those still valid.
  std::vector<Handle> users;
  float share = 0;
  bool isDone = false;
  std::string error;
  bool IsWanted() const {
    return std::any_of(users.begin(), users.end(), [](const Handle& user) { return user->IsValid(); });
  }
};
// An entry stays only while its Carry runs. Those who wait hold the Transfer themselves and can
// still read its error after it has left the map.
std::map<std::string, std::shared_ptr<Transfer>> transfers;  // by bundle

// Moves what has come to its place when it is what the catalogue says, and reads well. Then its predecessor goes.
std::string Accept(const Bundle& bundle, const std::string& arrived, const engine::WebAnswer& answer) {
  // Answers with the reason for a refusal, or nothing when the bundle is in place.
  if (!answer.IsGood()) return answer.error;
  if (answer.sha256 != bundle.sha256) return "what has come is not what the catalogue lists";
  if (!engine::Zip::IsWhole(arrived)) return "it is no good bundle";
  if (!Files::Move(arrived, bundle.File())) return "it cannot be kept";
  // Older versions go only after the new file has been moved in, so a failed download leaves them
  // untouched.
  for (const std::string& name : Files::List(bundle.Folder()))
    if (name != bundle.sha256) Files::Delete(bundle.Folder() + "/" + name);
  return "";
}

// It ends with the frame in which the last one who wanted it was released: who asks again in that frame goes on where
// it was.
engine::Task<> Carry(Bundle bundle, std::shared_ptr<Transfer> transfer) {
  const std::string arrived = Files::Unfinished(bundle.File());
  constexpr float patience = 20;
  engine::WebRequest request = engine::Web::Download(bundle.address, arrived, patience, bundle.bytes);
  // The wish is tested after the end of each frame, so a user released and another added within
  // the same frame keep the download going.
  while (!request.IsDone() && transfer->IsWanted()) {
    co_await engine::EndOfFrame();
    transfer->share = request.Share();
  }
  request.End();
  // Nothing waits from here to the end, so nobody can find the entry gone while the file is still
  // being checked and start a second download.
  transfers.erase(bundle.name);
  transfer->error = Accept(bundle, arrived, request.Answer());
  // Clears away what a refused or broken-off download left; without this the folder would not
  // count as empty below.
  Files::Delete(arrived);
  DeleteIfEmpty(bundle.Folder());
  if (!transfer->error.empty()) engine::Log::Warning(bundle.name + " was not fetched: " + transfer->error);
  transfer->isDone = true;
}

// Fetches a bundle for one of those who want it. Answers why it is not here then, or nothing.
engine::Task<std::string> Bring(Bundle bundle, Handle user) {
  if (!bundle.IsHere()) {
    // Looking up a missing name puts an empty pointer into the map, which is filled two lines on.
    std::shared_ptr<Transfer> transfer = transfers[bundle.name];
    const bool isNew = !transfer;
    if (isNew) transfer = transfers[bundle.name] = std::make_shared<Transfer>();
    // Must come before Carry starts: with no valid user in the list it would give up at once.
    transfer->users.push_back(user);
    // Not awaited, so the download belongs to no single user and goes on when the one who began it
    // is released.
    if (isNew) Carry(bundle, transfer);
    while (!transfer->isDone) {
      Work::SetShare(*user, transfer->share);
      co_await engine::NextFrame();
    }
    if (!transfer->error.empty()) co_return transfer->error;
  }
  // Also reached at once when the bundle was already stored.
  Work::SetDownloaded(*user);
  co_return "";
}

engine::Task<> Answer(Handle operation, std::string error) {
  // The wait lets the caller add handlers with Then first, even if the result is known already.
  co_await engine::NextFrame();
  Work::Finish(operation, error);
}
Handle Answered(Handle operation, std::string error = "") {
  Answer(operation, std::move(error));
  return operation;
}

engine::Task<> FetchFor(Handle operation, Bundle bundle) {
  // Gives the caller the rest of this frame to add handlers, as a stored bundle would otherwise
  // end the operation at once.
  co_await engine::NextFrame();
  const std::string error = co_await Bring(bundle, operation);
  Work::Finish(operation, error);
}

// A scene keeps its bundle open; until it stands, this does.
engine::Task<> LoadFor(Handle operation, Key key, Bundle bundle, bool adds) {
  co_await engine::NextFrame();
  // A stored file that no longer reads well is deleted, so Bring sees it as missing and fetches it
  // again.
  if (bundle.IsHere() && !engine::Zip::IsWhole(bundle.File())) Files::Delete(bundle.File());
  const std::string error = co_await Bring(bundle, operation);
  // Released during the download: the bundle stays in the cache, but no scene is loaded.
  if (!operation->IsValid()) co_return;
  const engine::Resources::Bundle open = error.empty() ? engine::Resources::Open(bundle.File()) : nullptr;
  if (!open) co_return Work::Finish(operation, error.empty() ? bundle.name + " cannot be opened" : error);
  engine::SceneLoad load = adds ? engine::Scenes::Add(key.scene) : engine::Scenes::Load(key.scene);
  // What Release undoes depends on when it comes: a load under way is cancelled, an added scene is
  // unloaded, and a scene that replaced the others stays. It is set before the wait below so that
  // a release during loading works too.
  Work::OnRelease(*operation, [load, scene = key.scene, adds]() mutable {
    if (!load.IsDone())
      load.Cancel();
    else if (adds)
      engine::Scenes::Unload(scene);
  });
  co_await load;
  // Short of full progress, the load either failed with its own error or gave way to another
  // scene.
  const bool isThere = load.Progress() == 1;
  Work::Finish(operation, isThere ? "" : load.HasFailed() ? load.Error() : "another scene has taken its place");
}

bool IsLater(const Catalogue& catalogue) { return catalogue.publication > Current().publication; }

// Looks at the catalogue that lies on the server, and uses it from now on when it shall and can.
engine::Task<> AskServer(Handle operation, bool updates) {
  // Shared, because the check below fills it and this task reads it after the fetch.
  const auto found = std::make_shared<std::optional<Catalogue>>();
  const auto reads = [found, updates](const std::string& file, int) {
    *found = TryToParse("on the server", Files::Read(file));
    // For a mere look, any catalogue that reads well will do. For an update it must also be later
    // than the one in use, so an equal or older one never replaces it.
    return *found && (!updates || IsLater(**found));
  };
  // A path is given only for an update: it is the name under which Current looks for a fetched
  // catalogue at the next start.
  const bool hasCome =
      co_await FetchFile({.addresses = {Settings::Text("contentServer") + fileName},
                          .path = updates ? fileName : "",
                          .isGood = reads,
                          .failed = [operation](int, const std::string& why) { operation->error = why; },
                          .progress = {},
                          .most = WantedFile::ofText});
  // A look changes nothing in use; it only lists the catalogue's name when a later one is there.
  if (hasCome && !updates && IsLater(**found)) operation->catalogues.Add(fileName);
  // Takes effect at once. Operations already under way go on with the bundles they copied.
  if (hasCome && updates) Current(*std::move(*found));
  Work::Finish(operation, operation->error);
}

}  // namespace

namespace ContentCatalogue {

Handle Initialise() {
  // Usually the first use of Current, which then tidies the cache and chooses the catalogue.
  return Answered(Handle::New(), Current().bundles.empty() ? "there is no content catalogue" : "");
}

Handle CheckForUpdates() {
  const Handle operation = Handle::New();
  AskServer(operation, false);
  return operation;
}
Handle Update() {
  const Handle operation = Handle::New();
  AskServer(operation, true);
  return operation;
}

Handle Size(List<std::string> keys) {
  const Handle operation = Handle::New();
  std::set<std::string> bundles;
  for (const std::string& name : keys) {
    const Key* const key = FindKey(name);
    // A single unknown key ends the whole question with an error.
    if (!key) return Answered(operation, Unknown(name));
    const Bundle bundle = BundleOf(*key);
    // Each bundle counts once, and only if it is not stored: two keys in one missing bundle of 500
    // bytes add 500, not 1000.
    if (bundles.insert(bundle.name).second && !bundle.IsHere()) operation->bytes += bundle.bytes;
  }
  return Answered(operation);
}

Handle Fetch(std::string name) {
  const Handle operation = Handle::New();
  const Key* const key = FindKey(name);
  if (!key) return Answered(operation, Unknown(name));
  // The bundle is copied with its address now, so a catalogue or transform that changes later
  // doesn't affect this download.
  FetchFor(operation, Located(BundleOf(*key)));
  return operation;
}

Handle LoadScene(std::string name, bool adds) {
  const Handle operation = Handle::New();
  const Key* const key = FindKey(name);
  // Tells apart a key that is missing from one that names a bundle without a scene.
  if (!key || key->scene.empty()) return Answered(operation, key ? name + " is no scene" : Unknown(name));
  LoadFor(operation, *key, Located(BundleOf(*key)), adds);
  return operation;
}

std::string FolderOf(const std::string& name) {
  const Key* const key = FindKey(name);
  // An unknown key gives an empty name, which DeleteFolder refuses as too short.
  return key ? BundleOf(*key).folder : "";
}

long BytesOf(const std::string& name) {
  const Key* const key = FindKey(name);
  // The size that the catalogue lists, whether or not the bundle is stored; 0 for an unknown key.
  return key ? BundleOf(*key).bytes : 0;
}

bool DeleteFolder(const std::string& name) {
  constexpr size_t shortest = 3;
  // Names of under three characters, the empty one included, are refused without a word in the
  // log.
  if (name.size() < shortest) return false;
  if (!Files::IsPlainName(name)) {
    engine::Log::Warning("'" + engine::Log::FirstLine(name) + "' is no folder of the cache: nothing is deleted");
    return false;
  }
  const std::vector<std::string> folders = Files::FoldersIn(cacheFolder);
  // The name must match an existing folder of the cache exactly. True means that it was found and
  // deleted.
  return std::count(folders.begin(), folders.end(), name) > 0 && Files::Delete(cacheFolder + ("/" + name));
}

// Holds for downloads asked for from now on; null brings back the plain addresses.
void SetTransform(std::string (*transform)(const std::string& address, bool isBundle)) { transformAddress = transform; }

}  // namespace ContentCatalogue

}  // namespace platform
