#pragma once

#include "minigames/water/ice_cream/game/FinalResultChecker.h"
#include "minigames/water/ice_cream/game/GameStateController.h"
#include "minigames/water/ice_cream/recipe/ClientWishController.h"
#include "minigames/water/ice_cream/recipe/IceCreamGenerator.h"
#include "minigames/water/ice_cream/steps/GamePartsActivator.h"
#include "minigames/water/ice_cream/steps/NextPartHint.h"

namespace IceCream {

/// Says who listens to whom.
class SceneInitializer : public Component {
public:
    FIELDS(standController, assemblyController, gamePartsActivator, iceCreamGenerator, clientWishController,
           gameStateController, finalResultChecker, nextPartHint)

protected:
    void OnCreated() override;

private:
    Ref<StandController> standController;
    Ref<AssemblyController> assemblyController;
    Ref<GamePartsActivator> gamePartsActivator;
    Ref<IceCreamGenerator> iceCreamGenerator;
    Ref<ClientWishController> clientWishController;
    Ref<GameStateController> gameStateController;
    Ref<FinalResultChecker> finalResultChecker;
    Ref<NextPartHint> nextPartHint;
};

} // namespace IceCream
