#pragma once

#include "foundation/sounds/BackgroundSound.h"
#include "metagame/Names.h"
#include "minigames/sport/gymnastics/apparatus/GymnasticsItemSpawner.h"
#include "minigames/sport/gymnastics/apparatus/SkeletonAnimationHandler.h"
#include "minigames/sport/gymnastics/routine/StepBase.h"
#include "minigames/sport/gymnastics/routine/StepsUIController.h"
#include "minigames/sport/gymnastics/routine/UISlider.h"

namespace SportClub::Gymnastics {

/// The whole visit: countdown, then for each step the apparatus and its exercise, then the reward. Nobody can
/// lose.
class GymnasticsGame : public Component {
public:
    /// Draws the steps and offers the first apparatus.
    void Init();
    void OnNextStep(GymnasticType type);
    void StartStep(GymnasticType type);
    void StopAnimate();
    /// Pays once, however often it is called.
    void ShowFinalPanel();

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override;

private:
    void CharacterInitialize();
    Steps OfferFirst();
    Steps OpenPanel();

    Ref<Object> doll;
    Contestant::StandingPose pose = Contestant::StandingPose::ThreeQuarters;
    std::vector<Ref<StepBase>> stepBases; ///< at least as many as the strip has images
    Ref<UISlider> slider;
    Ref<StepsUIController> stepUIController;
    Ref<SkeletonAnimationHandler> skeletonAnimationHandler;
    Ref<CreateMovementItemsHandler> createMovementItemsHandler;
    Ref<GymnasticsItemSpawner> itemSpawner;
    Ref<Countdown> countdown;
    Ref<Game::Scripts::BackgroundSound> backgroundSound;
    Ref<GymnasticTutorial> tutorial;
    bool finished = false;
    Connections links;
    FIELDS(doll, pose, stepBases, slider, stepUIController, skeletonAnimationHandler,
           createMovementItemsHandler, itemSpawner, countdown, backgroundSound, tutorial)
};

} // namespace SportClub::Gymnastics
