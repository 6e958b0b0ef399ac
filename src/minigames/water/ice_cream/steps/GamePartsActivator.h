#pragma once

#include "foundation/widgets/ConfirmButton.h"
#include "minigames/water/ice_cream/recipe/StandController.h"
#include "minigames/water/ice_cream/steps/GamePartControllers.h"

namespace IceCream {

/// Lets the player use the tools of the steps that she has reached, and tells her what comes next.
class GamePartsActivator : public Component {
public:
    void Initialize(IAssemblyAnnonciator& assembly, IGameStateAnnonciator& gameState,
                    IClientWishAnnonciator& clientWish);
    /// Begins a step. The tools of earlier ones stay usable.
    void EnableGamePart(AssemblyState step);
    /// After the cloud has shrunk: gives the tools back. The first time it begins the first step.
    void EnableGamePart();
    /// Marks the tools of this step, and no others.
    void EnableHint(AssemblyState step);
    void EnableAllGameParts();
    void DisableAllGameParts();
    void DisableAllPartHints();
    /// For the finish button: from now on the ice cream itself is carried.
    void PartsChangingFinish();
    /// What is said as a step begins, the last one apart.
    static const char* LineOf(AssemblyState step);

    FIELDS(firstState, standCollider, iceCreamCollider, finishButton, ballShadow)

protected:
    void OnCreated() override;

private:
    void EnablePartsOf(AssemblyState step);

    AssemblyState firstState = AssemblyState::CORN_STATE; ///< is yet to begin while it is the cone's
    Ref<Engine::Collider> standCollider, iceCreamCollider;
    Ref<Game::Scripts::Components::ConfirmButton> finishButton;
    Ref<BallShadow> ballShadow;

    std::vector<Ref<AGamePartController>> gamePartsList;
    std::vector<AssemblyState> memoriedStateList; ///< the steps reached
    AssemblyState state = AssemblyState::CORN_STATE;
};

} // namespace IceCream
