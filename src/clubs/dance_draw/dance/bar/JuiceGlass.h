#pragma once

#include "location/life/things/held/Items.h"

namespace Location::RurerEdar {

/// Where the blender's jug hangs while it pours. All that happens there is the jug's own doing.
class CoctailTaker : public ActivityTaker {};

/// A glass that is a drink from when the blender fills it until a doll has drunk it. Nobody takes an empty
/// one.
class JuiceGlass : public DrinkActivity {
public:
    void Fill(float seconds);
    void BreakAction(ActivityTaker* place) override;

protected:
    void OnCreated() override;

private:
    void Empty();

    Ref<Transform> juice;   ///< rises from its pivot
    Ref<Transform> garnish; ///< pops up when the glass is full
    FIELDS(juice, garnish)
};

} // namespace Location::RurerEdar
