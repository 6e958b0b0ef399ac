#include "location/life/DistanceSoundVolumeController.h"

#include "location/NotBuilt.h"

namespace Location {

void DistanceSoundVolumeController::AddSound(const KOZ::AudioHandler& sound) { ::Location::NotBuilt(); }
void DistanceSoundVolumeController::RemoveSound(const KOZ::AudioHandler& sound) { ::Location::NotBuilt(); }
void DistanceSoundVolumeController::OnFrame() { ::Location::NotBuilt(); }

} // namespace Location
