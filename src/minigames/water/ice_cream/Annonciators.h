#pragma once

#include "minigames/water/ice_cream/recipe/IceCreamData.h"

// What the parts of the game tell each other. `SceneInitializer` says who listens to whom.

struct IGameStateAnnonciator {
    virtual ~IGameStateAnnonciator() = default;
    Event<> gameStarted, gameFinished;
};

struct IClientWishAnnonciator {
    virtual ~IClientWishAnnonciator() = default;
    Event<> largeModeOn, largeModeOff; ///< as the cloud begins to grow, and to shrink
};

namespace IceCream {

struct IICeCreamDataGeneratorAnnonciator {
    virtual ~IICeCreamDataGeneratorAnnonciator() = default;
    Event<const IceCreamData&> dataGenerated;
};

struct IStandAnnonciator {
    virtual ~IStandAnnonciator() = default;
    Event<AssemblyState> partStanded; ///< a step is complete
    Event<const IceCreamData&> userDataChanged;
};

struct IAssemblyAnnonciator {
    virtual ~IAssemblyAnnonciator() = default;
    Event<AssemblyState> stateChanged; ///< with the step that begins
};

} // namespace IceCream
