#pragma once

#include "location/core/panel/CharactersUI.h"
#include "metagame/tutorials/ButtonLock.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Game::Tutorial {

/// Shows how a new doll is pulled out of the panel into the club, until a child has done so once. Till then
/// the panel stays up, and only her card and the way out of the club can be used. Who leaves before finds it
/// so again. It stands beside the panel's `CharactersUI`.
class NewDollLesson : public TutorialBase {
public:
    void OnCreated() override;
    void OnStarted() override;
    void OnFrame() override;

protected:
    bool IsAllElseClosed() const override { return true; }
    void Hop(Ref<Transform> wanted) override;

private:
    using Card = Characters_UI::Scripts::CharacterContainer;

    void Invite(Card& newcomer);
    void InviteWhoWaits();
    std::string WaitingKey() const;
    void HoldPanel(bool hold);
    /// The card is seen, and no other lesson has the panel.
    bool MayShow() const;

    Ref<Characters_UI::Scripts::CharactersUI> ui;
    Ref<Card> card;
    ButtonLock buttons;
};

} // namespace Game::Tutorial
