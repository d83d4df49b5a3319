#pragma once
#include <functional>

// Counts what the program changes on the disk, whoever does it: the game's files, the library of the shared one. Tests
// end the program at a certain change, so that it dies at the same moment on every machine.
namespace FileChanges {

int Count();
// The program kills itself at the n-th change from now on: with half of the bytes written, or before a file is renamed
// or deleted. 0: it lives on.
void DieAt(int change);
// The same for a copy of the program that does these steps. False when they change fewer.
bool DiesAt(int change, const std::function<void()>& steps);

}  // namespace FileChanges
