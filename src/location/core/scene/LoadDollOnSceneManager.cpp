#include "location/core/scene/LoadDollOnSceneManager.h"

#include "location/NotBuilt.h"
#include "location/core/LocationController.h"

namespace Location {

constexpr float beside = 0.5f; // units around a point

Vec3 DollsCreationPositionHolder::GetFreePosition() {
    const auto& points = object->Children();
    return used < points.size() ? points[used++]->transform->Position()
                                : LocationController::PersonageArea().RandomPoint();
}
Vec3 DollsCreationPositionHolder::GetNearPosition(Vec3 to) const {
    Vec2 nearest;
    float least = std::numeric_limits<float>::max();
    for (const Object* point : object->Children())
        if (float distance = Distance(point->transform->Position(), to); distance < least)
            least = distance, nearest = point->transform->Position();
    return nearest + Vec2{Random::Float(-beside, beside), Random::Float(-beside, beside)};
}
void LoadDollOnSceneManager::Load() { ::Location::NotBuilt(); }
void LoadDollOnSceneManager::SaveAvatars() { ::Location::NotBuilt(); }
void LoadDollOnSceneManager::SaveMasters() { ::Location::NotBuilt(); }
void LoadDollOnSceneManager::OnShown() { ::Location::NotBuilt(); }
void LoadDollOnSceneManager::OnHidden() { ::Location::NotBuilt(); }
void LoadDollOnSceneManager::Save() { ::Location::NotBuilt(); }

} // namespace Location
