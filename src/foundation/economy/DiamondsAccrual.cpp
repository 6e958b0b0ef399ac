#include "foundation/economy/DiamondsAccrual.h"

#include "engine/ui/Canvas.h"

namespace GameResources::Other {

void DiamondsAccrual::SetMainCamera() {
    if (betweenCamerasPositionCalculation) betweenCamerasPositionCalculation->From = Engine::Camera::Main();
}

void DiamondsAccrual::SetUICamera(Ref<Engine::Camera> camera) {
    if (auto canvas = Get<Engine::Canvas>()) canvas->SetCamera(camera);
    if (betweenCamerasPositionCalculation) betweenCamerasPositionCalculation->To = camera;
}

COMPONENT(DiamondsAccrual, Component, SetMainCamera)

} // namespace GameResources::Other
