#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "foundation/economy/CollectorCounterView.h"
#include "foundation/world/PositionCalculation.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "minigames/water/slide/bonuses/Magnet.h"
#include "minigames/water/slide/input/InputSystems.h"
#include "minigames/water/slide/view/Progress.h"
#include "minigames/water/slide/view/RaceGuide.h"

namespace Game::WaterSlide {

/// Is shown while the magnet is on, and runs empty.
class MagnetUIProgress : public Component {
public:
    void Initialize(Magnet& magnet);

private:
    void Drain();

    Ref<Engine::Image> filler;
    float duration = 0;
    Engine::Tween draining;
    FIELDS(filler)
};

/// All that lies over the race.
class UI : public Component {
public:
    Ref<MiniGames::Countdown> countdown;
    Ref<UIInputSystem> uiInputSystem;

    void Initialize(Ref<Engine::Camera> uiCamera, Ref<Engine::Camera> worldCamera,
                    Ref<Scripts::Interfaces::ICollector<>> collector, Progress playerProgress,
                    Progress enemyProgress, Magnet& magnet);
    /// Helps a child to steer her.
    void Attend(Ref<Rigidbody2DVelocityMovement> racer);
    /// The child has nothing to steer any more.
    void FadeControls();

private:
    std::vector<Ref<Engine::Canvas>> canvasArray;
    Ref<Scripts::AnimatedObjectsFlightModule::CollectorToViewMediator> collectorToViewMediator;
    Ref<Scripts::Common::BetweenCamerasPositionCalculation> betweenCamerasPositionCalculation;
    Ref<ProgressIndicationSystem> progressIndicationSystem;
    Ref<MagnetUIProgress> magnetUIProgress;
    Ref<RaceGuide> guide;
    std::vector<Ref<Engine::Group>> controls;
    FIELDS(countdown, uiInputSystem, canvasArray, collectorToViewMediator, betweenCamerasPositionCalculation,
           progressIndicationSystem, magnetUIProgress, guide, controls)
};

} // namespace Game::WaterSlide
