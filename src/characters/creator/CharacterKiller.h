#pragma once

#include "characters/looks/ChangeAvatarVisualComponent.h"
#include "foundation/widgets/AskPanel.h"

namespace Game::Characters_UI::Scripts {

/// Removes a doll that the player made, after asking: the template "Characters/CharacterKiller".
class CharacterKiller : public Component {
public:
    /// Shows her and asks. After a "yes" the open club knows nothing of her any more, neither among its dolls
    /// nor among those who stand in it; then comes the call. While another question is open, nothing happens.
    void AskToKill(int characterSkinID, Callback<> killed);
    bool IsAsking() const { return askPanel->Showing(); }

private:
    Steps LetBinWait();

    Ref<RurerEdar::MusicVideo::AskPanel> askPanel;
    Ref<Engine::Button> bin;
    Running waiting;
    Ref<Game::Scripts::CharactersModule::ChangeAvatarVisualComponent> portrait;
    FIELDS(askPanel, bin, portrait)
};

} // namespace Game::Characters_UI::Scripts
