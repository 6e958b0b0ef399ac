#include "framework/screen/RectTransformUtils.h"

namespace KOZ {

void RectTransformUtils::CenterPivot(Engine::Rectangle& rectangle) {
    constexpr Vec2 middle{0.5f, 0.5f};
    const Vec2 shift =
        MultiplyV2({middle - rectangle.Pivot(), rectangle.Size(), Vec2(rectangle.transform->Scale())});
    const Vec2 place = rectangle.AnchoredPosition();
    rectangle.SetPivot(middle);
    rectangle.SetAnchoredPosition(place + shift);
}

Vec2 RectTransformUtils::MultiplyV2(std::initializer_list<Vec2> factors) {
    Vec2 product{1, 1};
    for (Vec2 factor : factors) product = product * factor;
    return product;
}

} // namespace KOZ
