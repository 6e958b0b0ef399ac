#pragma once

#include "engine/home/Loop.h"

namespace Engine {

/// Takes over what the system reports to the window: fingers, mouse, keys, its size, and that the program
/// goes to the background or comes back. The mouse is one finger; with Shift held a second one mirrors it
/// about the point where Shift went down, so that it pinches and twists.
class SystemEvents {
public:
    /// Before each frame, which comes only for `Frame`; `End` once the player has closed the window.
    /// A minimised window is a background, too: then the game is paused and rests. Whoever `playsUnseen` goes
    /// on there.
    static Loop::Next Take(bool playsUnseen = false);
};

} // namespace Engine
