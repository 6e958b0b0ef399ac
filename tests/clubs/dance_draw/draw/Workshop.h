#pragma once

#include "RealClub.h"
#include "engine/draw/SpriteRenderer.h"
#include "framework/audio/AudioController.h"

namespace Location::DrawClub {

/// The workshop of the real club, played with a finger.
class Workshop : public testing::Test {
protected:
    static Object& At(std::string_view path) { return *World::FindObject("/Zones/Workshop")->Find(path); }
    static Color ColorOf(const Object& thing) { return thing.Get<Engine::SpriteRenderer>()->color; }
    static Vec2 Where(const Object& thing) { return thing.transform->Position(); }
    static bool IsHeard(const char* sound) {
        return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
    }

    RealClub club{LocationType::DRAW_CLUB};
};

} // namespace Location::DrawClub
