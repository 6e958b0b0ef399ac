#pragma once

#include "engine/Engine.h"

namespace Engine {

/// The window, or a picture without any display. The frame's drawing is made in World::Frame and shown by
/// `Present`. Its size stands in `Screen`.
///
///     Display::Open({.width = 1280, .height = 720, .offscreen = true});
///     while (...) { World::Frame(seconds); Display::Present(); }
///     Display::SavePicture("a.png");
class Display {
public:
    struct Options {
        int width = 1280, height = 720;
        bool offscreen = false; ///< draws only when a picture is asked for
        /// Opens maximised, unless that were too much for a processor that draws itself.
        bool fillsScreen = false;
        std::string title = "Four Clubs";
    };
    /// False, with a message, when nothing can be drawn here; the game runs on unseen.
    static bool Open(const Options& options);
    static void Close();

    /// Shows the last frame. Offscreen it does nothing.
    static void Present();
    /// Writes the last frame as PNG. False, with a message, when that fails.
    static bool SavePicture(const std::string& path);
    /// For SDL's size events, and for tests.
    static void Resize(int width, int height);
    static Event<int, int> onResized;

    struct Stats {
        int drawCalls = 0, quads = 0; ///< of the last frame
        double milliseconds = 0;      ///< that the last `Present` took
    };
    static const Stats& LastFrame();
};

} // namespace Engine
