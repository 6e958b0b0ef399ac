#include "minigames/drawing_art/find_the_doll/task/DollColliderHandler.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "foundation/world/FingerInWorld.h"

namespace ArtClub::FindTheDoll {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(DollColliderHandler, Component)

constexpr float longestSlip = 1; // units on the screen: a small child's tap is no stitch

void DollColliderHandler::SetDolls(const std::vector<Ref<DollController>>& dolls) {
    for (const auto& doll : dolls)
        if (doll->dollClickHandler) dollClickHandlers.push_back(doll->dollClickHandler);
}

void DollColliderHandler::Init(const std::vector<Looks>& heads) {
    for (const auto& doll : dollClickHandlers)
        if (std::ranges::count(heads, doll->ID(), &CharacterSkin::ID) > 0) doll->Init();
}

void DollColliderHandler::OnFrame() {
    if (!FirstFinger::IsPressed() && !FirstFinger::IsLifted()) return;
    const auto hits = Engine::Physics::At(FingerInWorld(), tapped);
    const Ref<Engine::Collider> frontMost = hits.empty() ? nullptr : hits.front();
    if (FirstFinger::IsPressed()) {
        pressed = frontMost;
        pressPosition = FirstFinger::Position();
        return;
    }
    // The crowd walks, so a finger that keeps still taps whom it leaves.
    const bool isStillOnIt = std::ranges::count(hits, pressed) > 0 && !IsPull();
    const auto chosen = FirstFinger::IsTap() ? frontMost : isStillOnIt ? pressed : nullptr;
    if (const auto doll = chosen ? chosen->Get<DollClickHandler>() : nullptr) doll->Clicked();
}

bool DollColliderHandler::Reaches(const DollController& doll) const {
    const auto hits = Engine::Physics::At(doll.middle->Position(), tapped);
    return !hits.empty() && hits.front()->object == doll.object;
}

/// It also takes the doll along on whom it came down.
bool DollColliderHandler::IsPull() const {
    const float slip = Distance(FirstFinger::Position(), pressPosition);
    return slip > longestSlip * Engine::Camera::Main()->PixelsPerUnit();
}

} // namespace ArtClub::FindTheDoll
