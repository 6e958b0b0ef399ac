#pragma once

#include "location/life/things/shelves/ShelfItem.h"

// What dolls are handed to exercise with. Meanwhile it is hidden, and seen as their prop.

namespace Location {
class ShadowHider;
}

namespace Location::SportClub {

/// From a shelf. It is heard while it spins, if it has a `distanceSoundVolumeController`.
class HoopActivity : public ShelfItem {
protected:
    const ItemRules& Rules() const override;
};

/// From a shelf, where they are seen only inside its mask.
class PopPomsActivities : public ShelfItem {
protected:
    const ItemRules& Rules() const override;
};

/// Heard like a hoop. If they `needMask`, their `spriteRenderers` are masked like pom-poms.
class RollerShoesActivity : public ShelfItem {
public:
    RollerShoesActivity() { needMask = false; }

protected:
    const ItemRules& Rules() const override;
};

/// A whistle, a jump rope, a weight, dumbbells, clubs or a gymnastics ball. Only dolls take it. Rope and
/// clubs are heard like a hoop.
class SportInventarActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;

    FIELDS(shadowHider)

protected:
    const ItemRules& Rules() const override;

private:
    Steps Whistle();

    Ref<ShadowHider> shadowHider; ///< may be none
    Running delaySoundRoutine;
};

} // namespace Location::SportClub
