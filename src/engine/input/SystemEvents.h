#pragma once

namespace Engine {

/// Takes over what the system reports to the window: fingers, mouse, keys, its size, and that the program
/// goes to the background or comes back. The mouse is one finger; with Shift held a second one mirrors it
/// about the point where Shift went down, so that it pinches and twists.
class SystemEvents {
public:
    /// Before each frame. False once the player has closed the window.
    static bool Take();
};

} // namespace Engine
