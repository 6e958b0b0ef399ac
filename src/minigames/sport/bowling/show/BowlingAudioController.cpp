/*
 * Sends the match's sounds to the static AudioController. Short sounds go through Play; the music
 * and the arrow start at loopVolume and go on until stopped by name.
 */
#include "minigames/sport/bowling/show/BowlingAudioController.h"

#include "framework/audio/AudioController.h"

namespace Game::Bowling {

using KOZ::AudioController;
using KOZ::StreamGroup;

COMPONENT(BowlingAudioController, Component)

constexpr float loopVolume = 0.8f; // of music and arrow

void BowlingAudioController::OnStarted() { AudioController::PlayMusic(backgroundMusic, loopVolume, true); }

// The arrow is stopped as well, since the match can end while it still moves.
void BowlingAudioController::OnDestroyed() {
    StopArrow();
    AudioController::StopSound(backgroundMusic);
}

void BowlingAudioController::ArrowMove() {
    AudioController::PlaySound(arrowMoving, StreamGroup::FX, loopVolume, true);
}

void BowlingAudioController::StopArrow() { AudioController::StopSound(arrowMoving); }

void BowlingAudioController::Play(const std::string& sound, float volume) {
    AudioController::PlaySound(sound, StreamGroup::FX, volume);
}

} // namespace Game::Bowling
