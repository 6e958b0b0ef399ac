#pragma once

#include "location/life/things/held/HeldItem.h"

// On a doll both are seen as her props. A performance switches their colliders off.

namespace Location::RurerEdar {

/// A finger takes them off her head before it takes her.
class HeadphonesActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;
};

class MicrophoneActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::RurerEdar
