#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::WaterClub {

/// One of the buoys that a finger pulls out of the stack. It is unseen while it rests there, and goes back
/// there from wherever no doll takes it.
class LifeBouyStackActivity : public HeldItem {
protected:
    void OnCreated() override;
    const ItemRules& Rules() const override;
};

/// The picture of the stack.
class LifeBuoyStackController : public Component {
public:
    /// Its buoys hop one after the other, unless they are at it already.
    void PlayHint();

    FIELDS(lifeBuoysStack)

private:
    Steps Hint();

    std::vector<Ref<Transform>> lifeBuoysStack;
    bool hintPlayed = false;
};

} // namespace Location::WaterClub
