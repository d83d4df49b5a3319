#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/Task.h"
#include "engine/Zip.h"

namespace platform {

// Pictures that lie together in one file. It is fetched when the first of them is asked for, and stays open then; a
// damaged one goes, so that the next request fetches it anew.
class PictureBundle {
 public:
  enum class Trouble { None, NoBundle, DamagedBundle, NoPicture };
  struct Answer {
    std::string picture;  // the name to show it by
    Trouble trouble = Trouble::None;
  };

  // The path lies in the data folder, the addresses are asked one after another.
  engine::Task<Answer> Load(std::string name, std::string path, std::vector<std::string> addresses);
  bool IsFetching() const { return isFetching; }

 private:
  engine::Task<> Fetch(std::string path, std::vector<std::string> addresses);

  bool isFetching = false;
  std::optional<engine::Zip> bundle;
};

}  // namespace platform
