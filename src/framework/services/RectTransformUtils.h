#pragma once

#include "engine/ui/Rectangle.h"

namespace KOZ {

class RectTransformUtils {
public:
    /// It then turns and grows about its middle, and stays where it is.
    static void CenterPivot(Engine::Rectangle& rectangle);
};

} // namespace KOZ
