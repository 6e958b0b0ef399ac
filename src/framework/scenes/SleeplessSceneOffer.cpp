#include "framework/scenes/SleeplessSceneOffer.h"

#include "engine/device/Device.h"

namespace KOZ::SceneManagement {

constexpr int sleepAfter = 60; // s without a touch

static void SetNeverSleep(bool awake) {
    Engine::Device::SetSleepTimeout(awake ? Engine::Device::neverSleep : sleepAfter);
}

SleeplessSceneOffer::SleeplessSceneOffer(std::vector<std::string> scenes) : scenes(std::move(scenes)) {
    if (IsEmpty()) SetNeverSleep(true);
}

OfferReply SleeplessSceneOffer::TryShow(const std::string& current, const std::string& target) {
    if (current != target) SetNeverSleep(std::find(scenes.begin(), scenes.end(), target) != scenes.end());
    return OfferReply::Skipped;
}

} // namespace KOZ::SceneManagement
