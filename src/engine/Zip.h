#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

struct zip;

namespace engine {

// A downloaded bundle: a zip file that holds data only. It stays open, and can be read after the file was deleted.
class Zip : public std::enable_shared_from_this<Zip> {
 public:
  // Opens a file of the data folder. None when the file is missing, is no zip file, has an entry above 16 MB or one
  // whose name leads out of the bundle or stands twice, or unpacks to more than 64 MB; the log says which.
  static std::optional<Zip> Open(const std::string& path);
  static bool IsWhole(const std::string& path);  // whether it opens and all its entries read well

  std::vector<std::string> Names() const;  // "art/902/cellar.png"
  bool Has(const std::string& name) const { return entries.contains(name); }
  // The bytes of an entry, or only its beginning, by its name with or without ending. None when the entry is missing,
  // or damaged, which is logged.
  std::optional<std::string> Read(const std::string& name, size_t most = std::string::npos) const;
  // The same on any thread, without a log.
  std::optional<std::string> Unpack(const std::string& name, size_t most = std::string::npos) const;

 private:
  struct Entry {
    uint64_t index, size, packed;
  };
  bool Take(uint64_t index);
  bool IsSound(uint64_t fileSize) const;
  const std::pair<const std::string, Entry>* Find(const std::string& name) const;

  std::string path;
  std::unique_ptr<std::mutex> unpacking = std::make_unique<std::mutex>();  // one thread at a time
  std::unique_ptr<zip, void (*)(zip*)> archive{nullptr, nullptr};
  std::map<std::string, Entry> entries;
};

}  // namespace engine
