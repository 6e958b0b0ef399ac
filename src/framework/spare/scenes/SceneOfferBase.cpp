#include "framework/spare/scenes/SceneOfferBase.h"

#include "engine/device/Device.h"
#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ::SceneManagement {

bool SceneOfferBase::IsEmpty() const {
    return IsInvalidScenesList(ScenesList()) || IsInvalidOfferScene(OfferScene());
}

bool SceneOfferBase::IsInvalidOfferScene(const std::string& scene) {
    return scene.empty() || scene == SceneLoaderBase::noneScene || !SceneLoaderBase::SceneExistInBuild(scene);
}

std::string SceneOfferBase::TargetScene() { return SceneLoaderBase::GetTargetSceneName(); }

bool SceneOfferBase::IsDelayShowPassed(const std::string& current) const {
    return Time::Now() > lastShowTime + Interval(current);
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
    if (!IsDelayShowPassed(current) || !CanBeShown(current)) return OfferReply::Skipped;
    const OfferReply reply = OnShow(current);
    if (reply != OfferReply::Skipped) SceneLoaderBase::SetTargetScene(own);
    return reply;
}

void SceneOfferBase::OnComplete() {
    lastShowTime = Time::Now();
    SceneLoaderBase::CompleteOffer();
    OnClose();
}

} // namespace KOZ::SceneManagement
