#pragma once
#include <string>

// The game goes on after an error and only writes it to the log. So every error that is logged, by the test's own
// process or by a game that it plays, fails the test, unless the test declares that it is about that error.
void ExpectError(std::string part);  // of its text; it must come at least once before the test ends
void MayLog(std::string part);       // it may come, or not

void NoteError(std::string text);  // of a played game
void WatchErrors();                // before the tests run
