#include "metagame/tutorials/FirstPurchase.h"

#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "location/core/scene/ClubLessons.h"
#include "metagame/tutorials/RememberLesson.h"

namespace Game::Tutorial {

COMPONENT(FirstPurchase, Component)

constexpr auto key = Location::ClubLessons::dressingHer;

void FirstPurchase::OnStarted() {
    hint = Get<IdleHint>();
    hint->Choose = [this] { return Choose(); };
    closet->OnBought.Add(this, &FirstPurchase::OnBought);
    closet->OnSucceededClick.Add(this, [this] { bought = nullptr; });
}

void FirstPurchase::OnBought(Card& card) {
    bought = &card;
    RememberLesson(key);
}

/// In each frame in which she has touched nothing for a while.
IdleHint::Move FirstPurchase::Choose() {
    if (hint->Shown().point) return hint->Shown();
    if (bought && bought->object->IsShown()) return PointAt(*bought, "buy_wear");
    const bool isOffered = !Engine::Preferences::Has(key) && !(done->IsShown() && hasOffered);
    if (const auto card = isOffered ? Affordable() : nullptr) {
        hasOffered = true;
        return PointAt(*card, "buy_this");
    }
    hasOffered = false;
    return {done->transform, nullptr, "buy_done"};
}

IdleHint::Move FirstPurchase::PointAt(Card& card, const char* line) const {
    card.GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(*card.object));
    return {card.transform, nullptr, line};
}

Ref<FirstPurchase::Card> FirstPurchase::Affordable() const {
    for (const auto& card : closet->object->GetAllBelow<Card>()) {
        const auto content = card->Get<Common::ContentItem>();
        if (!content->IsItemFree() && !content->IsItemBought() &&
            card->Get<GameResources::ResourceBilling>()->IsCanConsume())
            return card;
    }
    return nullptr;
}

} // namespace Game::Tutorial
