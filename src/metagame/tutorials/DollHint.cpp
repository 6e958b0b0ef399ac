#include "metagame/tutorials/DollHint.h"

#include "engine/device/Preferences.h"
#include "engine/input/PointerDispatcher.h"
#include "location/core/scene/ClubLessons.h"
#include "metagame/tutorials/VainTaps.h"
#include "metagame/tutorials/WhatNext.h"

namespace Game::Tutorial {

COMPONENT(DollHint, Component)

constexpr float untilPull = 1;    // s after a tap on a card
constexpr float untilGreeted = 3; // s after a new doll is made; she rejoices on her card
constexpr size_t company = 4;     // dolls in the club, with whom there is enough to play

/// She only hops there, unless her price is paid.
static bool IsOnDollForSale(const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    const auto card = event && event->pressed
                          ? event->pressed->GetAbove<Characters_UI::Scripts::CharacterContainer>()
                          : nullptr;
    return card && card->IsForSale();
}

/// She is the player's already, or may be bought: but her first dress comes before another doll.
static bool CanBeHad(const Characters_UI::Scripts::CharacterContainer& card) {
    return !card.IsForSale() || (Engine::Preferences::Has(Location::ClubLessons::dressingHer) &&
                                 card.Get<GameResources::ResourceBilling>()->IsCanConsume());
}

void DollHint::OnStarted() {
    hint = Get<IdleHint>();
    club = GetAbove<WhatNext>();
    ui = GetAbove<Characters_UI::Scripts::CharactersUI>();
    dolls = World::Find<Location::ModifiedCharactersFactory>();
    IgnoreVainTaps(*hint);
    hint->IsInVain = [inClub = hint->IsInVain](const Engine::Finger& finger) {
        return IsOnDollForSale(finger) || inClub(finger);
    };
    hint->Choose = [this] { return LeadToDoll(); };
    Card::OnWanted.Add(this, [this](Card& card) { Await(card, untilPull); });
    ui->CreateDollHandler->OnMade.Add(this, [this](Card& card) { Await(card, untilGreeted); });
}

void DollHint::Await(Card& card, float patience) {
    if (!CanBeHad(card)) return;
    if (wanted.Get() != &card) hint->Insist(false); // that was about another one
    wanted = &card;
    CancelCalls();
    if (card.IsForSale()) return; // nobody is pressed to buy
    CallAfter(patience, &DollHint::Insist);
}

void DollHint::Insist() {
    if (!Engine::Fingers::Acting().empty())
        return CallAfter(untilPull, &DollHint::Insist); // perhaps she pulls
    hint->Insist(bool(wanted));
}

IdleHint::Move DollHint::LeadToDoll() {
    if (club->IsBusy()) return {};
    const bool isPanelUp = !ui->CharactersPanel->IsHidden();
    const bool isOnHerCard = isPanelUp && wanted && wanted->object->IsActive(); // and not in the club
    if (wanted && !(isOnHerCard && CanBeHad(*wanted))) {
        wanted = nullptr;
        hint->Insist(false);
        return {};
    }
    if (isPanelUp) return LeadOutOfPanel();
    const auto here = dolls->ActiveDollsInLocation();
    if (here.empty()) return {dollsButton->transform, nullptr, "lesson_dolls"};
    if (std::ranges::any_of(here, &Location::PersonageController::IsVisible)) return {};
    return {portrait->transform, nullptr, "idle_where"};
}

IdleHint::Move DollHint::LeadOutOfPanel() {
    const size_t here = dolls->ActiveDollsInLocation().size();
    auto card = wanted;
    if (!card && here < company) card = ui->LoadDollManager->NewestOwnCard();
    if (!card && here > 0) return {dollsButton->transform, nullptr, "idle_panel"};
    if (!card) return {newDoll->transform, nullptr, "lesson_new_doll"};
    if (!hint->Shown().point) ui->CharactersPanel->Reveal(*card->object);
    if (card->IsForSale()) return {card->object->Find("Price")->transform, nullptr, "buy_this"};
    return {card->transform, card->object->Find("Out")->transform, "lesson_bring_doll"};
}

} // namespace Game::Tutorial
