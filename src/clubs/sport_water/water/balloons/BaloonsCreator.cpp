#include "clubs/sport_water/water/balloons/BaloonsCreator.h"

#include "clubs/sport_water/water/balloons/HeliosRope.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace Location::WaterClub {

COMPONENT(MainBaloonController, Component)
COMPONENT(BaloonsCreator, Component)

void MainBaloonController::Initialize(const LocationController& limitter) {
    baloonActivity->SetDragArea(limitter.ActivityArea());
    ropeActivity->SetDragArea(limitter.ActivityArea());
}

void BaloonsCreator::OnShown() {
    HeliosBalonRopeController::baloonDragStarted.Add(&links, [this](Vec3 at) { CreateBaloon(at); });
}

void BaloonsCreator::CreateBaloon(Vec3 position) {
    const Ref<Object> chosen = EnumerableExtensions::GetRandomElement(baloonTemplates);
    if (!chosen) return;
    const Ref<Object> balloon = CopyAt(*chosen, position, object);
    if (locationPositionsLimitter)
        balloon->Get<MainBaloonController>()->Initialize(*locationPositionsLimitter);
}

} // namespace Location::WaterClub
