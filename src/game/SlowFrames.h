#pragma once

#include <string>

/// What `--slow` prints: each frame that one would feel, and what it was busy with. What OpenGL draws doesn't
/// count, nor does what happens while the screen is dark between two scenes.
class SlowFrames {
public:
    /// Frames that belong to another scene than `only` don't count, unless that is empty.
    SlowFrames(double limit, std::string only) : limit(limit), only(std::move(only)) {}

    // In each frame, in this order.
    void BeginFrame();
    void EndWork();
    /// Also leaves the other threads the time that they have on a tablet, while it draws.
    void EndFrame(double seconds);

private:
    /// Milliseconds since the program began.
    struct Spent {
        double thread, pictures, sounds;
        static Spent Now();
    };

    double limit; ///< ms
    std::string only;
    Spent begin{}, worked{};
    int sinceChange = 0; ///< of the scene, in frames
};
