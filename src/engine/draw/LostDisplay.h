#pragma once

struct SDL_Window;

namespace Engine {

/// Calls `whenLost` when the window's display server goes away, which would else end the program at once.
void OutliveDisplay(SDL_Window& window, void (*whenLost)());

} // namespace Engine
