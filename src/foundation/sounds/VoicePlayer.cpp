#include "foundation/sounds/VoicePlayer.h"

using KOZ::AudioController, KOZ::StreamGroup;

namespace Game::Scripts::Services {

KOZ::PlayingSound VoicePlayer::PlayVoiceAsSolo(std::string_view audioName) {
    AudioController::GetGroup(StreamGroup::VOICE)->StopSounds();
    return AudioController::PlayVoice(audioName);
}

KOZ::PlayingSound VoicePlayer::PlayVoiceIfSoundsNotPlaying(std::string_view audioName) {
    if (AudioController::GetGroup(StreamGroup::VOICE)->IsSoundPlayingAny()) return {};
    return AudioController::PlayVoice(audioName);
}

void VoicePlayer::PlayVoiceIfSoundsNotPlaying(std::string_view audioName,
                                              const std::vector<std::string>& sounds) {
    const auto isSpoken = [](const std::string& name) {
        return AudioController::IsSoundPlaying(name, StreamGroup::VOICE);
    };
    if (std::ranges::none_of(sounds, isSpoken)) AudioController::PlayVoice(audioName);
}

} // namespace Game::Scripts::Services
