#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "foundation/economy/CollectorCounterView.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "minigames/sport/stack_jump/views/HeartsView.h"
#include "minigames/sport/stack_jump/views/ScoreView.h"

namespace Game::StackJump {

/// The root of all that lies over the game.
class UI : public Component {
public:
    Ref<HeartsView> heartsView;
    Ref<ScoreView> scoreView;
    Ref<MiniGames::Countdown> countdown;
    Ref<Scripts::AnimatedObjectsFlightModule::CollectorCounterView> collectorCounterView;

    void Initialize(Ref<Engine::Camera> worldCamera);

private:
    std::vector<Ref<Engine::Canvas>> canvasArray;
    FIELDS(heartsView, scoreView, countdown, collectorCounterView, canvasArray)
};

} // namespace Game::StackJump
