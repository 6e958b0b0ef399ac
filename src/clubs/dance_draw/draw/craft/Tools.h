#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::DrawClub {

// In a doll's hand these are hidden: her props show them.

/// Paper and pencil, for the drawing desk.
class PencilBrushActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

/// A tape measure.
class MeterActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

/// With a StickersCreator beside them, a doll cuts a sticker.
class ScissorsActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::DrawClub
