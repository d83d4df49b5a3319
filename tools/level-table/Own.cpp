/*
 * Finds the picture drawn for a name, first in the level's own art folder, then among the shared
 * props.
 */
#include "Own.h"

Own::Own(const std::filesystem::path& table) : parts(absolute(table).parent_path()) {
  // For x/levels/901/table.txt parts is x/levels/901 and art is x/art; the level's pictures lie in
  // x/art/901.
  art = parts.parent_path().parent_path() / "art";
}

std::string Own::FileName(std::string_view name) {
  std::string file;
  for (const char c : name)
    if (c == ' ')
      file += '-';
    else if (c != '\'')
      file += c;
  return file;
}

std::string Own::Picture(std::string_view name) const {
  const auto has = [this](const std::string& folder, const std::string& file) {
    return exists(art / folder / (file + ".svg"));
  };
  const std::string file = FileName(name), own = parts.filename().string();
  if (has(own, file)) return "art/" + own + "/" + file + ".png";
  // A shared "chest-done" belongs to the shared chest only.
  if (file.ends_with("-done") && has(own, file.substr(0, file.size() - 5))) return "";
  return has("props", file) ? "art/props/" + file + ".png" : "";
}
