#include "minigames/water/ice_cream/recipe/StandController.h"

#include "engine/draw/Animator.h"
#include "foundation/sounds/PlayEffect.h"
#include "minigames/water/ice_cream/tools/AssemblyParts.h"

namespace IceCream {

using Engine::SpriteRenderer;

COMPONENT(StandController, Component)
COMPONENT(StandDropController, DropObjectController)
COMPONENT(StandCollisionChecker, Component)
COMPONENT(BallTarget, Component)
COMPONENT(BallShadow, Component, OnShadows)

constexpr int ballsReported = 100; // a count that no stand reaches
constexpr float overBall = 0.5f;   // units from its middle; farther out she may just as well mean a gap
constexpr float pullReach = 1;     // units

std::span<const Ref<Object>> StandController::SlotsOf(AssemblyState state) const {
    const auto entry = std::ranges::find(parts, state, &StandIceCreamPartsData::stateType);
    if (entry == parts.end()) return {};
    return entry->partObject;
}

std::optional<EmptySlot> StandController::NextSlot() const {
    size_t number = 0;
    for (const auto& step : parts) {
        for (const Ref<Object>& slot : step.partObject) {
            if (IsEmpty(*slot)) return EmptySlot{slot, number};
            ++number;
        }
    }
    return {};
}

bool StandController::IsEmpty(const Object& slot) const {
    const auto picture = slot.Get<SpriteRenderer>();
    return picture && (!picture->sprite || picture->sprite == shadow);
}

static float Away(const Object& slot, Vec2 point) {
    return Distance(Vec2(slot.transform->Position()), point);
}

static void Show(SpriteRenderer& slot, const Ref<Engine::Sprite>& part) {
    if (slot.sprite == part) return;
    slot.sprite = part;
    if (const auto show = slot.Get<Engine::Animator>()) show->Play("Fill");
}

void StandController::SetTargetPart(const IceCreamData::Part& partData) {
    for (const Ref<Object>& slot : SlotsOf(partData->stateType)) {
        const auto picture = slot->Get<SpriteRenderer>();
        if (!picture) return;
        if (!picture->sprite) partStanded.Raise(partData->stateType);
        Show(*picture, partData->sprite);
        dataUserVariant.SetData(partData);
        userDataChanged.Raise(dataUserVariant);
    }
}

Ref<Object> StandController::BallSlotFor(Vec2 point) const {
    const auto slots = SlotsOf(AssemblyState::BALLS_STATE);
    const auto best = std::ranges::min_element(slots, {}, [&](const Ref<Object>& slot) {
        const float away = Away(*slot, point);
        const bool isMeant = IsEmpty(*slot) || away < overBall;
        return std::pair(!isMeant, away);
    });
    return best == slots.end() ? nullptr : *best;
}

void StandController::SetTargetBall(const IceCreamData::Part& partData, const Transform& partTransform) {
    const auto slots = SlotsOf(partData->stateType);
    const auto slot = std::ranges::min_element(
        slots, {}, [&](const Ref<Object>& one) { return Away(*one, Vec2(partTransform.Position())); });
    const auto picture = slot == slots.end() ? nullptr : (*slot)->Get<SpriteRenderer>();
    if (!picture) return;

    if (picture->sprite == shadow) ++ballsCounter;
    picture->sprite = partData->sprite;
    dataUserVariant.SetBallsData(partData, int(slot - slots.begin()));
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
    source->Pour();
    StandController::PlaySoundPart(part->stateType);
    if (part->stateType != AssemblyState::BALLS_STATE) return standController->SetTargetPart(part);
    const auto& ball = droppedObject.transform;
    if (const auto slot = standController->BallSlotFor(Vec2(ball->Position())))
        ball->SetPosition(slot->transform->Position());
    standController->SetTargetBall(part, *ball);
}

void StandCollisionChecker::OnContactEnter(const Engine::Contact& contact) {
    const auto bottle = contact.object.Get<BottleAssemblyPart>();
    if (!bottle || !bottle->IsCarried() || !bottle->GetPartData()) return;
    bottle->Pour();
    standController->SetTargetPart(bottle->GetPartData());
    StandController::PlaySoundPart(AssemblyState::TOPPING_STATE);
}

void BallTarget::OnFrame() {
    const auto& dragged = DragObjectController::Instance;
    const auto part = dragged ? dragged->Get<IAssemblyPart>() : nullptr;
    const bool isBall = part && part->GetPartData()->stateType == AssemblyState::BALLS_STATE;
    mark->SetActive(isBall);
    if (!isBall) return;
    const auto ball = Vec2(dragged->transform->Position());
    const Ref<Object> slot = standController->BallSlotFor(ball);
    const Vec3 place = slot->transform->Position();
    mark->transform->SetPosition(place);
    if (Away(*slot, ball) < pullReach) dragged->transform->SetPosition(place);
}

void BallShadow::OnShadows() {
    for (const auto& slot : ballRenders)
        if (!slot->sprite) slot->sprite = shadow;
}

} // namespace IceCream
