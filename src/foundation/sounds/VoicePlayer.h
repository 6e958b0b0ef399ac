#pragma once

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/audio/AudioController.h"

namespace Game::Scripts::Services {

/// Lets one voice speak at a time.
class VoicePlayer {
public:
    /// Whoever speaks falls silent.
    static KOZ::PlayingSound PlayVoiceAsSolo(std::string_view audioName);
    /// The same with one of these lines, by chance.
    template <class Lines> static KOZ::PlayingSound PlayOneAsSolo(const Lines& lines) {
        return PlayVoiceAsSolo(EnumerableExtensions::GetRandomElement(lines));
    }
    /// Says nothing when somebody else speaks, not even afterwards; then it gives nothing.
    static KOZ::PlayingSound PlayVoiceIfSoundsNotPlaying(std::string_view audioName);
    /// Says nothing while one of `sounds` is spoken; it speaks over all others.
    static void PlayVoiceIfSoundsNotPlaying(std::string_view audioName,
                                            const std::vector<std::string>& sounds);
};

} // namespace Game::Scripts::Services
