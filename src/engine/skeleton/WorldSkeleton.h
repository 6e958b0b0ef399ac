#pragma once

#include "engine/draw/Renderer.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace Engine {

/// A doll's body in the world. It is sorted as one thing.
class WorldSkeleton : public Renderer, public SkeletonPlayer {
public:
    Color color;

    void SetColor(Color to) override { color = to; }
    void OnCreated() override;
    void OnFrame() override;
    void Draw(DrawList& list) override;
    Rect Bounds() const override;
    Matrix ToWorld() const override { return transform->World(); }

    FIELDS(FieldsOf<SkeletonPlayer>(this), color)
};

} // namespace Engine
