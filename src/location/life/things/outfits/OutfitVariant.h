#pragma once

#include "engine/draw/Sprite.h"
#include "foundation/Kinds.h"

namespace Location {

/// One thing to wear, with the picture that a mannequin or a shelf shows of it.
struct OutfitVariant {
    ItemType itemType{};
    std::string skinName;
    Ref<Engine::Sprite> sprite;

    FIELDS(itemType, skinName, sprite)
};

} // namespace Location
