#pragma once

#include "foundation/Kinds.h"
#include "foundation/economy/ResourceBilling.h"
#include "framework/scenes/Scenes.h"
#include "location/core/TouchChecker.h"

namespace Location {

/// A door to another scene. It is opened once, for diamonds, and stays open.
class RoomEnterController : public Component, public ITapHitPriority {
public:
    static inline Event<CabinetType> onOpen;

    int HitIndexTap() const override { return indexTap; }

protected:
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void OnTouchUp();

    int indexTap = 0;
    KOZ::Scenes scene = KOZ::Scenes::None;
    CabinetType type = CabinetType::NONE;
    Ref<Object> price; ///< the sign with it, while the door is locked
    Ref<GameResources::ResourceBilling> resourceBilling;
    FIELDS(indexTap, scene, type, price, resourceBilling)
};

/// Lies over the doors while a doll waits at an entrance, and takes their taps.
class RoomBlockerController : public Component, public ITapHitPriority {
public:
    int HitIndexTap() const override { return indexTap; }

private:
    int indexTap = 0;
    FIELDS(indexTap)
};

} // namespace Location
