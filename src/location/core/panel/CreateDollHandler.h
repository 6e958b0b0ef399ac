#pragma once

#include "characters/creator/CreatePersonController.h"
#include "location/core/panel/LoadDollManager.h"
#include "location/core/panel/Panel.h"

namespace Game::BottomPanel {

/// Opens the avatar creator, and takes the new doll into the panel, where she rejoices, and hops until she is
/// first pulled out.
class CreateDollHandler : public Component {
public:
    Ref<Location::CreatePersonController> create;
    Event<Characters_UI::Scripts::CharacterContainer&> OnMade;    ///< the creator has just closed
    Event<Characters_UI::Scripts::CharacterContainer&> OnInvited; ///< each time when she hops on her card

    void Initialize(LocationType club);
    void OpenPanel();
    /// For its button "Done": the doll is made. She is looked at once more before it closes.
    void ClosePanel();

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void OnKey(int key);
    void SetOpen(bool open);
    void Pulse();
    Steps SeeHerOff();
    void Leave();
    void Greet();
    void Invite();

    Ref<Game::Scripts::CharactersModule::LocationSkinSetter> skinSetter;
    Ref<Game::Scripts::CharactersModule::SkinsDataForClub> skinsDataForClub;
    Ref<Characters_UI::Scripts::Panel> panel;
    Ref<LoadDollManager> manager;
    Ref<Transform> button;          ///< "Done", which pulses after a while
    std::vector<Ref<Object>> hides; ///< what would be seen, speak or lead away while the creator is open
    Vec3 scale;                     ///< the button's
    Engine::Tween buttonScale;
    Running leaving;
    Ref<Characters_UI::Scripts::CharacterContainer> newcomer;
    FIELDS(create, skinSetter, panel, manager, button, hides)
};

} // namespace Game::BottomPanel
