#pragma once

#include "engine/draw/DrawList.h"
#include "engine/draw/Renderer.h"

namespace Engine {

/// Goes on showing what other renderers drew once, at almost no cost: for thousands of shapes that never
/// change again. They stay where they were in the world, wherever its object goes.
class Imprint : public Renderer {
public:
    /// Adds what `from` draws now on top, and switches `from` off; it may then be destroyed. Its order, mask
    /// and material are not taken over, nor are meshes and what cameras draw into.
    void Take(Renderer& from);

    Rect Bounds() const override { return bounds; }
    void Draw(DrawList& list) override;

private:
    std::vector<DrawList::Kept> shapes;
    Rect bounds;
};

} // namespace Engine
