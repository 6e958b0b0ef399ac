#pragma once

namespace Engine {

/// Tells components that a finger came down on a collider of their object, and that it was lifted:
/// `OnPointerPressed` and `OnPointerReleased`. It needs no dispatcher, and many fingers can press at once.
/// The front-most object that listens is told; what doesn't listen lets fingers through, but the UI before it
/// does not.
class PressedColliders {
public:
    /// Whether somebody was told of this finger, and that it is still down.
    static bool Has(int finger);
    /// For the frame loop.
    static void Tell();
    static void Reset();
};

} // namespace Engine
