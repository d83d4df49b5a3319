#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/List.h"
#include "engine/Routine.h"

namespace platform {

// One thing that the content catalogue was asked for; valid until it is released. Its answer comes on a later frame,
// also when there is nothing to do or the key is unknown.
class ContentDownload {
 public:
  bool IsValid() const { return !isReleased; }
  bool IsDone() const { return isDone; }
  bool HasSucceeded() const { return isDone && error.empty(); }
  bool HasDownloaded() const { return hasDownloaded; }  // only loading is left
  float Fraction() const;                               // what the game shows: 0.9 + 0.09 × share, and 1 when done
  float Share() const { return share; }                 // of the bytes, 0 to 1
  long bytes = 0;                                       // still to be fetched, known at once; 0: all is here
  List<std::string> catalogues;                         // that can be updated
  std::string error;

  // Called once at the end, before any routine that waits for it goes on; also when the asking page has gone and when
  // nobody holds the operation any more.
  void Then(std::function<void(ContentDownload&)> handler);
  // Ends a running operation: no handler is called any more. An added scene is unloaded; one that replaced the others
  // stays until its successor stands. A second release does nothing.
  void Release();

  struct Work;  // what the catalogue does for it

 private:
  friend struct Work;
  bool isDone = false, isReleased = false, hasDownloaded = false;
  float share = 0;
  std::vector<std::function<void(ContentDownload&)>> handlers;
  std::function<void()> onRelease;
};

engine::Wait EndOf(Shared<ContentDownload> operation);  // for routines: co_await EndOf(size)

// What can be downloaded, by key: scenes and the bundles that they lie in. A bundle is fetched once and kept in its own
// folder of the cache.
namespace ContentCatalogue {

inline constexpr const char* cacheFolder = "Bundles";  // in the data folder
using Handle = Shared<ContentDownload>;

Handle Initialise();
Handle CheckForUpdates();
Handle Update();
Handle Size(List<std::string> keys);
Handle Fetch(std::string key);
Handle LoadScene(std::string key, bool adds);  // fetches what is missing first
std::string FolderOf(const std::string& key);  // its sub-folder of the cache; empty for an unknown key
long BytesOf(const std::string& key);          // of its bundle, stored or not; 0 for an unknown key
// Deletes a sub-folder of the cache. Its name may come out of a save: false for everything else, and when it stays.
bool DeleteFolder(const std::string& name);
// Says from where a file of the catalogue is fetched, until somebody sets another rule.
void SetTransform(std::string (*transform)(const std::string& address, bool isBundle));

}  // namespace ContentCatalogue

}  // namespace platform
