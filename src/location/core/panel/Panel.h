#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"

class PanelMover;

namespace Game::Characters_UI::Scripts {

class ShowHideButton;

/// The strip with all dolls at the bottom of a club. It slides up and down: by its button, and by itself when
/// a doll is carried there, when a finger picks something up and when the picture is pulled. While it is
/// down, the small panel with the arrows is seen.
class Panel : public Component {
public:
    static inline Event<> onShowed, onHidden;

    bool IsLocked = false; ///< it moves only by its button and by calls
    Event<> OnCreateAvatarCall;

    bool IsHidden() const { return isHidden; }
    void ShowPanel();
    void HidePanel();
    /// Only slides the strip: the room behind the avatar creator. Nobody is told.
    void Show();
    void Hide();

    /// For the buttons.
    void Button_OnShowHide();
    void Button_OnCreateAvatar();

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    Ref<Engine::Rectangle> panel;
    Ref<Engine::ScrollView> scrollRect;
    Ref<Engine::Canvas> canvas; ///< off while it is down
    Ref<ShowHideButton> showHideButton;
    Ref<PanelMover> charactersIconsPanel;
    float yHiddenPosition = -400, yShowedPosition = 0;
    bool isHidden = true;
    Engine::Tween sliding;
    FIELDS(Engine::As(panel, "_panel"), Engine::As(scrollRect, "_scrollRect"), Engine::As(canvas, "_canvas"),
           Engine::As(showHideButton, "_showHideButton"),
           Engine::As(charactersIconsPanel, "_charactersIconsPanel"),
           Engine::As(yHiddenPosition, "_yHiddenPosition"), Engine::As(yShowedPosition, "_yShowedPosition"))
};

} // namespace Game::Characters_UI::Scripts
