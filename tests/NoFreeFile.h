#pragma once
#include <sys/resource.h>

// For as long as it lives the program can open nothing more: no file can be read, whatever rights the tests have.
class NoFreeFile {
 public:
  NoFreeFile() {
    getrlimit(RLIMIT_NOFILE, &before);
    const rlimit none{0, before.rlim_max};
    setrlimit(RLIMIT_NOFILE, &none);
  }
  ~NoFreeFile() { setrlimit(RLIMIT_NOFILE, &before); }

 private:
  rlimit before{};
};
