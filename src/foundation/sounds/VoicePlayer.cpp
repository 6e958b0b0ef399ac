#include "foundation/sounds/VoicePlayer.h"

using KOZ::AudioController, KOZ::StreamGroup;

namespace Game::Scripts::Services {

KOZ::PlayingSound VoicePlayer::PlayVoiceAsSolo(std::string_view audioName) {
    AudioController::GetGroup(StreamGroup::VOICE)->StopSounds();
    return AudioController::PlayVoice(audioName);
}

void VoicePlayer::PlayVoiceIfSoundsNotPlaying(std::string_view audioName) {
    if (!AudioController::GetGroup(StreamGroup::VOICE)->IsSoundPlayingAny())
        AudioController::PlayVoice(audioName);
}

} // namespace Game::Scripts::Services
