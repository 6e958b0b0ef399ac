#pragma once

#include "engine/device/Screen.h"

class ScreenUtils {
public:
    /// Width by height.
    static float GetCurrentAspect() { return float(Engine::Screen::width) / float(Engine::Screen::height); }
};
