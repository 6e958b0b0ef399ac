#include "minigames/sport/soccer/match/GameDifficulty.h"

#include "engine/device/Preferences.h"

namespace Game::SportClub::Soccer::Scripts {

namespace Preferences = Engine::Preferences;

constexpr auto playerPrefsKey = "Soccer_Difficulty";
constexpr float defaultDifficulty = 0;

float GameDifficulty::Difficulty() const {
    return Preferences::GetFloatWithin(playerPrefsKey, 0, 1).value_or(defaultDifficulty);
}

void GameDifficulty::SetDifficulty(float to) {
    Preferences::SetFloat(playerPrefsKey, std::clamp(to, 0.f, 1.f));
}

} // namespace Game::SportClub::Soccer::Scripts
