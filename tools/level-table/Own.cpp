#include "Own.h"

Own::Own(const std::filesystem::path& table) : parts(absolute(table).parent_path()) {
  art = parts.parent_path().parent_path() / "art" / parts.filename();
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
  const std::string file = FileName(name);
  return exists(art / (file + ".svg")) ? "art/" + parts.filename().string() + "/" + file + ".png" : "";
}
