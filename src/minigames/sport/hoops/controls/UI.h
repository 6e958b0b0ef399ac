#pragma once

#include "engine/ui/Canvas.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "minigames/sport/hoops/controls/UiInputsSystem.h"
#include "minigames/sport/hoops/controls/Views.h"

namespace Game::SportClub::Hoops::Scripts {

/// The root of all that is flat in the race.
class UI : public Component {
public:
    Ref<UiInputsSystem> uiInputsSystem;
    Ref<InputPanel> inputPanel;
    Ref<ScoreView> scoreView;
    Ref<MiniGames::Countdown> countdown;

    void Initialize(const Ref<Engine::Camera>& worldCamera,
                    Ref<::Game::Scripts::Common::FixedUpdateTimer> timerInfoProvider);

private:
    std::vector<Ref<Engine::Canvas>> canvases;
    Ref<TimerView> timerView;
    FIELDS(uiInputsSystem, inputPanel, scoreView, countdown, canvases, timerView)
};

} // namespace Game::SportClub::Hoops::Scripts
