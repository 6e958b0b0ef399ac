#include "minigames/sport/tennis/match/Rules.h"

#include "framework/audio/AudioController.h"

namespace Game::Tennis {

using Engine::Collider3D;

SETTINGS(RuleBase, SettingsAsset)
SETTINGS(TableRule, RuleBase)
SETTINGS(RacketRule, RuleBase)
SETTINGS(OutOfBoundsRule, RuleBase)

bool RuleBase::Hears(const Collider3D& touched, const std::string& tag) const {
    if (touched.object->tag != tag) return false;
    KOZ::AudioController::PlaySound(audioClip);
    return true;
}

bool TableRule::Execute(const Collider3D& touched) {
    if (Hears(touched, tableTag)) {
        ++hitCount;
        other->ResetState();
    }
    return hitCount > 1;
}

bool RacketRule::Execute(const Collider3D& touched) {
    if (Hears(touched, racketTag)) {
        ++hitCount;
        opponentRacket->ResetState();
        opponentTable->ResetState();
    }
    return hitCount > 1;
}

bool OutOfBoundsRule::Execute(const Collider3D& touched) {
    if (!Hears(touched, border)) return false;
    SetScoreToOpponent(HasHitterMissed());
    return true;
}

/// Only the last bounce and the last racket still have a count.
bool OutOfBoundsRule::HasHitterMissed() const {
    if (playerTableRule->HitCount() > 0) return botRacket->HitCount() == 0;
    if (botTableRule->HitCount() > 0) return playerRacket->HitCount() == 0;
    return true;
}

} // namespace Game::Tennis
