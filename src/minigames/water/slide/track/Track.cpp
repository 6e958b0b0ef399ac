#include "minigames/water/slide/track/Track.h"

#include "engine/device/Preferences.h"

namespace Game::WaterSlide {

namespace Preferences = Engine::Preferences;

COMPONENT(FinishChecker, Component)
COMPONENT(Track, Component)
COMPONENT(TracksProvider, Component)

DirectionCalculation Track::BeginMovementDirectionCalculation() {
    if (!beginning) beginning = std::make_shared<ConstantMovementDirectionCalculation>(initialDirection);
    return beginning;
}

Ref<Track> TracksProvider::GetTrackPrefab() const {
    const int index = SavedIndex();
    const Ref<Track> track = Resources::Load<Track>(Text(path, index));
    Preferences::SetInt(trackIndexKey, index < maxIndexTrack ? index + 1 : 0);
    Preferences::Flush();
    return track;
}

int TracksProvider::SavedIndex() const {
    if (!Preferences::Has(trackIndexKey)) return 0;
    const int index = Preferences::GetInt(trackIndexKey, -1);
    if (index >= 0 && index <= maxIndexTrack) return index;

    const std::string keptAs = Text(trackIndexKey, ".damaged");
    Preferences::SetString(keptAs, Preferences::GetString(trackIndexKey));
    Log::Warning(Text(trackIndexKey, " names no track, so the first one comes; it is kept as ", keptAs));
    return 0;
}

} // namespace Game::WaterSlide
