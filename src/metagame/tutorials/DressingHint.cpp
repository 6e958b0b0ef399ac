#include "metagame/tutorials/DressingHint.h"

#include "metagame/tutorials/VainTaps.h"

namespace Game::Tutorial {

COMPONENT(DressingHint, Component)

void DressingHint::OnCreated() {
    hint = Get<IdleHint>();
    hint->Choose = [this] { return Choose(); };
    IgnoreVainTries(*hint);
    closet->OnBought.Add(hint.Get(), &IdleHint::Restart);
    closet->OnSucceededClick.Add(this, [this] {
        hasTried = true;
        hint->Restart();
    });
}

IdleHint::Move DressingHint::Choose() const {
    if (GameResources::NothingForSale::Holds()) return {}; // in a lesson
    if (hint->Shown().point) return hint->Shown();
    if (const Ref<Card> bought = closet->Unworn()) return {closet->WayTo(*bought), nullptr, "buy_wear"};
    const Ref<Card> card = hasTried ? nullptr : closet->SomethingToTryOn();
    if (!card) return {done->transform, nullptr, "lesson_as_you_like"};
    return {closet->WayTo(*card), nullptr, "lesson_dress"};
}

} // namespace Game::Tutorial
