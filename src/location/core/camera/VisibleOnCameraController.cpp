#include "location/core/camera/VisibleOnCameraController.h"

#include "engine/draw/Camera.h"
#include "location/core/LocationController.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

COMPONENT(VisibleOnCameraController, Component)

constexpr float inFromEdge = 2; // units: where those who come walking stop
constexpr float narrowEnd = 3;  // units: a view that is cut off here needs nobody to come

using Dolls = std::vector<Ref<PersonageController>>;

void VisibleOnCameraController::OnShown() {
    ModifiedCharactersFactory::OnCharacterCreated.Add(&links, [this](PersonageController& doll) {
        if (std::find(dolls.begin(), dolls.end(), &doll) == dolls.end()) dolls.push_back(&doll);
    });
    ModifiedCharactersFactory::OnCharacterRemoved.Add(
        &links, [this](PersonageController& doll) { std::erase(dolls, &doll); });
    CameraMoving::fixEnd.Add(&links, [this] { OnFixEnd(); });
}

/// The free one with whom the player had most to do leaves the list. None when all are busy.
static Ref<PersonageController> TakeBest(Dolls& dolls) {
    Ref<PersonageController> best;
    for (const auto& doll : dolls) {
        const bool isFree =
            !doll->IsOnTaker() && !doll->isOnDialog && !doll->isPlayActivity && !doll->isStartActivity;
        if (isFree && (!best || doll->priorityIndex >= best->priorityIndex)) best = doll;
    }
    std::erase(dolls, best);
    return best;
}

void VisibleOnCameraController::OnFixEnd() {
    Dolls visible, invisible;
    for (const auto& doll : dolls)
        if (doll && doll->object->IsShown()) (doll->IsVisible() ? visible : invisible).push_back(doll);
    const int missing = minCountVisibleDolls - int(visible.size());

    if (auto doll = TakeBest(visible)) {
        doll->KillAllMovements();
        doll->currentPosition = PersonagePosition::STAY;
        doll->animationController->SetIdleAnimation();
        doll->ActivateMoving(3, 7);
    }

    const Engine::Rect view = Engine::Camera::Main()->View();
    const Area area = LocationController::PersonageArea();
    if (area.xMAX - view.Min().x <= narrowEnd || view.Max().x - area.xMIN <= narrowEnd) return;
    for (int i = 0; i < missing; ++i)
        if (auto doll = TakeBest(invisible)) {
            doll->KillAllMovements();
            doll->EnableObstaclesDetectionCollider(true);
            doll->movementController->StartRandomMoving(
                {Random::Float(view.Min().x + inFromEdge, view.Max().x - inFromEdge),
                 Random::Float(yMIN, yMAX)});
            doll->animationController->SetWalkAnimation();
        }
}

} // namespace Location
