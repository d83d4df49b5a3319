#pragma once
#include <string>

namespace engine::Renderer {

// Draws through SDL's software or accelerated renderer, in a window or into memory. Without one of them nothing is
// drawn. In a window of another size the picture is scaled, with bars; SDL's mouse events then tell places in the
// picture, from its upper left.
void OpenWindow(const std::string& title);  // throws when there is no display
void OpenPicture();                         // 1280 × 720 in memory, for tests
bool IsOpen();
void Frame();                        // all cameras in their order; a window that already shows them stays as it is
void DrawAgain();                    // the window may have lost what it showed
bool Save(const std::string& file);  // the last picture as PNG
void Close();

}  // namespace engine::Renderer
