#include "minigames/water/slide/movement/Speed.h"

#include "foundation/time/CoroutineExtensions.h"
#include "minigames/water/slide/race/Character.h"
#include "minigames/water/slide/view/FxSoundPlayer.h"

namespace Game::WaterSlide {

using Scripts::Extensions::CoroutineExtensions;

COMPONENT(MovementMultiplierModifier, Component)
COMPONENT(SpeedModifierTrigger, Component)

void MovementMultiplierModifier::Modify(float targetValue, float duration) {
    Set(targetValue);
    Stop(restoring);
    restoring = CoroutineExtensions::DelayedCall(*this, duration, {this, [this] { Set(defaultMultuplier); }});
}

void MovementMultiplierModifier::Set(float speed) {
    targetMultiplier = speed;
    targetMultiplierFromModify = speed;
}

float MovementMultiplierModifier::TargetMultiplierFromModify() {
    if (!targetMultiplierFromModify) targetMultiplierFromModify = targetMultiplier;
    return *targetMultiplierFromModify;
}

void SpeedModifierTrigger::OnEntered(MovementMultiplierModifier& modifier, const Engine::Contact&) {
    const bool isFaster = targetSpeedModifier > 1;
    if (isFaster) FxSoundPlayer::Instance->PlaySound("SFX_water_acceleration", transform->Position());
    if (const Ref<Character> racer = modifier.Get<Character>()) {
        if (isFaster)
            racer->animationStateMachine->Enter<SpeedUpState>();
        else
            racer->animationStateMachine->Enter<SpeedDownState>();
    }
    modifier.Modify(modifier.defaultMultuplier * targetSpeedModifier, duration);
}

} // namespace Game::WaterSlide
