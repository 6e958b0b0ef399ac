#include "location/life/PersonageWishController.h"

#include "location/NotBuilt.h"

namespace WishControl {

void PersonageWishController::SetWishedActivity(Activity& item) { ::Location::NotBuilt(); }
void PersonageWishController::SetWishedTaker(ActivityTaker& place) { ::Location::NotBuilt(); }
void PersonageWishController::StartWish() { ::Location::NotBuilt(); }
void PersonageWishController::StartRestartWish(bool needToRestart) { ::Location::NotBuilt(); }
void PersonageWishController::StartResetWish() { ::Location::NotBuilt(); }
void PersonageWishController::ResetWishValues() { ::Location::NotBuilt(); }
void PersonageWishController::ShowWishCloud(WishType kind) { ::Location::NotBuilt(); }
void PersonageWishController::HideWishCloud() { ::Location::NotBuilt(); }
Steps PersonageWishController::ResetWishRoutine() { ::Location::NotBuilt(); }
Steps PersonageWishController::RestartWishRoutine() { ::Location::NotBuilt(); }
void PersonageWishController::Stop(Running& waiting) { ::Location::NotBuilt(); }

} // namespace WishControl
