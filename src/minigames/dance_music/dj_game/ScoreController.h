#pragma once

#include "minigames/dance_music/dj_game/DoubledSlider.h"
#include "minigames/dance_music/dj_game/NoteButton.h"

namespace RurerEdar::DJGame {

/// Counts and shows the points. They only grow.
class ScoreController : public Component {
public:
    int Score() const { return score; }
    /// Adds them.
    void SetScore(int points);
    void SuccessClick() { doubledSlider->MoveSlider(); }
    void ResetDouble() { doubledSlider->ResetHit(); }

private:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

    Ref<Engine::Label> countText;
    Ref<Engine::Particles> countTextParticle;
    Ref<DoubledSlider> doubledSlider;
    std::vector<Ref<NoteButton>> notes;
    int hitCost = 1; ///< points for a hit, before the multiplier
    FIELDS(countText, countTextParticle, doubledSlider, notes, hitCost)

    int score = 0;
    Connections links;
};

} // namespace RurerEdar::DJGame
