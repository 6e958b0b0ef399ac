#include "metagame/tutorials/EntranceInvitation.h"

#include "engine/device/Preferences.h"
#include "foundation/economy/Resource.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "metagame/tutorials/RememberLesson.h"

namespace Game::Tutorial {

using Location::CameraFollow, Location::VisibleOnCameraController;
namespace Preferences = Engine::Preferences;

COMPONENT(EntranceInvitation, Component)

constexpr int dressPrice = 50; // diamonds

void EntranceInvitation::OnCreated() {
    Location::BackToLocationController::onBackToCabinetPersonage.Add(this,
                                                                     [this](Doll& one) { back = &one; });
}

void EntranceInvitation::OnStarted() {
    if (untilBought) return;
    Location::EntryPointController::onPointEntry.Add(this, [this] {
        if (IsOpen()) Close();
    });
}

bool EntranceInvitation::IsOpen() const { return Preferences::Has(lesson) && !Preferences::Has(key); }

bool EntranceInvitation::IsTooDear() const {
    using namespace GameResources;
    return untilBought && ResourceSystem::GetResource(ResourceType::Diamonds)->Count() < dressPrice;
}

void EntranceInvitation::Close() { RememberLesson(key); }

/// Neither she nor the view has gone elsewhere since.
bool EntranceInvitation::IsFar() const {
    if (!back) return false;
    const auto isFar = [&](float x) { return back->cabinetPositionChecker->ZoneAt(x) == farZone; };
    return isFar(back->transform->Position().x) && isFar(Engine::Camera::Main()->View().Center().x) &&
           VisibleOnCameraController::IsFree(*back);
}

void EntranceInvitation::TravelIfFar() {
    if (!journeyKey.empty() && !Preferences::Has(journeyKey) && IsFar()) Start(Travel());
}

Steps EntranceInvitation::Travel() {
    RememberLesson(journeyKey);
    const Vec3 from = back->transform->Position();
    back->movementController->SetOnFreeGround(place->Position());
    back->GlideFrom(from, CameraFollow::travelTime); // the view goes with her
    World::Find<CameraFollow>()->StartMove(*view, true, true);
    for (const double end = Time::Now() + CameraFollow::travelTime; Time::Now() < end; co_await NextFrame())
        VisibleOnCameraController::Hold(*back); // or she would be called back to where she was last in view
}

} // namespace Game::Tutorial
