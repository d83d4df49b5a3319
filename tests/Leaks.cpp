// The sanitizers ask for these functions by their names.

// Freed memory is kept back, so that whoever still uses it is found. 8 MB are several frames' worth; the usual 256 would
// have each test touch new pages all the time, which takes longer than all the rest of it.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=8"; }

// What libraries keep until the program ends.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig\nleak:libSDL2\n"; }
