#include "engine/objects/Class.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/games/GamePlayerState.h"
#include "location/life/states/ItemForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {
namespace {

/// She holds the ball itself. On the free-throw line she throws at once, and no finger takes her meanwhile.
class BasketBallActivityState : public HoldActivityState {
public:
    explicit BasketBallActivityState(PersonageController& doll)
        : HoldActivityState(doll, {.comesAlong = true}) {}

    void Play(MovableActivity& item) override {
        HoldActivityState::Play(item);
        doll.wishController->HideWishCloud();
        const auto game = GameAt(TakerType::BASKETBALL_PLACE, doll);
        if (!game) return;
        doll.ShowShine(false);
        doll.EnableMainCollider(false);
        game->StartGame();
    }
};

} // namespace

COMPONENT_LIST(RegisterBasketballClasses, BasketStandController, BasketStandTaker, BasketGameBallController,
               BasketBallPlaceController)

void RegisterBasketball() {
    RegisterBasketballClasses();
    PersonageTakersStateController::table.Add({TakerType::BASKETBALL_PLACE}, Join(), LeaveGame());
    PersonageActivitiesSatesController::table.Add({ActivityType::BASKETBALL_BALL},
                                                  StateOf<BasketBallActivityState>(),
                                                  LetGo({.props = true, .mayWish = true}));
}

} // namespace Location::SportClub
