#pragma once
#include <filesystem>
#include <string>
#include <string_view>

// What a level has of its own already: pictures and parts take the place of boxes by their names.
class Own {
 public:
  explicit Own(const std::filesystem::path& table);

  // "captain's portrait" is drawn in captains-portrait.svg, of the level or of the props that levels share. Answers the
  // path by which scenes name it, or nothing.
  std::string Picture(std::string_view name) const;
  bool HasPart(const std::string& name) const { return exists(parts / (name + ".json")); }
  static std::string FileName(std::string_view name);

 private:
  std::filesystem::path parts, art;
};
