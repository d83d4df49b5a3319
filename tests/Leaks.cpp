#include <fontconfig/fontconfig.h>

// The sanitizers ask for this function by its name. Freed memory is kept back, so that whoever still uses it is found.
// 8 MB are several frames' worth; the usual 256 would have each test touch new pages all the time, which takes longer
// than all the rest of it.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=8"; }

// What fontconfig keeps is given back before the leak checker looks, since it reads all debugging names to recognise a
// leak that may stay.
static const struct End {
  ~End() { FcFini(); }
} end;
