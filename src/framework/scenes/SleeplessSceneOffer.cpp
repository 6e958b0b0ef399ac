#include "framework/scenes/SleeplessSceneOffer.h"

#include "engine/device/Device.h"

namespace KOZ::SceneManagement {

constexpr int sleepAfter = 60; // s without a touch

void SleeplessSceneBaseOffer::SetNeverSleep(bool awake) {
    Engine::Device::SetSleepTimeout(awake ? Engine::Device::neverSleep : sleepAfter);
}

bool SleeplessSceneBaseOffer::IsEmpty() const {
    if (!IsNeverSleepScreen()) return ScenesList().empty();
    SetNeverSleep(true);
    return true;
}

bool SleeplessSceneBaseOffer::IsValid() const {
    if (!ScenesList().empty()) return true;
    SetNeverSleep(false);
    return false;
}

OfferReply SleeplessSceneBaseOffer::TryShow(const std::string& current, const std::string& target) {
    if (current != target) SetNeverSleep(IsNotSleep(target));
    return OfferReply::Skipped;
}

bool SleeplessSceneBaseOffer::IsNotSleep(const std::string& target) const {
    return std::ranges::count(ScenesList(), target) > 0;
}

} // namespace KOZ::SceneManagement
