#pragma once
#include <string>

#include "engine/Vector.h"

namespace engine::Renderer {

// Draws what all cameras see, in their order, in a window or into memory. Without one of them nothing is drawn. In a
// window of another size the picture is scaled, with bars.
void OpenWindow(const std::string& title);  // throws when there is no display
void OpenPicture();                         // 1280 × 720 in memory, for tests
bool IsOpen();
void Frame();                        // only what has changed, and nothing while the window is hidden
void DrawAgain();                    // the window may have lost what it showed
Vector2 ToScreen(Vector2 inWindow);  // the pointer's place for one in the window, in pixels from its upper left
bool Save(const std::string& file);  // the last picture as PNG
void Close();

}  // namespace engine::Renderer
