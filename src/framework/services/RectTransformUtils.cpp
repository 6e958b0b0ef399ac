#include "framework/services/RectTransformUtils.h"

namespace KOZ {

void RectTransformUtils::CenterPivot(Engine::Rectangle& rectangle) {
    constexpr Vec2 middle{0.5f, 0.5f};
    Vec2 shift = (middle - rectangle.Pivot()) * rectangle.Size() * Vec2(rectangle.transform->Scale());
    Vec2 place = rectangle.AnchoredPosition();
    rectangle.SetPivot(middle);
    rectangle.SetAnchoredPosition(place + shift);
}

} // namespace KOZ
