#include "foundation/spare/widgets/endless/ScrollContentA.h"

#include "engine/ui/Axis.h"

using Engine::Part, Engine::Rectangle;

namespace Additions::InfiniteScroll {

COMPONENT(ScrollContentA, Component, Init, SetSpace)

void ScrollContentA::Init() {
    const std::vector<Object*>& items = object->Children();
    if (items.empty() || !Rectangle::Of(*items.front()))
        return Log::Warning(Text(object->Path(), ": an endless list needs an item with a size"));
    size = Rectangle::Of(*object)->Size() - Vec2(horizontalMargin, verticalMargin) * 2;
    childSize = Rectangle::Of(*items.front())->Size();

    const int axis = vertical;
    float place = (Part(childSize, axis) - Part(size, axis)) / 2;
    for (Object* item : items) {
        Vec2 position = item->transform->LocalPosition();
        Part(position, axis) = place;
        item->transform->SetLocalPosition(position);
        place += Part(childSize, axis) + itemSpacing;
    }
}

} // namespace Additions::InfiniteScroll
