#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/scenes/SleeplessSceneOffer.h"

namespace KOZ::SceneManagement {

namespace {

std::optional<std::vector<std::shared_ptr<ISceneOffer>>>
    offers;                 ///< by rising priority; none until they are needed
std::string suspendedScene; ///< waits until an offer's scene is done
std::string previousScene;

std::vector<std::shared_ptr<ISceneOffer>>& Offers() {
    if (!offers) {
        offers.emplace();
        SceneLoaderBase::AddOffer(std::make_shared<SleeplessSceneOffer>());
    }
    return *offers;
}

void SetPreviousScene(const std::string& left) {
    const bool isOffers = std::any_of(Offers().begin(), Offers().end(),
                                      [&](auto& offer) { return offer->OfferScene() == left; });
    if (!isOffers) previousScene = left;
}

} // namespace

void SceneLoaderBase::AddOffer(std::shared_ptr<ISceneOffer> offer) {
    if (offer->IsEmpty()) return;
    auto& all = Offers();
    if (std::find(all.begin(), all.end(), offer) != all.end()) return;
    const auto place = std::upper_bound(all.begin(), all.end(), offer, [](auto& one, auto& other) {
        return one->Priority() < other->Priority();
    });
    all.insert(place, std::move(offer));
}

void SceneLoaderBase::RemoveOffer(const ISceneOffer& offer) {
    if (offers) std::erase_if(*offers, [&](auto& one) { return one.get() == &offer; });
}

/// The target comes by value: an offer that shows its own scene makes that the change's target.
OfferReply SceneLoaderBase::CheckAllOffers(std::string current, std::string target) {
    std::erase_if(Offers(), [](auto& offer) { return !offer->IsValid(); });
    OfferReply reply = OfferReply::Skipped;
    const auto asked = Offers(); // they may leave the list when they are asked
    for (auto offer = asked.rbegin(); offer != asked.rend() && reply == OfferReply::Skipped; ++offer) {
        try {
            reply = (*offer)->TryShow(current, target);
        } catch (...) { Debug::Exception(KOZDebug::SceneLoader, "offer"); }
    }
    suspendedScene = reply == OfferReply::ShownNoAds ? target : "";
    SetPreviousScene(current);
    return reply;
}

void SceneLoaderBase::CompleteOffer() {
    if (Ref<TransitionHandler> running = GetTransitionHandler()) return running->CompleteOffer();
    Debug::Log(KOZDebug::SceneLoader, Text("Complete Offer and continue load: ", suspendedScene));
    SwitchToScene(suspendedScene);
}

std::string SceneLoaderBase::GetPreviousSceneName() { return previousScene; }

void SceneLoaderBase::ResetOffers() {
    offers.reset();
    suspendedScene.clear();
    previousScene = noneScene;
}

} // namespace KOZ::SceneManagement
