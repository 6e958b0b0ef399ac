#include "minigames/water/slide/track/Track.h"

#include "engine/device/Preferences.h"

namespace Game::WaterSlide {

namespace Preferences = Engine::Preferences;

COMPONENT(FinishChecker, Component)
COMPONENT(Track, Component)
COMPONENT(TracksProvider, Component)

void FinishChecker::OnEntered(Scripts::Interfaces::IIdentifier<Entity>& racer, const Engine::Contact&) {
    const bool isFirst = !std::exchange(isCrossed, true);
    if (confetti && isFirst && racer.Identifier() == Entity::Player) confetti->Play();
    OnFinished.Raise(racer.Identifier());
}

std::vector<Chute::Point> Track::Way() const {
    std::vector<Chute::Point> way;
    for (const auto& chute : object->GetAllBelow<Chute>()) {
        const float before = way.empty() ? 0 : way.back().walked;
        for (Chute::Point point : chute->Middle()) {
            point.walked += before;
            way.push_back(point);
        }
    }
    const auto nearest = [&](const Transform& place) {
        return std::ranges::min_element(
            way, {}, [&](const Chute::Point& point) { return Distance(point.at, Vec2(place.Position())); });
    };
    return {nearest(*startPoint), nearest(*endPoint) + 1};
}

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
    return Preferences::GetIntWithin(trackIndexKey, 0, maxIndexTrack).value_or(0);
}

} // namespace Game::WaterSlide
