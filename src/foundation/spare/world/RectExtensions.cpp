#include "foundation/spare/world/RectExtensions.h"

#include "engine/physics/Physics.h"

namespace Additions::Extensions {

constexpr float maxDepth = 1; // units before and behind the plane in which the game is played

Vec2 RectExtensions::GetRandomPosition(const Rect& rect) {
    return {Random::Float(rect.x, rect.Max().x), Random::Float(rect.y, rect.Max().y)};
}

std::vector<Ref<Engine::Collider>> RectExtensions::CollidersIn(const Rect& rect, int most) {
    auto found = Engine::Physics::InBox(rect.Center(), rect.Size(), 0, Engine::LayerMask::Of({"Rect"}));
    std::erase_if(found, [](const auto& it) { return std::abs(it->transform->Position().z) > maxDepth; });
    found.resize(size_t(std::clamp(most, 0, int(found.size()))));
    return found;
}

} // namespace Additions::Extensions
