#include "minigames/drawing_art/find_the_doll/doll/TriggerObject.h"

#include "engine/physics/Contact.h"

namespace ArtClub::FindTheDoll {

COMPONENT(TriggerObject, Component)

constexpr float coolDownTime = 0.5f; // s, so that she who leaves is not caught again

void TriggerObject::OnContactEnter(const Engine::Contact& contact) {
    if (doll || isCoolingDown) return;
    const auto passing = contact.object.Get<DollController>();
    if (!passing || !passing->TriggerObject(dollPosition, animation, *this, xFlip)) return;
    doll = passing;
    timeInAnimate = timeAction;
}

void TriggerObject::OnFrame() {
    if (!doll) return;
    timeInAnimate -= Time::Delta();
    if (timeInAnimate <= 0) StopAnimate();
}

void TriggerObject::StopAnimate() {
    if (!doll) return;
    Start(CoolDown());
    std::exchange(doll, nullptr)->FinishTriggered(*afterAnimate);
}

Steps TriggerObject::CoolDown() {
    isCoolingDown = true;
    co_await RealSeconds(coolDownTime);
    isCoolingDown = false;
}

} // namespace ArtClub::FindTheDoll
