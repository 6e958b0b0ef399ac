#include "clubs/dance_draw/draw/places/DrawingPlaces.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(DrawingPlaceTaker, GamePlaceTaker)
COMPONENT(BrushDrawingPlaceController, AGamePlace)
COMPONENT(PencilDrawingPlaceController, AGamePlace)
COMPONENT(SprayDrawingPlaceController, AGamePlace)

constexpr int happyMoves = 3;
constexpr float wishedExtra = 3;           // s at the easel
constexpr int paperInUse = 1;              // among its props
constexpr int glassesOn = 1, spraying = 2; // in the spray's row of movements

void ADrawingPlace::FinalActions() {
    const Ref<PersonageController> player = GetPlayer();
    APerformancePlace::FinalActions();
    if (!player) return;
    player->animationController->PropsTransitionToIdleAnimation(
        ActionsTypes::HAPPY, Random::Int(0, happyMoves), player->currentPosition);
}

void DrawingPlaceTaker::Action(Activity& target) {
    if (target.activityType == ActivityType::PERSONAGE) LocationSounds::PlayAt(*this, TakerType::ARMCHAIR);
}

// ---- the easel ----

void BrushDrawingPlaceController::Perform(PersonageController& player) {
    dollBrush->PlayBrush(true);
    Activity::ShowImages(*ItemOf(player)->object, false);
    player.propsController->SetProps(ActivityType::PAINTING_BRUSH, 0);
    player.animationController->PropsOneAnimation(ActivityType::PAINTING_BRUSH, 0, true);
}

float BrushDrawingPlaceController::Duration(const PersonageController& player, bool isWished) const {
    return player.animationController->GetAnimationDuration() + (isWished ? wishedExtra : 0);
}

// ---- the desk ----

void PencilDrawingPlaceController::Perform(PersonageController& player) {
    player.propsController->SetProps(ActivityType::PAPER_PENCIL, paperInUse);
    player.animationController->PropsOneAnimation(ActivityType::PAPER_PENCIL, 0, true,
                                                  PersonagePosition::SIT);
}

// ---- the spray place ----

void SprayDrawingPlaceController::Perform(PersonageController& player) {
    player.propsController->SetProps(ActivityType::SPRAY_GLASSES, 0);
    player.animationController->PropsTransitionFromToAnimation(ActivityType::PAINTING_SPRAY, glassesOn,
                                                               spraying);
    const bool isWished = player.wishController->IsItWishedActivity(*takerComponent);
    paintingSprayController->AutoColoredTargetFigure(Duration(player, isWished));
}

void SprayDrawingPlaceController::ResetGame() { paintingSprayController->BreakAutoColoredTaretFigure(); }

} // namespace Location::DrawClub
