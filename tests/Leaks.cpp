// What libraries keep until the program ends. The leak checker asks for this function by its name.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig\nleak:libSDL2\n"; }
