#include "minigames/sport/soccer/match/GameDifficulty.h"

#include "engine/device/Preferences.h"
#include "foundation/records/SavedRecord.h"

namespace Game::SportClub::Soccer::Scripts {

namespace Preferences = Engine::Preferences;

constexpr auto playerPrefsKey = "Soccer_Difficulty";
constexpr float defaultDifficulty = 0;

GameDifficulty::GameDifficulty() {
    const float stored = Preferences::GetFloat(playerPrefsKey, -1);
    if (!Preferences::Has(playerPrefsKey) || (stored >= 0 && stored <= 1)) return;

    SavedRecord::KeepDamaged(playerPrefsKey);
    SetDifficulty(defaultDifficulty);
}

float GameDifficulty::Difficulty() const { return Preferences::GetFloat(playerPrefsKey, defaultDifficulty); }

void GameDifficulty::SetDifficulty(float to) {
    Preferences::SetFloat(playerPrefsKey, std::clamp(to, 0.f, 1.f));
}

} // namespace Game::SportClub::Soccer::Scripts
