#pragma once

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/audio/AudioController.h"

namespace Game::StackJump {

/// The game's sound effects. Of a list, one is played by chance.
namespace AudioMaterials {

inline const std::vector<std::string> pillowSpawn{"SFX_pillow_in_1", "SFX_pillow_in_2", "SFX_pillow_in_3"};
inline const std::vector<std::string> landing{"SFX_landing_1", "SFX_landing_2", "SFX_landing_3"};
inline const std::vector<std::string> jumps{"SFX_jump_1", "SFX_jump_2", "SFX_jump_3"};
constexpr auto pillowHit = "SFX_pillow_hit";
constexpr auto newRecord = "SFX_new_record";
constexpr auto jet = "SFX_jet";
constexpr auto takeDiamond = "SFX_take_crystal";
constexpr auto takeHeart = "SFX_take_heart";
constexpr auto lossHeart = "SFX_heart_crack";

} // namespace AudioMaterials

using KOZ::AudioController;

inline void PlayOneOf(const std::vector<std::string>& sounds) {
    AudioController::PlaySound(EnumerableExtensions::GetRandomElement(sounds));
}

} // namespace Game::StackJump
