#pragma once

#include <array>

namespace Game::SportClub::Soccer::Scripts::AudioMaterials {

constexpr auto goal = "SFX_goal";

namespace BallSounds {
constexpr auto crossbarBallHit = "SFX_crossbar_hit";
constexpr std::array ballHits{"SFX_ball_hit_1", "SFX_ball_hit_2", "SFX_ball_hit_3", "SFX_ball_hit_4",
                              "SFX_ball_hit_5"};
constexpr std::array ballLandings{"SFX_ball_landing_1", "SFX_ball_landing_2"};
} // namespace BallSounds

} // namespace Game::SportClub::Soccer::Scripts::AudioMaterials
