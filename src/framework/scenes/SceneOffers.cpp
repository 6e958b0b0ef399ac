#include "engine/device/ClassName.h"
#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ::SceneManagement {

namespace {

using Offer = std::shared_ptr<ISceneOffer>;

std::vector<Offer (*)()> registered;
std::optional<std::vector<Offer>> offers; ///< by rising priority; none until they are needed
std::string suspendedScene;               ///< waits until an offer's scene is done
std::string previousScene;

void Note(std::string_view text) { Debug::Log(KOZDebug::SceneLoader, text); }
void Note(std::string_view text, const ISceneOffer& offer) {
    Note(Text(text, Engine::ClassName(typeid(offer)), ":", offer.OfferScene()));
}

void Insert(const Offer& offer) {
    const auto place = std::ranges::upper_bound(*offers, offer->Priority(), {}, &ISceneOffer::Priority);
    offers->insert(place, offer);
}

void InitializeSceneOffers() {
    offers.emplace();
    for (const auto make : registered) {
        try {
            if (const Offer offer = make(); !offer->IsEmpty()) Insert(offer);
        } catch (...) { Debug::Exception(KOZDebug::SceneLoader, "create offer"); }
    }
    Note(Text("Initialize Scene Offers count: ", offers->size()));
}

std::vector<Offer>& Offers() {
    if (!offers) InitializeSceneOffers();
    return *offers;
}

void SetPreviousScene(const std::string& left) {
    if (std::ranges::count(Offers(), left, &ISceneOffer::OfferScene) == 0) previousScene = left;
}

OfferReply Ask(const Offer& offer, const std::string& current, const std::string& target) {
    try {
        if (offer->IsValid()) return offer->TryShow(current, target);
        Note("Check Scene Offers removed invalid: ", *offer);
        std::erase(Offers(), offer);
    } catch (...) { Debug::Exception(KOZDebug::SceneLoader, "offer"); }
    return OfferReply::Skipped;
}

OfferReply AskAll(const std::string& current, const std::string& target) {
    const std::vector<Offer> asked = Offers(); // they may leave the list when they are asked
    Note(asked.empty() ? "Check Scene Offers skipped, offers not found"
                       : Text("Check Scene Offers found: ", asked.size()));
    for (auto offer = asked.rbegin(); offer != asked.rend(); ++offer) {
        const OfferReply reply = Ask(*offer, current, target);
        switch (reply) {
        case OfferReply::Skipped:
            break;
        case OfferReply::ShownNoAds:
            Note(Text("Scene Offer redirect to ", SceneLoaderBase::GetTargetSceneName(), ": "), **offer);
            return reply;
        case OfferReply::ShowWithAds:
            Note("Scene Offer Shown with Ads: ", **offer);
            return reply;
        }
    }
    Note("All Offers are checked and skipped");
    return OfferReply::Skipped;
}

} // namespace

void SceneLoaderBase::RegisterOfferMaker(Offer (*make)()) {
    if (std::ranges::count(registered, make) == 0) registered.push_back(make);
}

void SceneLoaderBase::AddOffer(Offer offer) {
    if (offer->IsEmpty() || std::ranges::count(Offers(), offer) > 0) return;
    Insert(offer);
    Note("Add Scene Offer: ", *offer);
}

void SceneLoaderBase::RemoveOffer(const ISceneOffer& offer) {
    RemoveOffersIf([&](const ISceneOffer& one) { return &one == &offer; });
}

void SceneLoaderBase::RemoveOffersIf(const std::function<bool(const ISceneOffer&)>& leaves) {
    if (!offers) return;
    for (const Offer& offer : std::vector(offers->rbegin(), offers->rend())) {
        if (!leaves(*offer)) continue;
        Note("Remove Scene Offer: ", *offer);
        std::erase(*offers, offer);
    }
}

const std::vector<Offer>& SceneLoaderBase::AllOffers() { return Offers(); }

/// The target comes by value: an offer that shows its own scene makes that the change's target.
OfferReply SceneLoaderBase::CheckAllOffers(std::string current, std::string target) {
    const OfferReply reply = AskAll(current, target);
    suspendedScene = reply == OfferReply::ShownNoAds ? target : "";
    SetPreviousScene(current);
    return reply;
}

void SceneLoaderBase::CompleteOffer() {
    if (Ref<TransitionHandler> running = GetTransitionHandler()) return running->CompleteOffer();
    Note(Text("Complete Offer and continue load: ", suspendedScene));
    SwitchToScene(suspendedScene);
}

std::string SceneLoaderBase::GetPreviousSceneName() { return previousScene; }
std::string SceneLoaderBase::GetSuspendedSceneName() { return suspendedScene; }

void SceneLoaderBase::ResetOffers() {
    offers.reset();
    suspendedScene.clear();
    previousScene = noneScene;
}

} // namespace KOZ::SceneManagement
