#include "clubs/dance_draw/dance/photo/PhotoZone.h"

#include "foundation/widgets/FlashLimit.h"

namespace Location::RurerEdar {

using Engine::Sprite;

COMPONENT(PhotoZoneController, Component, ChangeImage)
COMPONENT(PhotoZoneActivity, SwitchActivity)
COMPONENT(PhotoZoneTaker, ActivityTaker)

/// None if there is no such picture, where a plain load would give a stand-in.
static Ref<Sprite> FindPicture(const std::string& path) {
    return std::ranges::count(Resources::Known(typeid(Sprite)), path) ? Resources::Load<Sprite>(path)
                                                                      : nullptr;
}

void PhotoZoneController::ChangeImage() {
    const Ref<Sprite> wall = FindPicture(Text(wallPath, currentImageIndex));
    const Ref<Sprite> floor = FindPicture(Text(floorPath, currentImageIndex));
    if (!wall || !floor) currentImageIndex = 0;
    wallSpriteRenderer->sprite = wall ? wall : defauldWall;
    floorSpriteRenderer->sprite = floor ? floor : defaultFloor;
    ++currentImageIndex;
}

void PhotoZoneActivity::OnAction() {
    Start(change, ChangeSoon());
    isActive = false;
}

/// The camera beside it may have just flashed under another child's finger.
Steps PhotoZoneActivity::ChangeSoon() {
    while (!Game::Scripts::Components::FlashLimit::TakeChange()) co_await NextFrame();
    photoZoneController->ChangeImage();
}

} // namespace Location::RurerEdar
