#pragma once

#include "clubs/sport_water/sport/basketball/BasketStand.h"
#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// The ball on its way to the basket. Its Animator has a clip for each kind of throw, and calls back.
class BasketGameBallController : public Component {
public:
    void SetTriggerAniation(const std::string& name) { Get<Engine::Animator>()->Play(name); }
    void SetBallImage(Ref<Engine::Sprite> sprite) { spriteRenderer->SetSprite(std::move(sprite)); }
    void ChangeOrderInLayer(int order) { Get<Engine::SortingGroup>()->SetOrder(order); }
    void PlayAnimationStand() { standController->AnimationPlay(); }

    FIELDS(standController, spriteRenderer)

private:
    Ref<BasketStandController> standController;
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

/// The free-throw line: a doll dribbles, throws one basket and rests. It wakes for a doll who gets the ball,
/// and then lets any doll throw, also one without a ball.
class BasketBallPlaceController : public AGamePlace {
public:
    BasketBallPlaceController() : AGamePlace({.items = {ActivityType::BASKETBALL_BALL}}) {}

    void StartGame() override;
    /// Lets the ball fly without a doll.
    void On_State_Event() { Launch("Play"); }
    void SetBallImage(Ref<Engine::Sprite> sprite) { basketGameBall->SetBallImage(std::move(sprite)); }

    FIELDS(basketGameBall)

protected:
    void OnStarted() override;
    void ResetGame() override { basketGameBall->object->SetActive(false); }

private:
    Steps PlayGame(Ref<PersonageController> doll);
    void Launch(const std::string& flight);

    Ref<BasketGameBallController> basketGameBall;
};

} // namespace Location::SportClub
