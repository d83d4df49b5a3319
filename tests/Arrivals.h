/*
 * Asks the kernel through inotify to queue a notice for each file that is moved into the given
 * folders, and hands out the queued names on demand.
 */
#pragma once
#include <sys/inotify.h>
#include <unistd.h>

#include <initializer_list>
#include <string>

#include "engine/File.h"
#include "engine/Files.h"

// The files of the data folder that were written since the last look, in their order.
class Arrivals {
 public:
  explicit Arrivals(std::initializer_list<const char*> folders) {
    for (const char* folder : folders)
      inotify_add_watch(notices.Number(), (engine::Files::Folder() + "/" + folder).c_str(), IN_MOVED_TO);
  }
  std::string Take() {
    std::string names;
    alignas(inotify_event) char bytes[4096];
    // The descriptor doesn't block, so read gives -1 once the queue is empty, and the loop ends.
    for (ssize_t count; (count = read(notices.Number(), bytes, sizeof bytes)) > 0;)
      for (const char* at = bytes; at < bytes + count;) {
        const auto* notice = reinterpret_cast<const inotify_event*>(at);
        names += std::string(notice->name) + " ";
        // A notice varies in size: len counts the name with its padding, which follows the fixed
        // part.
        at += sizeof *notice + notice->len;
      }
    return names;
  }

 private:
  engine::File notices{inotify_init1(IN_NONBLOCK | IN_CLOEXEC)};
};
