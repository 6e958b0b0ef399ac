#pragma once

#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

class WhatNext;

/// For a child who sees no doll in a club: the `IdleHint` beside it leads to one. In the panel it shows how a
/// doll is pulled out, and once some are there, the way back to them; who taps another doll is still shown
/// how she is pulled out. It stands below the club's `WhatNext`.
class DollHint : public Component {
public:
    FIELDS(dollsButton, newDoll, portrait)

protected:
    void OnStarted() override;

private:
    using Card = Characters_UI::Scripts::CharacterContainer;

    /// She can be pulled out; the hand comes if that doesn't happen in `patience` seconds.
    void Await(Card& card, float patience);
    void Insist();
    IdleHint::Move LeadToDoll();
    IdleHint::Move LeadOutOfPanel();

    Ref<Object> dollsButton, newDoll; ///< of the panel
    Ref<Object> portrait;             ///< its tap brings a doll into view

    Ref<IdleHint> hint;
    Ref<WhatNext> club;
    Ref<Characters_UI::Scripts::CharactersUI> ui;
    Ref<Location::ModifiedCharactersFactory> dolls;
    Ref<Card> wanted; ///< who should have come out
};

} // namespace Game::Tutorial
