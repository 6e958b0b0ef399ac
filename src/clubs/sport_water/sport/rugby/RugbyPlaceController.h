#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "framework/audio/AudioHandler.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// The ball while it flies. Its clip "Play0" leads from slot 0 to slot 1, "Play1" back.
class RugbyBallGameController : public Component {
public:
    using Needs = Engine::Companions<Engine::SortingGroup, Engine::Animator>;

    void SetTriggerAnimation(int slot) { Get<Engine::Animator>()->Play("Play" + std::to_string(slot)); }
    void ChangeOrderInLayer(int order) { Get<Engine::SortingGroup>()->SetOrder(order); }
    void SetBallImage(Ref<Engine::Sprite> sprite) { spriteRenderer->SetSprite(std::move(sprite)); }

    FIELDS(spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

/// Two dolls throw a rugby ball to and fro, as soon as one of them has it. If neither has, the first one asks
/// for it.
class RugbyPlaceController : public AGamePlace {
public:
    RugbyPlaceController() : AGamePlace({.items = {ActivityType::OVOID_BALL}}) {}

    void StartGame() override;
    /// She has come, or has been handed a ball here: she is ready to catch, and the game starts if it can.
    void GetReady(PersonageController& player);

    FIELDS(gameBallController)

protected:
    void OnStarted() override;
    void ResetGame() override;

private:
    Steps Passes(Ref<PersonageController> thrower, Ref<PersonageController> catcher);
    void Release(PersonageController& thrower);
    void Catch(PersonageController& catcher);

    Ref<RugbyBallGameController> gameBallController;
    KOZ::AudioHandler throwSound, catchSound;
};

} // namespace Location::SportClub
