#pragma once

#include "clubs/sport_water/sport/football/Footballs.h"
#include "engine/draw/Particles.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// Two dolls pass, juggle and keep goal until the one of the first slot, on the right, scores in the left
/// goal. It begins when the second one comes; if neither has a football, they take the field's own ball.
class FootballFieldController : public AGamePlace {
public:
    FootballFieldController() : AGamePlace({.items = {ActivityType::FOOT_BALL}, .sleepsWithPlayers = true}) {}

    bool IsCanStartPlay() const { return GetPlayersCount() > 1; }
    void StartGame() override;
    /// Nobody rests here after a game.
    void FinalActions() override { ReloadPlaying(); }
    /// Frees her slot, and resets the field if she was the last.
    void ResetTargetPlayer(PersonageController& player);

    FIELDS(gatesParticles, ballController)

protected:
    void OnStarted() override;
    void ResetGame() override;

private:
    Steps Match(Ref<PersonageController> scorer, Ref<PersonageController> juggler);
    /// Hides the players' footballs; the ball of the game looks like the first of them.
    void TakeFootballs();

    std::vector<Ref<Engine::Particles>> gatesParticles; ///< the first is that of the goal that is scored in
    Ref<FootballBallGameController> ballController;
    int ballIndex = 0; ///< of the prop that looks like it
};

/// A goal, and how far it reaches into the picture.
class GatesController : public Component {
public:
    bool IsInPositionRange(const Transform& target) const;

    Ref<Engine::Particles> particleEffect;
    float posYMin = 0, posYMax = 0;

    FIELDS(particleEffect, posYMin, posYMax)
};

} // namespace Location::SportClub
