#pragma once

#include "engine/maths/Maths.h"

struct SDL_Window;

/// What the window's system does beyond SDL.
namespace Engine::Window {

/// SDL's drivers that draw without being seen.
extern const char* const unseenDrivers;

/// What the game asks of the device goes to the window's system from now on: texts to copy, and whether the
/// screen may go dark. Calls `whenLost` when the display goes away, which would else end the program.
void Serve(SDL_Window& window, void (*whenLost)());
/// The window is about to be closed.
void Leave();

/// 0 when that isn't known.
float PixelsPerInch(SDL_Window& window);
/// The part of the picture that no notch, round corner or bar covers; see `Screen::safeArea`.
Rect SafeArea();

/// Whether the graphics chip was taken away since the last call; all that it held is gone then.
bool HasLostChip();
/// Until it is given back nothing can be drawn.
bool IsChipAway();
/// Before the last context goes.
void KeepDrivers();

} // namespace Engine::Window
