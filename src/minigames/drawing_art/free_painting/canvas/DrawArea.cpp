#include "minigames/drawing_art/free_painting/canvas/DrawArea.h"

#include "engine/physics/Physics.h"

namespace FreePainting {

COMPONENT(DrawArea, Component)

bool DrawArea::CheckIsInArea(float x, float y) {
    return std::ranges::any_of(Engine::Physics::At({x, y}),
                               [](const Ref<Engine::Collider>& hit) { return bool(hit->Get<DrawArea>()); });
}

} // namespace FreePainting
