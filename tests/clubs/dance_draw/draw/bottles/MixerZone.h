#pragma once

#include "clubs/dance_draw/draw/QuietZone.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location::DrawClub {

/// The colour kitchen, in view.
struct MixerZone : QuietZone {
    MixerZone() : QuietZone("Mixer") {
        LookAt(At("Tap").transform->Position());
        Run(0.5);
    }

    Color ColorOf(const std::string& path) const { return The<Engine::SpriteRenderer>(path).color; }
    static Vec2 OnScreen(Vec2 point) { return Engine::Camera::Main()->WorldToScreen(point); }
};

} // namespace Location::DrawClub
