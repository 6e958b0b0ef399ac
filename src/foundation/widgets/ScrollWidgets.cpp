#include "foundation/widgets/ScrollWidgets.h"

#include "engine/ui/Canvas.h"

namespace Game::Scripts::Common {

COMPONENT(ScrollRectSliderMediator, Component)

void ScrollRectSliderMediator::OnCreated() {
    slider->onChanged.Add(this, &ScrollRectSliderMediator::MoveScroll);
    scrollRect->onMoved.Add(this, &ScrollRectSliderMediator::MoveSlider);
}

void ScrollRectSliderMediator::MoveScroll(float value) {
    if (scrollRect->horizontal) scrollRect->SetHorizontalPosition(value);
    if (scrollRect->vertical) scrollRect->SetVerticalPosition(value);
}

void ScrollRectSliderMediator::MoveSlider(Vec2 position) {
    slider->SetSilently(scrollRect->horizontal ? position.x : position.y);
}

} // namespace Game::Scripts::Common

namespace UISelect {

COMPONENT(ImageAlphaControlByScroll, Component)

void ImageAlphaControlByScroll::OnHidden() {
    if (scrollRect) scrollRect->onMoved.Remove(this, &ImageAlphaControlByScroll::UpdateAlpha);
}

void ImageAlphaControlByScroll::OnStarted() {
    Engine::Canvas::UpdateAll();
    UpdateAlpha(scrollRect->Position());
}

void ImageAlphaControlByScroll::UpdateAlpha(Vec2 position) {
    const float place = controlType == ControlType::Horizontal ? position.x : position.y;
    image->SetColor(image->color.WithAlpha(transparentCurve.At(std::clamp(place, 0.f, 1.f))));
}

} // namespace UISelect
