#pragma once

#include "foundation/economy/ResourceBilling.h"
#include "location/life/rewards/balls/BallController.h"

namespace Location {

/// Takes a ball's price when it is tapped, and in the same moment makes what is in it the player's. With too
/// few diamonds the tap does nothing. With nothing left to win the ball opens, and costs nothing.
class BuyingMasterBall : public Component {
public:
    using Needs = Engine::Companions<BallController, GameResources::ResourceBilling>;
    static constexpr int price = 30; ///< diamonds

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void MasterBallController_OnTap();
    bool Buy();

    Ref<Object> pricePanel;
    FIELDS(pricePanel)

    Ref<BallController> masterBallController;
    Ref<GameResources::ResourceBilling> resourceBilling;
};

} // namespace Location
