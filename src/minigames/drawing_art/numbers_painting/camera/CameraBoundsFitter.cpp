#include "minigames/drawing_art/numbers_painting/camera/CameraBoundsFitter.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(CameraBoundsFitter, Component)

namespace {

float Between(float value, float low, float high) {
    return low < high ? std::clamp(value, low, high) : (low + high) / 2;
}

} // namespace

void CameraBoundsFitter::OnLateFrame() {
    const Vec2 half = camera->Size() / 2;
    const Vec3 min = minXY->Position(), max = maxXY->Position();
    Vec3 place = camera->transform->Position();
    place.x = Between(place.x, min.x + half.x, max.x - half.x);
    place.y = Between(place.y, min.y + half.y, max.y - half.y);
    place.x = std::clamp(place.x, picture.Min().x, picture.Max().x);
    place.y = std::clamp(place.y, picture.Min().y, picture.Max().y);
    camera->transform->SetPosition(place);
}

} // namespace Game::DrawClub::NumbersPainting
