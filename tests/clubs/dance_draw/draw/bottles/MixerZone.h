#pragma once

#include "RealClub.h"
#include "engine/draw/SpriteRenderer.h"
#include "framework/audio/AudioController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::DrawClub {

/// The colour kitchen, where nobody wishes by herself.
struct MixerZone : RealClub {
    MixerZone() : RealClub(LocationType::DRAW_CLUB) {
        World::Find<PersonsWishesController>()->StopGenerate();
        LookAt(At("Tap").transform->Position());
        Run(0.5);
    }

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Mixer/" + path); }
    static Color ColorOf(const std::string& path) { return At(path).Get<Engine::SpriteRenderer>()->color; }
    static bool IsHeard(const std::string& sound) {
        return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
    }
    static Vec2 OnScreen(Vec2 point) { return Engine::Camera::Main()->WorldToScreen(point); }
};

} // namespace Location::DrawClub
