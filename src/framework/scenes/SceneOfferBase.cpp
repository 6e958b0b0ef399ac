#include "framework/scenes/SceneOfferBase.h"

#include "engine/device/Device.h"
#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ::SceneManagement {

bool SceneOfferBase::IsEmpty() const {
    return ScenesList().empty() || !SceneLoaderBase::SceneExistInBuild(OfferScene());
}

bool SceneOfferBase::CanBeShown(const std::string& current) const {
    const auto& scenes = ScenesList();
    return Engine::Device::Internet() != Engine::Device::Reachability::NotReachable &&
           std::find(scenes.begin(), scenes.end(), current) != scenes.end();
}

OfferReply SceneOfferBase::TryShow(const std::string& current, const std::string& target) {
    const std::string own = OfferScene();
    if (target == own) {
        Debug::Error(KOZDebug::SceneLoader,
                     Text("You can't call transition to ", own,
                          "! You must configure offer handler in CustomSettings scripts."));
        return OfferReply::Skipped;
    }
    if (current == own || (current == target && !allowOnSameScene)) return OfferReply::Skipped;
    if (Time::Now() <= lastShowTime + Interval(current) || !CanBeShown(current)) return OfferReply::Skipped;
    const OfferReply reply = OnShow(current);
    if (reply != OfferReply::Skipped) SceneLoaderBase::SetTargetScene(own);
    return reply;
}

void SceneOfferBase::OnComplete() {
    lastShowTime = Time::Now();
    SceneLoaderBase::CompleteOffer();
}

} // namespace KOZ::SceneManagement
