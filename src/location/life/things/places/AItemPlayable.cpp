#include "location/life/things/places/AItemPlayable.h"

namespace Location {

COMPONENT(AItemPlayable, Component, SetRandomPlayable, StartPlay)

void AItemPlayable::OnShown() {
    if (playableDirector) playableDirector->onStopped.Add(this, &AItemPlayable::OnStopped);
}

void AItemPlayable::OnHidden() {
    if (playableDirector) playableDirector->onStopped.Remove(this, &AItemPlayable::OnStopped);
}

void AItemPlayable::SetRandomPlayable() {
    if (!playableDirector || playableAssets.empty()) return;
    playableDirector->sequence = playableAssets[size_t(Random::Int(0, int(playableAssets.size())))];
}

void AItemPlayable::StartPlay() {
    if (playableDirector && playableDirector->sequence) playableDirector->Play();
}

void AItemPlayable::OnStopped(Engine::AuthoredSequence& director) {
    playingStopped.Raise();
    director.time = 0;
    director.Evaluate();
    playingReloaded.Raise();
}

} // namespace Location
