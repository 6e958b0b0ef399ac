#pragma once

#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// From where a doll is seen. Skins that differ have it in their names: "3_4_hair/…", "front_hair/…".
enum class StandingPose : std::int32_t { ThreeQuarters = 0, Front = 1 };

/// The name of the same skin in that pose.
std::string SkinNameFor(std::string skinName, StandingPose pose);

/// Rewrites the record itself; nothing is seen of it until the doll is dressed again.
CharacterSkin& ChangeStandingTo(CharacterSkin& skin, StandingPose pose);

} // namespace Game::Scripts::CharactersModule
