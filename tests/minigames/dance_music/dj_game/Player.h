#pragma once

#include "Play.h"
#include "framework/audio/AudioControllerBase.h"
#include "minigames/dance_music/dj_game/DJGameController.h"

// Plays by touches alone.
namespace RurerEdar::DJGame {

using Engine::Play;

constexpr std::array buttons{"/Pink/Button", "/Gold/Button", "/Blue/Button"};

inline Ref<Track> TrackOf(int index) { return Resources::LoadAll<Track>("DjGame").at(size_t(index)); }

/// -1 while none is heard.
inline int PlayingTrack() {
    for (int i = 0; i < TrackManager::mostTracks; ++i)
        if (KOZ::AudioControllerBase::IsSoundPlaying(TrackOf(i)->Sound->Name())) return i;
    return -1;
}

/// A note has come as far as the middle of that button.
inline bool HasNote(const Play& game, const char* button) {
    const Vec3 middle = game[button].transform->Position();
    return std::ranges::any_of(World::FindAll<SoundItem>(), [&](const auto& note) {
        const Vec3 way = note->transform->Position() - middle;
        return std::abs(way.x) < 1 && way.y <= 0 && way.y > -1;
    });
}

/// Presses the buttons on which notes lie, each with a finger of its own. Tells how many.
inline int TapNotes(Play& game) {
    int fingers = 0;
    for (const char* button : buttons)
        if (HasNote(game, button)) Engine::Fingers::Press(++fingers, Engine::Spot(button).screen);
    game.Frame();
    for (int finger = 1; finger <= fingers; ++finger) game.Release(finger);
    return fingers;
}

} // namespace RurerEdar::DJGame
