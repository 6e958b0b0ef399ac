#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Rectangle.h"

/// Slides a panel in and out. It takes its place when the scene opens, and stays where the last call sends
/// it.
class PanelMover : public Component {
public:
    Event<> OnShowEvent; ///< when it sets out
    Event<> OnHideEvent; ///< when it has gone, or is called back on its way

    void ShowPanel();
    void HidePanel();
    /// For the next time that it hides.
    void ChangeHideY(float offset) { hideY += offset; }

    FIELDS(panel, hideOnAwake, showX, showY, showTime, OnShowEvent, hideX, hideY, hideTime, OnHideEvent)

protected:
    void OnCreated() override;

private:
    void Slide(Vec2 to, float seconds);
    void EndHiding();

    Ref<Engine::Rectangle> panel; ///< none: its own
    bool hideOnAwake = false;
    float showX = 0, showY = 0, hideX = 0, hideY = 0; ///< counted from its anchors
    float showTime = 0, hideTime = 0;                 ///< s
    Engine::Tween sliding;
    bool isHiding = false;
};
