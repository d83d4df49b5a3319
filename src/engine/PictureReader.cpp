/*
 * Decodes WebP files ahead of need on one worker thread. Want replaces the queue, Work takes one
 * file at a time from its front and decodes it without the lock, and Take hands the pixels over,
 * or answers null if the worker has not begun. The mutex guards queue, current and done; changed
 * wakes the worker for new files and Take for finished ones.
 */
#include "engine/PictureReader.h"

#include <webp/decode.h>

#include <algorithm>
#include <fstream>
#include <iterator>
#include <memory>
#include <utility>

#include "engine/Stretch.h"
#include "engine/Zip.h"

namespace engine {

PictureReader::PictureReader() : thread([this](const std::stop_token& end) { Work(end); }) {}

void PictureReader::Want(const std::vector<Place>& files) {
  const std::lock_guard lock(mutex);
  std::erase_if(done, [&](const auto& read) { return std::ranges::find(files, read.first) == files.end(); });
  wanted.clear();
  for (const Place& file : files)
    if (file != current && !done.contains(file) && std::ranges::find(wanted, file) == wanted.end())
      wanted.push_back({file.bundle ? file.bundle->shared_from_this() : nullptr, file.path});
  changed.notify_all();
}

PictureReader::Pixels PictureReader::Take(const Place& file) {
  // An empty place can equal the idle current, and the wait below would then last until the worker
  // takes up a file.
  if (file.path.empty()) return nullptr;
  std::unique_lock lock(mutex);
  // Out of the queue first, or the worker could decode what the caller is about to read itself.
  std::erase(wanted, file);
  changed.wait(lock, [&] { return current != file; });
  const auto found = done.extract(file);
  return found ? std::move(found.mapped()) : Pixels();
}

PictureReader::Pixels PictureReader::Decode(const Place& file) {
  std::string bytes;
  if (file.bundle) {
    bytes = file.bundle->Unpack(file.path).value_or("");
  } else {
    std::ifstream stream(file.path, std::ios::binary);
    bytes.assign(std::istreambuf_iterator<char>(stream), {});
  }
  const auto* data = reinterpret_cast<const uint8_t*>(bytes.data());
  int width = 0, height = 0;
  if (!WebPGetInfo(data, bytes.size(), &width, &height)) return nullptr;
  Pixels pixels(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!pixels) return nullptr;
  auto* out = static_cast<uint8_t*>(pixels->pixels);
  const size_t size = size_t{1} * pixels->pitch * height;
  if (!WebPDecodeBGRAInto(data, bytes.size(), out, size, pixels->pitch)) return nullptr;
  Renderer::SpreadColors(*pixels);
  return pixels;
}

namespace {

// Some systems take milliseconds to hand out a megabyte of fresh memory, and a view that flies in needs many. What is
// touched and given back here is at hand then.
void TouchMemory() {
  constexpr size_t size = 24 << 20, page = 4096;
  const std::unique_ptr<volatile char[]> memory(new char[size]);
  for (size_t at = 0; at < size; at += page) memory[at] = 0;
}

}  // namespace

void PictureReader::Work(const std::stop_token& end) {
  std::unique_lock lock(mutex);
  // The wait also returns true after a stop request if files are queued, so the stop is tested
  // again and the rest of the queue is dropped.
  while (changed.wait(lock, end, [this] { return !wanted.empty(); }) && !end.stop_requested()) {
    current = std::move(wanted.front());
    wanted.pop_front();
    lock.unlock();
    Pixels pixels = Decode(current);
    lock.lock();
    // Both change under one lock, so Take finds the file either as current or in done.
    done[std::exchange(current, {})] = std::move(pixels);
    changed.notify_all();
    if (!wanted.empty()) continue;
    lock.unlock();
    TouchMemory();
    lock.lock();
  }
}

}  // namespace engine
