#pragma once

#include "characters/creator/CharacterKiller.h"
#include "characters/creator/ShowHideButton.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "foundation/widgets/OneWish.h"

class PanelMover;

namespace Game::Characters_UI::Scripts {

/// The strip with all dolls at the bottom of a club. It slides up and down: by its button, and by itself when
/// a doll is carried there, when a finger picks something up and when the picture is pulled. While it is
/// down, the small panel with the arrows is seen.
class Panel : public Component {
public:
    static inline Event<> onShowed, onHidden;

    bool IsLocked = false; ///< it moves only by its button and by calls
    Event<> OnCreateAvatarCall;

    bool IsHidden() const { return isHidden; }
    void ShowPanel() { Turn(false); }
    void HidePanel() { Turn(true); }
    /// Only slides the strip: the room behind the avatar creator. Nobody is told.
    void Show();
    void Hide();
    /// Brings that card into view. Else a strip that has come up goes on to its newest card.
    void Reveal(const Object& card);

    /// For its button.
    void Button_OnCreateAvatar();

protected:
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void Turn(bool hide);
    void Slide(float to, Callback<> then);

    Ref<Engine::Rectangle> panel;
    Ref<Engine::ScrollView> scrollRect;
    Ref<Engine::Canvas> canvas; ///< with the dolls; off while it is down
    Ref<ShowHideButton> showHideButton;
    Ref<PanelMover> charactersIconsPanel;
    Ref<CharacterKiller> characterKiller;
    float yHiddenPosition = -400, yShowedPosition = 0;
    bool isHidden = true;
    ::Game::Scripts::Components::OneWish wish{0.8}; ///< who taps the button twice wants to see what comes
    bool isAtCard = false;                          ///< somebody has chosen what the strip shows
    Engine::Tween sliding, scrolling;
    Connections links;
    FIELDS(panel, scrollRect, canvas, showHideButton, charactersIconsPanel, characterKiller, yHiddenPosition,
           yShowedPosition)
};

} // namespace Game::Characters_UI::Scripts
