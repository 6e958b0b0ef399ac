#pragma once

#include "engine/Engine.h"

namespace Location::DrawClub {

/// A bottle that gives its colour to a machine.
class IBottleController {
public:
    virtual ~IBottleController() = default;

    virtual Color PaintColor() const = 0;
    virtual bool IsFull() const = 0;
};

} // namespace Location::DrawClub
