#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/ui/Graphic.h"

namespace Engine {

/// A doll's body in the UI. Its feet stand on the pivot of its rectangle, and 100 units of the UI are one of
/// the world. For an icon, dress it and set `frozen`: then it costs no time.
class UiSkeleton : public Graphic, public SkeletonPlayer {
public:
    void SetColor(Color to) override { color = to; }
    void OnCreated() override;
    void OnFrame() override;
    Vec2 NaturalSize(float width) const override;
    Matrix ToWorld() const override;

    FIELDS(FieldsOf<SkeletonPlayer>(this))

protected:
    void Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) override;
    Rect Painted(const Rect& area) const override;
};

} // namespace Engine
