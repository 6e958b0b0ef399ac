#pragma once

#include "engine/input/Pointer.h"

/// Swallows the clicks on its element, so that no handler above it in the hierarchy gets them.
class Blocker : public Component, public Engine::IPointerClick {
public:
    void OnPointerClick(Engine::PointerEvent&) override {}
};
