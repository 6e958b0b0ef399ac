#pragma once

#include "engine/draw/Particles.h"
#include "engine/sound/SoundClip.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace Game::Tennis {

/// Shows both scores, and makes a point seen and heard.
class TennisScoreManager : public Component {
public:
    Event<> onPlayersPoint; ///< for the rackets

    void SetScore(int score, bool isPlayer);

protected:
    void OnCreated() override;

private:
    /// Puts the player's particles there, so that she sees when her own ball has missed the table.
    void ShowWhereItFell();

    Ref<Transform> ball;
    Ref<Engine::Label> youText, opponentText;
    /// Each plays when its side has let the ball through.
    Ref<Engine::Particles> youScoreParticle, opponentScoreParticle;
    Ref<Engine::SoundClip> goalSound, lossSound;
    FIELDS(ball, youText, opponentText, youScoreParticle, opponentScoreParticle, goalSound, lossSound,
           onPlayersPoint)
};

/// Two lights: that of the side that hit last is on.
class Effects : public Component {
public:
    void SetEffect(bool isPlayer);

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    Ref<Engine::Image> yourLight, opponentLight;
    FIELDS(yourLight, opponentLight)
};

} // namespace Game::Tennis
