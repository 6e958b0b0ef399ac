#include "minigames/drawing_art/find_the_doll/task/DollColliderHandler.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "foundation/world/FingerInWorld.h"

namespace ArtClub::FindTheDoll {

COMPONENT(DollColliderHandler, Component)

void DollColliderHandler::SetDolls(const std::vector<Ref<DollController>>& dolls) {
    for (const auto& doll : dolls)
        if (doll->dollClickHandler) dollClickHandlers.push_back(doll->dollClickHandler);
}

void DollColliderHandler::Init(const std::vector<Looks>& heads) {
    for (const auto& doll : dollClickHandlers)
        if (std::ranges::count(heads, doll->ID(), &CharacterSkin::ID) > 0) doll->Init();
}

void DollColliderHandler::OnFrame() {
    if (!Engine::FirstFinger::IsReleased()) return;
    const auto hits = Engine::Physics::At(FingerInWorld(), tapped);
    if (hits.empty()) return;
    if (const auto doll = hits.front()->Get<DollClickHandler>()) doll->Clicked();
}

} // namespace ArtClub::FindTheDoll
