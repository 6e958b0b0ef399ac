#include "location/core/doll/PersonageController.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonageController::SetOnTaker(bool on) { ::Location::NotBuilt(); }
bool PersonageController::IsWishCloudShowed() const { ::Location::NotBuilt(); }
bool PersonageController::IsVisible() const { ::Location::NotBuilt(); }
int PersonageController::GetSkinIndex() const { ::Location::NotBuilt(); }
void PersonageController::InitializeCharacter(const CharacterConfig& config) { ::Location::NotBuilt(); }
void PersonageController::ActivateSimpleMode() { ::Location::NotBuilt(); }
void PersonageController::ActivateBlockingMode() { ::Location::NotBuilt(); }
void PersonageController::ResetActions() { ::Location::NotBuilt(); }
void PersonageController::Hide() { ::Location::NotBuilt(); }
void PersonageController::PlayReactionsOnTaker(ActivityTaker& place) { ::Location::NotBuilt(); }
void PersonageController::BreakReactionsOnTaker(ActivityTaker& place) { ::Location::NotBuilt(); }
void PersonageController::BreakCurrentTaker() { ::Location::NotBuilt(); }
void PersonageController::FreeTaker() { ::Location::NotBuilt(); }
void PersonageController::ResetTaker() { ::Location::NotBuilt(); }
void PersonageController::LeaveTaker() { ::Location::NotBuilt(); }
void PersonageController::BreakTakers() { ::Location::NotBuilt(); }
void PersonageController::PlayReactionsOnActivity(Activity& item) { ::Location::NotBuilt(); }
void PersonageController::BreakReactionsOnActivity(Activity& item) { ::Location::NotBuilt(); }
void PersonageController::BreakAllActivities() { ::Location::NotBuilt(); }
void PersonageController::BreakAllActivitiesWithoutTyped(const ActivityTaker::Kinds& kept) {
    ::Location::NotBuilt();
}
void PersonageController::KillAllStates() { ::Location::NotBuilt(); }
void PersonageController::OnEndDialog() { ::Location::NotBuilt(); }
void PersonageController::BreakCurrentDialog() { ::Location::NotBuilt(); }
void PersonageController::BreakDialog() { ::Location::NotBuilt(); }
void PersonageController::OnBreakingDialog() { ::Location::NotBuilt(); }
void PersonageController::ActivateMoving(float delay) { ::Location::NotBuilt(); }
void PersonageController::StartCheckActivities(bool start) { ::Location::NotBuilt(); }
void PersonageController::DelayBreakCurrentActivity(float delay) { ::Location::NotBuilt(); }
void PersonageController::DelayBreakCurrentTaker(float delay, ActivityType kept) { ::Location::NotBuilt(); }
void PersonageController::KillAllMovements() { ::Location::NotBuilt(); }
void PersonageController::BreakCoroutines() { ::Location::NotBuilt(); }
void PersonageController::StartFillCompleteIndicator(float time, ActivitiesTypes kind, bool leaves) {
    ::Location::NotBuilt();
}
void PersonageController::StopFillCompleteIndicator() { ::Location::NotBuilt(); }
void PersonageController::AddResources(int count, Vec3 position) { ::Location::NotBuilt(); }
void PersonageController::OnWishFinished() { ::Location::NotBuilt(); }
void PersonageController::ShowShine(bool show) { ::Location::NotBuilt(); }
void PersonageController::ShowShadow(bool show) { ::Location::NotBuilt(); }
void PersonageController::SetMaskInteraction(Engine::MaskInteraction mask) { ::Location::NotBuilt(); }
void PersonageController::EnableMainCollider(bool on) { ::Location::NotBuilt(); }
void PersonageController::EnableObstaclesDetectionCollider(bool on) { ::Location::NotBuilt(); }
void PersonageController::EnableTriggerDetectionCollider(bool on) { ::Location::NotBuilt(); }
void PersonageController::ChangeObjectLayer(const std::string& layer) { ::Location::NotBuilt(); }
void PersonageController::ChangeParametrsInBackToPanel() { ::Location::NotBuilt(); }
void PersonageController::ChangeParametrsInBackFromPanel() { ::Location::NotBuilt(); }
void PersonageController::OnShown() { ::Location::NotBuilt(); }
void PersonageController::OnHidden() { ::Location::NotBuilt(); }
void PersonageController::Initialize() { ::Location::NotBuilt(); }
void PersonageController::RaycasterOnActivityRaycasted(ActivityTaker& place) { ::Location::NotBuilt(); }
void PersonageController::RaycasterOnPersonageRaycasted(PersonageController& other) {
    ::Location::NotBuilt();
}
void PersonageController::OnCompleteIndicatorFinished() { ::Location::NotBuilt(); }
void PersonageController::OnCabinetChanged(CabinetType zone) { ::Location::NotBuilt(); }
void PersonageController::StartUseActivities(bool start) { ::Location::NotBuilt(); }
void PersonageController::WalkAbout() { ::Location::NotBuilt(); }
Steps PersonageController::WalkLater(float delay) { ::Location::NotBuilt(); }
Steps PersonageController::LookAhead() { ::Location::NotBuilt(); }
Steps PersonageController::UsePlace() { ::Location::NotBuilt(); }
Steps PersonageController::ReleaseLater(float delay) { ::Location::NotBuilt(); }
Steps PersonageController::LeaveLater(float delay, ActivityType kept) { ::Location::NotBuilt(); }
Steps PersonageController::PayWish() { ::Location::NotBuilt(); }
void PersonageController::Stop(Running& machine) { ::Location::NotBuilt(); }

} // namespace Location
