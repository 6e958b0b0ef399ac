#include "clubs/sport_water/water/river/ALongPoolObject.h"

#include "clubs/sport_water/water/river/WaterLongPool.h"
#include "engine/tween/Tween.h"

namespace Location::WaterClub {

using Engine::Tween;

COMPONENT(ALongPoolObject, Component)

void ALongPoolObject::Initialize(std::vector<Vec3> mainPath, std::vector<Vec3> targetPath, Vec3 nearestPoint,
                                 float speed, int startIndex) {
    this->mainPath = std::move(mainPath);
    this->targetPath = std::move(targetPath);
    this->nearestPoint = nearestPoint;
    this->speed = speed;
    this->startIndex = startIndex;
    OnInitialization();
}

void ALongPoolObject::Initialize(ActivityTaker& river) {
    WaterLongPoolController& way = *river.Get<WaterLongPoolController>();
    std::vector<Vec3> rest = way.GetTargetPath(transform->Position());
    Initialize(way.GetMainPath(), std::move(rest), way.NearestPoint(), way.Speed(), way.StartIndex());
}

void ALongPoolObject::CorrectPosition() {
    transform->SetPosition({transform->Position().x, nearestPoint.y, 0});
}

void ALongPoolObject::StartMove() {
    if (std::exchange(move, true)) return;
    Tween::Follow(transform, {.points = targetPath, .onPoint = {this, &ALongPoolObject::OnWayPointChange}},
                  speed)
        .BySpeed()
        .Ease(Engine::Ease::Linear)
        .Then(this, [this] {
            RestartMove();
            OnMoveRestarted();
        });
}

void ALongPoolObject::StopMove() {
    Tween::KillAll(transform);
    move = false;
}

void ALongPoolObject::RestartMove() {
    startIndex = 1;
    Show(false);
    StopMove();
    targetPath = mainPath;
    transform->SetPosition(mainPath.front());
    Show(true);
    StartMove();
}

void ALongPoolObject::Show(bool show) {
    Activity::ShowImages(*object, show);
    activityComponent->EnableCollider(show);
}

} // namespace Location::WaterClub
