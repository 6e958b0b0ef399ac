#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"

namespace Game::Scripts::Common {

/// A scroll view and a slider that move each other.
class ScrollRectSliderMediator : public Component {
public:
    FIELDS(scrollRect, slider)

protected:
    void OnCreated() override;

private:
    void MoveScroll(float value);
    void MoveSlider(Vec2 position);

    Ref<Engine::ScrollView> scrollRect;
    Ref<Engine::Slider> slider;
};

} // namespace Game::Scripts::Common

namespace UISelect {

/// Fades a picture with the place of a scroll view: an arrow that is seen while there is more in its
/// direction.
class ImageAlphaControlByScroll : public Component {
public:
    FIELDS(transparentCurve, image, controlType, scrollRect)

protected:
    void OnShown() override { scrollRect->onMoved.Add(this, &ImageAlphaControlByScroll::UpdateAlpha); }
    void OnHidden() override;
    void OnStarted() override;

private:
    void UpdateAlpha(Vec2 position);

    enum class ControlType { Vertical, Horizontal };
    Curve transparentCurve; ///< from the place, 0 to 1, to the opacity
    Ref<Engine::Image> image;
    ControlType controlType = ControlType::Vertical;
    Ref<Engine::ScrollView> scrollRect;
};

} // namespace UISelect
