#pragma once

#include "engine/objects/Component.h"

namespace Engine {

/// The ear of the game. Nothing is heard while a scene has listeners but none of them is on; without any, all
/// is heard.
class SoundListener : public Component {
public:
    /// Of everything, 0 to 1.
    static float volume;
    /// Holds all sources except those that ignore it; they go on from where they were.
    static bool paused;
    static bool IsOn() { return all == 0 || on > 0; }

    void OnCreated() override { ++all; }
    void OnShown() override { ++on; }
    void OnHidden() override { --on; }
    void OnDestroyed() override { --all; }

private:
    static int all, on;
};

} // namespace Engine
