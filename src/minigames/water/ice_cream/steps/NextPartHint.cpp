#include "minigames/water/ice_cream/steps/NextPartHint.h"

#include "minigames/water/ice_cream/steps/FingerHelper.h"
#include "minigames/water/ice_cream/steps/GamePartsActivator.h"
#include "minigames/water/ice_cream/tools/AssemblyParts.h"

namespace IceCream {

using Game::Tutorial::IdleHint;

COMPONENT(NextPartHint, Component)

constexpr auto anotherBall = "variduv_81"; // "three scoops" would be wrong by now

/// What stays on the counter when the part is taken.
static Ref<Transform> TrayOf(const IceCreamData::Part& part) {
    for (const auto& tool : World::FindAll<AAssemblyPart>())
        if (tool->GetPartData() == part) return tool->object->Parent()->transform;
    return nullptr;
}

void NextPartHint::Initialize(IICeCreamDataGeneratorAnnonciator& generator) {
    generator.dataGenerated.Add(this, [this](const IceCreamData& data) {
        wish = data;
        FingerHelper::Instance()->startPointCorn = TrayOf(data.CornData());
        hint->Restart(); // until now she could only watch
    });
    cloud->largeModeOn.Add(hint.Get(), &IdleHint::Restart); // she wants to look at it
    hint->Choose = [this] {
        IdleHint::Move next = Next();
        if (FingerHelper::Instance()->IsPointing()) next.point = nullptr; // only its line is missing there
        return next;
    };
    hint->IsInVain = [](const Engine::Finger&) { return !DragObjectController::Instance; };
}

IdleHint::Move NextPartHint::Next() const {
    if (!wish) return {};
    if (cloud->IsLarge()) return {cloud->transform}; // the tools wait until it is small
    if (const auto slot = standController->NextSlot()) {
        const IceCreamData::Part part = wish->All().at(slot->number);
        const bool isAnotherBall =
            part->stateType == AssemblyState::BALLS_STATE && standController->HasBalls();
        return {TrayOf(part), slot->object->transform,
                isAnotherBall ? anotherBall : GamePartsActivator::LineOf(part->stateType)};
    }
    if (done->object->IsShown()) return {done};
    return {iceCream, client};
}

} // namespace IceCream
