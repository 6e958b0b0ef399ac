#include "engine/draw/Renderer.h"

namespace Engine {

COMPONENT(Renderer, Sorted)

void Renderer::OnHidden() {
    isVisible = false;
    Sorted::OnHidden();
}

} // namespace Engine
