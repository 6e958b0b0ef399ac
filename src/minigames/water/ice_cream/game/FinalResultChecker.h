#pragma once

#include "minigames/water/ice_cream/game/ClientController.h"
#include "minigames/water/ice_cream/steps/AssemblyController.h"

namespace IceCream {

/// Judges the ice cream that was handed over.
class FinalResultChecker : public Component {
public:
    void Initialize(IGameStateAnnonciator& gameState);
    /// Pays at once, since the child may leave while the client shows how she likes it; the panel follows.
    void CompareResult();
    /// Opens the end panel.
    void ShowResults(int numberCoincidences);

    FIELDS(assemblyController, clientController)

private:
    Ref<AssemblyController> assemblyController;
    Ref<ClientController> clientController;
};

} // namespace IceCream
