#pragma once

namespace Engine {

/// Takes over what the system reports to the window: fingers, mouse, keys, its size, and that the program
/// goes to the background or comes back. The mouse is one finger; with Shift held a second one mirrors it
/// about the point where Shift went down, so that it pinches and twists.
class SystemEvents {
public:
    /// Before each frame. False once the player has closed the window.
    /// A minimised window is a background, too: this pauses the game and returns only when it is seen again,
    /// or closed. Whoever `playsUnseen` goes on there.
    static bool Take(bool playsUnseen = false);
};

} // namespace Engine
