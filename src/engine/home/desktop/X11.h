#pragma once

struct SDL_Window;

/// What SDL leaves undone with an X server. Elsewhere these do nothing.
namespace Engine::X11 {

/// Calls `whenLost` when the window's display server goes away, which would else end the program at once.
void OutliveDisplay(SDL_Window& window, void (*whenLost)());
/// Where the desktop has no service for it, SDL_EnableScreenSaver forgets that SDL has asked the server
/// itself.
void EnableScreenSaver(SDL_Window& window);

} // namespace Engine::X11
