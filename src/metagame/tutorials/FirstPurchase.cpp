#include "metagame/tutorials/FirstPurchase.h"

#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "location/core/scene/ClubLessons.h"
#include "metagame/tutorials/RememberLesson.h"
#include "metagame/tutorials/VainTaps.h"

namespace Game::Tutorial {

COMPONENT(FirstPurchase, Component)

constexpr float untilShown = 2; // s after she has paid; she may touch what she likes
constexpr auto key = Location::ClubLessons::dressingHer;

static bool IsForSale(const FittingScene::SkinItemButton& card) {
    return !card.Get<Common::ContentItem>()->MayBeUsed();
}

static bool IsPayable(const FittingScene::SkinItemButton& card) {
    return card.Get<GameResources::ResourceBilling>()->IsCanConsume();
}

void FirstPurchase::OnStarted() {
    hint = Get<IdleHint>();
    IgnoreVainTries(*hint);
    hint->Choose = [this] { return Choose(); };
    closet->OnBought.Add(this, &FirstPurchase::OnBought);
    const auto wait = [this] {
        CancelCalls();
        hint->Insist(false);
        hint->Restart();
    };
    closet->OnSucceededClick.Add(this, [this, wait] {
        hasTried = true;
        wait();
    });
    closet->OnCategoryChanged.Add(this, [wait](ItemType) { wait(); });
    const auto isForSale = [](const auto& dress) { return IsForSale(*dress); };
    if (std::ranges::none_of(closet->Items(ItemType::Dress), isForSale))
        RememberLesson(key); // she has them all, and the club would lead her here again and again
}

void FirstPurchase::OnBought() {
    hint->Restart();
    if (!Engine::Preferences::Has(key)) CallAfter(untilShown, {this, [this] { hint->Insist(true); }});
    RememberLesson(key);
}

/// In each frame in which she has touched nothing for a while.
IdleHint::Move FirstPurchase::Choose() {
    const Ref<Card> bought = closet->Unworn();
    if (bought && hint->Shown().point != bought->transform)
        return {closet->WayTo(*bought), nullptr, "buy_wear"};
    if (hint->Shown().point) return hint->Shown();
    if (!Engine::Preferences::Has(key)) {
        Ref<Card> card = Affordable(closet->object->GetAllBelow<Card>());
        if (!card) card = Affordable(closet->Items(ItemType::Dress));
        if (card) return {closet->WayTo(*card), nullptr, "buy_this"};
    }
    const Ref<Card> card = hasTried ? nullptr : closet->SomethingToTryOn();
    if (card) return {closet->WayTo(*card), nullptr, "lesson_dress"};
    return {done->transform, nullptr, "buy_done"};
}

Ref<FirstPurchase::Card> FirstPurchase::Affordable(const ItemData::Buttons& cards) {
    for (const auto& card : cards)
        if (IsForSale(*card) && IsPayable(*card)) return card;
    return nullptr;
}

} // namespace Game::Tutorial
