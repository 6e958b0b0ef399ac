/*
 * Gives the rest of the match one call for each sound, so that callers never handle sound names.
 * The music follows the component's own life, while ArrowMove needs a matching StopArrow.
 */
#pragma once

#include "engine/Engine.h"

namespace Game::Bowling {

/// The music and the sounds of the match, by their names.
class BowlingAudioController : public Component {
public:
    void ThrowBall() { Play(throwBall); }
    void FirstContact() { Play(contact); }
    // The caller sets the loudness here; the other short sounds take Play's default of 1.
    void SecondContact(float volume) { Play(secondContact, volume); }
    /// Until `StopArrow`.
    void ArrowMove();
    void StopArrow();
    void UIPanel() { Play(uiPanel); }
    void UIButton() { Play(button); }
    void MissHitParticle() { Play(missHit); }

protected:
    void OnStarted() override;
    void OnDestroyed() override;

private:
    static void Play(const std::string& sound, float volume = 1);

    std::string backgroundMusic, throwBall, contact, secondContact, arrowMoving, uiPanel, button, missHit;
    FIELDS(backgroundMusic, throwBall, contact, secondContact, arrowMoving, uiPanel, button, missHit)
};

} // namespace Game::Bowling
