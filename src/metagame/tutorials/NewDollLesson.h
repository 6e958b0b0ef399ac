#pragma once

#include "location/core/panel/CharactersUI.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Game::Tutorial {

/// Shows how a new doll is pulled out of the panel into the club, until a child has done so once. It stands
/// beside the panel's `CharactersUI`.
class NewDollLesson : public TutorialBase {
public:
    void OnCreated() override;
    void OnFrame() override;

private:
    using Card = Characters_UI::Scripts::CharacterContainer;

    void Invite(Card& newcomer);
    /// The card is seen, and no other lesson has the panel.
    bool MayShow() const;

    Ref<Characters_UI::Scripts::CharactersUI> ui;
    Ref<Card> card;
};

} // namespace Game::Tutorial
