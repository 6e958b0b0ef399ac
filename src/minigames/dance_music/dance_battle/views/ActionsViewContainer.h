#pragma once

#include "minigames/dance_music/dance_battle/views/ActionView.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The strip of moves above a dancer. The current one stands at its origin.
class ActionsViewContainer : public Component {
public:
    Event<> OnTouched; ///< if it has a collider

    void Initialize(Ref<ActionInfoProvider> provider) { actionInfoProvider = provider; }
    /// Puts the move at the far end.
    void CreateAndRegisterActionView(ActionRef action);
    void SetInitialPosition() { content->SetAnchoredPosition(contentInitialPosition); }
    /// Makes a move of the strip the current one. It glides there, with `force` it jumps.
    void SnapTo(const ActionRef& action, bool force);
    void Hide();
    void OnPointerPressed() override { OnTouched.Raise(); }

    Ref<ActionView> CurrentActionView() const { return currentActionView; }
    /// The one that was current before the last `SnapTo`.
    Ref<ActionView> PrevActionView() const { return prevActionView; }

private:
    Ref<ActionView> TakeView();

    Ref<ActionView> actionViewTemplate;
    Ref<Engine::Rectangle> content; ///< with a layout
    bool actionsLeftToRight = true; ///< new ones come first in the layout
    bool withFocus = true;
    bool emptyFrames = false;
    Vec2 contentInitialPosition;
    Ref<Engine::Group> canvasGroup;
    Ref<ActionInfoProvider> actionInfoProvider;
    Ref<ActionView> currentActionView, prevActionView;
    std::vector<Ref<ActionView>> actionViews;
    Engine::Tween tween;
    FIELDS(actionViewTemplate, content, actionsLeftToRight, withFocus, emptyFrames, contentInitialPosition,
           canvasGroup)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
