#pragma once

#include "engine/ui/ScrollView.h"

namespace KOZ::Localization {

/// Slides in with the switches of the languages, and out again. Hidden it stands at its anchors.
class SlidingPanel : public Component {
public:
    static constexpr bool onlyOne = true;

    bool default_hidden = true;
    Ref<Transform> Rotator;           ///< is turned by half while the panel is shown, such as an arrow
    Ref<Engine::ScrollView> scroller; ///< of the switches; none: the first below
    Vec2 slide_direction;             ///< how many of its widths and heights it goes, such as [0, -1]
    float sliderDeuration = 0.5f;     ///< s

    /// Shows the panel, or hides it; also in the middle of a slide.
    void ShowMenu();

    void OnCreated() override;
    void OnStarted() override;

    FIELDS(default_hidden, Rotator, scroller, slide_direction, sliderDeuration)

private:
    void ScrollToActive();
    Engine::Rectangle& Slider() const { return *Engine::Rectangle::Of(*object); }

    bool sliderShown = false;
};

} // namespace KOZ::Localization
