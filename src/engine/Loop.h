#pragma once

// The frame loop: everything that happens in a frame, in the order that the whole game relies on.
namespace engine::Loop {

void Frame(double seconds);
// Does the work once, at the very end of this frame or when the program ends, however often it is asked for.
void AtEndOfFrame(void (*work)());
void Quit();  // ends the program after this frame; every live object hears of it first
bool IsQuitting();
void Close();  // quit calls, then the end of all scenes

}  // namespace engine::Loop
