#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Control.h"

namespace Additions::RetractableUI {

/// Comes from a hidden place and goes back there, growing and shrinking on the way.
class RetractableBase : public Component {
public:
    virtual void Show(float time, float scale, Callback<> completed = {});
    virtual void Hide(float time, float scale, Callback<> completed = {});

    Vec2 ShowPos() const { return showPos; }
    Vec2 HidePos() const { return hidePos; }
    /// Where it stands now is that place from here on.
    void CopyShowPosition() { showPos = Rect().AnchoredPosition(); }
    void CopyHiddenPosition() { hidePos = Rect().AnchoredPosition(); }
    void MoveToShowPosition() { Rect().SetAnchoredPosition(showPos); }
    void MoveToHidePosition() { Rect().SetAnchoredPosition(hidePos); }

    FIELDS(rectTransform, useScale, showPos, hidePos, showEase, hideEase)

protected:
    Engine::Rectangle& Rect() const {
        return rectTransform ? *rectTransform : *Engine::Rectangle::Of(*object);
    }

private:
    void Move(Vec2 to, float time, float scale, Engine::Ease ease, Callback<> completed);

    Ref<Engine::Rectangle> rectTransform; ///< none: its own
    bool useScale = true;
    Vec2 showPos, hidePos; ///< counted from its anchors
    Engine::Ease showEase = Engine::Ease::InBack, hideEase = Engine::Ease::OutBack;
};

/// A panel with nothing else to it.
class RetractablePanel : public RetractableBase {};

/// A button that squeezes itself first and acts then.
class RetractableButton : public RetractableBase {
public:
    Event<> OnStartClick; ///< at the tap
    Event<> OnClick;      ///< after the squeeze

    void Click();
    void EnableInteractable() { button->SetInteractable(true); }
    void DisableInteractable() { button->SetInteractable(false); }

    FIELDS(button, clickScale, timeScale, clickEase, OnStartClick, OnClick)

protected:
    void OnStarted() override;
    virtual void OnClickComplete() { OnClick.Raise(); }

    Ref<Engine::Button> button; ///< none: its own

private:
    float clickScale = 0.8f;
    float timeScale = 1; ///< s, of the whole squeeze
    Engine::Ease clickEase = Engine::Ease::InBack;
    bool isClicked = false;
};

} // namespace Additions::RetractableUI
