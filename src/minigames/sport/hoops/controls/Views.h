#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "foundation/time/FixedUpdateTimer.h"

namespace Game::SportClub::Hoops::Scripts {

/// The tray that brings the buttons in and takes them away.
class InputPanel : public Component {
public:
    void Show() { SlideTo(anchoredShowPosition); }
    void Hide() { SlideTo(anchoredHidePosition); }

private:
    void SlideTo(Vec2 position);

    Vec2 anchoredShowPosition, anchoredHidePosition;
    float duration = 0.5f; ///< s
    FIELDS(anchoredShowPosition, anchoredHidePosition, duration)
};

class ScoreView : public Component {
public:
    void SetScore(int score) { text->SetText(std::to_string(score)); }

private:
    Ref<Engine::Label> text;
    FIELDS(text)
};

/// A dial of the time that is left. It never leaps: after a bonus it is seen to climb.
class TimerView : public Component {
public:
    void SetTimerInfoProvider(Ref<::Game::Scripts::Common::FixedUpdateTimer> timer) {
        timerInfoProvider = std::move(timer);
    }

protected:
    void OnFrame() override;

private:
    Ref<Engine::Image> filler;
    Ref<Transform> arrow;
    Ref<::Game::Scripts::Common::FixedUpdateTimer> timerInfoProvider;
    float maxSpeedDecrease = 0.1f, maxSpeedIncrease = 0.1f; ///< whole dials per second
    float velocity = 0;
    float t = 1; ///< the part that is shown
    FIELDS(filler, arrow, maxSpeedDecrease, maxSpeedIncrease)
};

} // namespace Game::SportClub::Hoops::Scripts
