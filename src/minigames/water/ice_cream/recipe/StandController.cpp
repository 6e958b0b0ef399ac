#include "minigames/water/ice_cream/recipe/StandController.h"

#include "foundation/sounds/PlayEffect.h"
#include "minigames/water/ice_cream/tools/AssemblyParts.h"

namespace IceCream {

using Engine::SpriteRenderer;

COMPONENT(StandController, Component)
COMPONENT(StandDropController, DropObjectController)
COMPONENT(StandCollisionChecker, Component)
COMPONENT(BallShadow, Component, OnShadows)

constexpr int ballsReported = 100; // a count that no stand reaches

std::span<const Ref<Object>> StandController::SlotsOf(AssemblyState state) const {
    const auto entry = std::ranges::find(parts, state, &StandIceCreamPartsData::stateType);
    if (entry == parts.end()) return {};
    return entry->partObject;
}

void StandController::SetTargetPart(const IceCreamData::Part& partData) {
    for (const Ref<Object>& slot : SlotsOf(partData->stateType)) {
        const auto picture = slot->Get<SpriteRenderer>();
        if (!picture) return;
        if (!picture->sprite) partStanded.Raise(partData->stateType);
        picture->sprite = partData->sprite;
        dataUserVariant.SetData(partData);
        userDataChanged.Raise(dataUserVariant);
    }
}

void StandController::SetTargetBall(const IceCreamData::Part& partData, const Transform& partTransform) {
    const auto slots = SlotsOf(partData->stateType);
    const auto nearest = std::ranges::min_element(slots, {}, [&](const Ref<Object>& slot) {
        return Distance(Vec2(slot->transform->Position()), Vec2(partTransform.Position()));
    });
    if (nearest == slots.end()) return;
    const auto picture = (*nearest)->Get<SpriteRenderer>();
    if (!picture) return;

    if (picture->sprite == shadow) ++ballsCounter;
    picture->sprite = partData->sprite;
    dataUserVariant.SetBallsData(partData, int(nearest - slots.begin()));
    userDataChanged.Raise(dataUserVariant);
    if (ballsCounter != std::ssize(slots)) return;
    ballsCounter = ballsReported;
    partStanded.Raise(partData->stateType);
}

void StandController::PlaySoundPart(AssemblyState state) {
    switch (state) {
    case AssemblyState::CORN_STATE:
        return PlayEffect("SFX_waffle_cup_on_tray");
    case AssemblyState::BALLS_STATE:
        return PlayEffect("SFX_put_ice_cream_ball");
    case AssemblyState::TOPPING_STATE:
        return PlayEffect("SFX_syrup_in");
    case AssemblyState::SPRINKLE_STATE:
        return PlayEffect("SFX_put_decoration");
    case AssemblyState::FINISH_STATE:
        return;
    }
}

void StandDropController::OnDropAction(Object& droppedObject) {
    const auto source = droppedObject.Get<IAssemblyPart>();
    if (!source) return;
    const IceCreamData::Part part = source->GetPartData();
    StandController::PlaySoundPart(part->stateType);
    if (part->stateType == AssemblyState::BALLS_STATE)
        standController->SetTargetBall(part, *droppedObject.transform);
    else
        standController->SetTargetPart(part);
}

void StandCollisionChecker::OnContactEnter(const Engine::Contact& contact) {
    const auto bottle = contact.object.Get<BottleAssemblyPart>();
    if (!bottle || !bottle->GetPartData()) return;
    standController->SetTargetPart(bottle->GetPartData());
    StandController::PlaySoundPart(AssemblyState::TOPPING_STATE);
}

void BallShadow::OnShadows() {
    for (const auto& slot : ballRenders)
        if (!slot->sprite) slot->sprite = shadow;
}

} // namespace IceCream
