#pragma once

#include "characters/dolls/Character.h"
#include "framework/audio/AudioController.h"

namespace RurerEdar::MusicVideo {

using ::Game::Scripts::CharactersModule::Character;

/// In place of the name of a props skin: she holds nothing.
inline const std::string noProps = "null";

inline void PlayClickSound() { KOZ::AudioController::PlaySound("SFX_club_button_click"); }

/// 75.4 s read "01:15".
inline std::string MinutesAndSeconds(float seconds) {
    const int whole = int(std::clamp(seconds, 0.f, 1e6f));
    const auto twoDigits = [](int number) { return Text(number < 10 ? "0" : "", number); };
    return twoDigits(whole / 60) + ":" + twoDigits(whole % 60);
}

} // namespace RurerEdar::MusicVideo
