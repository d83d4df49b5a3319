#include "engine/Zip.h"

#include <zip.h>

#include <memory>

namespace engine {

std::optional<Zip> Zip::Open(const std::string& bytes) {
  constexpr zip_uint64_t largest = 16 << 20;
  zip_error_t error;
  zip_error_init(&error);
  zip_source_t* source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, &error);
  if (!source) return std::nullopt;
  const std::unique_ptr<zip_t, void (*)(zip_t*)> archive(zip_open_from_source(source, ZIP_RDONLY, &error), zip_discard);
  if (!archive) {
    zip_source_free(source);
    return std::nullopt;
  }
  Zip zip;
  for (zip_int64_t i = 0; i < zip_get_num_entries(archive.get(), 0); ++i) {
    zip_stat_t entry;
    if (zip_stat_index(archive.get(), static_cast<zip_uint64_t>(i), 0, &entry) != 0) return std::nullopt;
    const std::string name = entry.name;
    if (name.find('/') != std::string::npos || name.find('\\') != std::string::npos || entry.size > largest)
      return std::nullopt;
    std::string content(entry.size, '\0');
    const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(
        zip_fopen_index(archive.get(), static_cast<zip_uint64_t>(i), 0), zip_fclose);
    if (!file || zip_fread(file.get(), content.data(), content.size()) != static_cast<zip_int64_t>(content.size()))
      return std::nullopt;
    zip.entries[name] = std::move(content);
  }
  return zip;
}

std::vector<std::string> Zip::Names() const {
  std::vector<std::string> names;
  for (const auto& [name, content] : entries) names.push_back(name);
  return names;
}

std::optional<std::string> Zip::Read(const std::string& name) const {
  for (const auto& [entry, content] : entries)
    if (entry == name || entry.substr(0, entry.rfind('.')) == name) return content;
  return std::nullopt;
}

}  // namespace engine
