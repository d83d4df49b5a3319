#pragma once
#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/Output.h"
#include "engine/Resources.h"

namespace engine {

// Decodes picture files on a thread of its own: a view that opens has no time for it.
class PictureReader {
 public:
  PictureReader();
  using Place = Resources::Place;
  // Files in the order in which they are decoded. They replace those of the last call, whose pixels are dropped.
  void Want(const std::vector<Place>& files);
  using Pixels = Renderer::Owned<SDL_Surface, SDL_FreeSurface>;
  // The picture of a wanted file; waits when it is being decoded just now. There is none when the file is not wanted,
  // waits for its turn or is no WebP file: then the caller reads it.
  Pixels Take(const Place& file);

 private:
  static Pixels Decode(const Place& file);
  void Work(const std::stop_token& end);

  std::mutex mutex;  // for all that both threads use
  std::condition_variable_any changed;
  // These share the content of a bundle and don't keep it open: it is closed on the thread that opened it.
  std::deque<Place> wanted;
  Place current;  // is being decoded
  std::map<Place, Pixels> done;
  std::jthread thread;  // ends first
};

}  // namespace engine
