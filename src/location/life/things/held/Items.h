#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location {

/// A drink. While a doll drinks it, it is seen in her hand as a prop; then it is back in its place. The bin
/// uses it up.
class DrinkActivity : public HeldItem {
public:
    void OnDragStart() override;

protected:
    const ItemRules& Rules() const override;
};

/// Something to eat. It is seen in her hand, is gone when she has eaten, and is back at home a moment later.
/// The bin uses it up.
class FoodActivity : public HeldItem {
public:
    void OnDragEnd() override;

protected:
    const ItemRules& Rules() const override;
};

/// One portion of a painted pile, which never runs out. Its sprites start switched off.
class FoodManyActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

/// Something that a doll just holds.
class BackgroundItemActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

/// One book of a painted row. It is seen only while it is dragged; its sprites start switched off.
class BookActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location
