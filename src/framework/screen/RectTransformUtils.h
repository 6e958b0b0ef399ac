#pragma once

#include "engine/ui/Rectangle.h"

namespace KOZ {

class RectTransformUtils {
public:
    /// It then grows about its middle, and stays where it is.
    static void CenterPivot(Engine::Rectangle& rectangle);
    /// All x with each other, and all y; 1, 1 for none.
    static Vec2 MultiplyV2(std::initializer_list<Vec2> factors);
};

} // namespace KOZ
