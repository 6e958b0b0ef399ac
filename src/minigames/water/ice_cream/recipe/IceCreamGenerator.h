#pragma once

#include "minigames/water/ice_cream/Annonciators.h"

namespace IceCream {

/// Draws what the client wishes for. No list may be empty.
class IceCreamGenerator : public Component, public IICeCreamDataGeneratorAnnonciator {
public:
    std::vector<IceCreamData::Part> ballVariants, cornVariants, toppingVariants, sprinkleVariants;

    void Initialize(IGameStateAnnonciator& gameState);
    /// Balls may repeat. Each draw hands out the same recipe, filled anew.
    void GenerateData();
    /// Adds every part there is to its list, for a scene that lists none.
    void FillDataVariants();

    FIELDS(ballVariants, cornVariants, toppingVariants, sprinkleVariants)

protected:
    void OnCreated() override { newData.Initialize(); }

private:
    IceCreamData newData;
};

} // namespace IceCream
