#pragma once

#include "characters/dolls/Character.h"
#include "foundation/time/ClockText.h"
#include "framework/audio/AudioController.h"

namespace RurerEdar::MusicVideo {

using ::Game::Scripts::CharactersModule::Character;

/// In place of the name of a props skin: she holds nothing.
inline const std::string noProps = "null";

inline void PlayClickSound() { KOZ::AudioController::PlaySound("SFX_club_button_click"); }

/// 75.4 s read "01:15".
inline std::string MinutesAndSeconds(float seconds) { return ClockText(int(std::clamp(seconds, 0.f, 1e6f))); }

} // namespace RurerEdar::MusicVideo
