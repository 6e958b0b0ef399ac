#include "clubs/dance_draw/dance/band/MultitrackController.h"

#include "clubs/dance_draw/Prize.h"
#include "engine/draw/Camera.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(MultitrackItem, Component)
COMPONENT(MultitrackController, Component)
COMPONENT(MultitrackPlayableController, Component)

constexpr int winSound = 1; // in the row of WIN

void MultitrackController::OnShown() {
    for (const auto& item : itemsList) {
        item->itemOn.Add(this, &MultitrackController::OnItemOn);
        item->itemOff.Add(this, &MultitrackController::OnItemOff);
    }
}

void MultitrackController::OnHidden() {
    for (const auto& item : itemsList) {
        if (!item) continue;
        item->itemOn.Remove(this, &MultitrackController::OnItemOn);
        item->itemOff.Remove(this, &MultitrackController::OnItemOff);
    }
}

// ---- who plays ----

void MultitrackController::OnItemOn(MultitrackType type) {
    PlayInstrument(type, playVolume);
    ++instrumentsCounter;
    // Who joins while the others cheer begins a new round: else hers would never end.
    if (!playingRoutine) Start(playingRoutine, Timer());
    if (instrumentsCounter > 1) return;
    StartPlay();
    playableSound->OnClick();
}

void MultitrackController::OnItemOff(MultitrackType type) {
    instrumentsCounter = std::max(0, instrumentsCounter - 1);
    PlayInstrument(type, stopVolume);
    if (instrumentsCounter > 0) return;
    Engine::Stop(std::exchange(playingRoutine, nullptr));
    StopPlay();
    multitrackPlayableController->SetPlayed(false, true);
}

// ---- the song ----

void MultitrackController::StartPlay() {
    if (!std::exchange(played, true))
        for (const MultitrackItemData& track : itemsData) track.audioSource->Play();
    playingStarted.Raise();
}

void MultitrackController::StopPlay() {
    if (std::exchange(played, false))
        for (const MultitrackItemData& track : itemsData) track.audioSource->Stop();
    playingStopped.Raise();
}

Steps MultitrackController::Timer() {
    co_await Seconds(playingDuration);
    playingRoutine = nullptr;
    Finish();
}

void MultitrackController::Finish() {
    if (instrumentsCounter == int(itemsList.size())) PayReward();
    playingFinished.Raise();
}

void MultitrackController::PayReward() {
    finalParticle->Play();
    PayPrize(transform->Position());
    LocationSounds::PlayAt(*this, ActionsTypes::WIN, winSound);
}

// ---- volumes ----

void MultitrackController::PlayInstrument(MultitrackType type, float volume) {
    const auto track = std::find_if(itemsData.rbegin(), itemsData.rend(),
                                    [=](const MultitrackItemData& one) { return one.type == type; });
    if (track == itemsData.rend()) return;
    track->audioSource->volume = volume;
    track->isPlayed = volume == playVolume;
}

void MultitrackController::ChangeVolume(float volume) {
    for (const MultitrackItemData& track : itemsData)
        if (track.isPlayed) track.audioSource->volume = volume;
}

void MultitrackController::CheckVolume() {
    if (!checkCameraDistance || !played) return;
    const auto camera = Engine::Camera::Main();
    if (!camera) return;
    const float distance = Distance(transform->Position(), camera->transform->Position());
    if (distance > maxDist) return ChangeVolume(stopVolume);
    ChangeVolume(playVolume * std::min(1.f, (maxDist - distance) / (maxDist - minDist)));
}

} // namespace Location::RurerEdar
