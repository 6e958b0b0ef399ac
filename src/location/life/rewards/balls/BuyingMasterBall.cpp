#include "location/life/rewards/balls/BuyingMasterBall.h"

#include "location/life/rewards/balls/CharacterChosingController.h"

namespace Location {

COMPONENT(BuyingMasterBall, Component)

constexpr float priceStays = 1; // s, while the diamonds fly to it

void BuyingMasterBall::OnCreated() {
    masterBallController = Get<BallController>();
    resourceBilling = Get<GameResources::ResourceBilling>();
    resourceBilling->SetPrice(price);
}

void BuyingMasterBall::OnShown() {
    masterBallController->onBallTap.Add(this, &BuyingMasterBall::MasterBallController_OnTap);
}

void BuyingMasterBall::OnHidden() {
    if (masterBallController)
        masterBallController->onBallTap.Remove(this, &BuyingMasterBall::MasterBallController_OnTap);
}

void BuyingMasterBall::MasterBallController_OnTap() {
    if (!Buy()) return masterBallController->OnFailTap();
    CallAfter(priceStays, {this, [this] { pricePanel->SetActive(false); }});
    masterBallController->OnSuccessTap();
}

bool BuyingMasterBall::Buy() {
    if (!resourceBilling->CanPayFor(transform)) return false;
    const auto roulette = GetBelow<CharacterChosingController>();
    if (!roulette->DrawReward()) return true; // she has bought it elsewhere since
    // Hers from now on, also if the player leaves before the ball has opened.
    return resourceBilling->PayFor(transform, [&] { roulette->KeepReward(); });
}

} // namespace Location
