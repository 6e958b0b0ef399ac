#pragma once

#include "foundation/world/PointerSystem.h"

namespace Game::DrawClub::NumbersPainting {

class UIUtil : public ::Game::Scripts::Utils::PointerUtils {
public:
    static constexpr float UpdatingElementsDelay = 0.3f;
    static constexpr float VisibleAreaByX = 5, VisibleAreaByY = 10;

    static bool IsButtonInVisibleAreaByX(float x) { return std::abs(x) < VisibleAreaByX; }
    static bool IsButtonInVisibleAreaByY(float y) { return std::abs(y) < VisibleAreaByY; }
};

} // namespace Game::DrawClub::NumbersPainting
