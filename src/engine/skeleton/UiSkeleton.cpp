#include "engine/skeleton/UiSkeleton.h"

#include "engine/ui/Image.h"

namespace Engine {

COMPONENT(UiSkeleton, Graphic)

namespace {

/// From the world's units to those of the UI.
constexpr Matrix toUi{{uiUnits, 0, 0}, {0, uiUnits, 0}, {0, 0, 1}, {}};

} // namespace

void UiSkeleton::OnCreated() {
    Graphic::OnCreated();
    GetSkeleton();
}

void UiSkeleton::OnFrame() {
    if (!frozen) Advance(Time::Delta());
}

Vec2 UiSkeleton::NaturalSize(float) const {
    return const_cast<UiSkeleton*>(this)->PosedBounds().Size() * uiUnits;
}

Matrix UiSkeleton::ToWorld() const { return transform->World() * toUi; }

void UiSkeleton::Paint(DrawList& list, const Matrix& place, const Rect&, Color shown) {
    DrawParts(list, place * toUi, shown, material);
}

Rect UiSkeleton::Painted(const Rect&) const {
    const Rect posed = const_cast<UiSkeleton*>(this)->PosedBounds();
    return Edges{overhang, overhang, overhang, overhang}.Grow(
        {posed.x * uiUnits, posed.y * uiUnits, posed.width * uiUnits, posed.height * uiUnits});
}

} // namespace Engine
