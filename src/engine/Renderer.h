#pragma once
#include <string>
#include <vector>

#include "engine/Vector.h"

namespace engine {
class Object;
}

namespace engine::Renderer {

// Draws what all cameras see, in the cameras' order, into a window or into memory, and nothing while neither is open.
// The picture has 1280 × 720 pixels; a window of another size shows it scaled, with bars.
void OpenWindow(const std::string& title);  // throws when there is no display
void OpenPicture();                         // in memory, for tests
void Turn(bool upright);                    // the picture, also the next one, and its window: to 720 × 1280 or back
bool IsOpen();
void Frame();       // draws the parts that have changed; nothing while the window is hidden
int StillFrames();  // in a row, in which nothing had to be drawn
// Hidden objects that may soon be shown: another thread reads their pictures meanwhile. They replace those of the last
// call.
void Expect(const std::vector<const Object*>& hidden);
// While this object is larger than in its own size, all that lies on it is drawn as one picture: scaling one is faster.
void DrawAsOne(const Object& growing);
void ForgetUnseen();                 // all pictures but those of the last frame, and what was expected
void DrawAgain();                    // the next frame is drawn whole: the window may have lost its picture
Vector2 ToScreen(Vector2 inWindow);  // from pixels of the window, counted from its upper left, to places of the pointer
Vector2 ToWindow(Vector2 onScreen);  // and back
bool Save(const std::string& file);  // the last picture as PNG
void Close();

}  // namespace engine::Renderer
