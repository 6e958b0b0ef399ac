#pragma once

#include "location/core/Places.h"
#include "location/life/things/shelves/ShelfItem.h"
#include "location/life/things/shelves/SlotHolder.h"

namespace Location::SportClub {

/// What the lane and the bag know of a ball. It stands beside its BowlingBallActivity.
class BowlingBallController : public AStartTakerInializator {
public:
    Event<> startDrag;
    Event<> backOnStart; ///< it was dropped on nothing, or has come home from a doll

    void PostEventStartDrag() { startDrag.Raise(); }
    void PostEventBackOnStart() { backOnStart.Raise(); }

    Color GetBallColor() const { return ballSpriteRenderer->color; }
    /// After a throw it comes out of the return machine.
    bool IsFromAutomat() const { return fromAutomat; }

    FIELDS(ballSpriteRenderer, fromAutomat)

private:
    Ref<Engine::SpriteRenderer> ballSpriteRenderer;
    bool fromAutomat = false;
};

/// A ball for a doll's hand. It always finds back to the place on which it started: the rack, or a bag.
class BowlingBallActivity : public ShelfItem {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override;

    FIELDS(shelfItemsHolderController)

protected:
    const ItemRules& Rules() const override;
    void OnCreated() override;
    void OnStarted() override;

private:
    void OnCameHome();

    Ref<BowlingBallController> controller;
    Ref<SlotHolder> shelfItemsHolderController; ///< its rack; may be none
};

} // namespace Location::SportClub
