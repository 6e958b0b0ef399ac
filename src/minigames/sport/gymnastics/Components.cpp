/*
 * Registers the gymnastics components with the engine, through one list for each namespace.
 */
#include "engine/objects/Class.h"

namespace SportClub::Gymnastics {
COMPONENT_LIST(RegisterGymnastics, GymnasticsGame, StepBase, StepsUIController, UISlider, HeartAnimation,
               GymnasticsItemSpawner, MovableItem, SkeletonAnimationHandler, CreateMovementItemsHandler,
               SpawnPoint, ClickItem, DragItem, StartDragPoint, ArrowHandler, ParticleHandler,
               GymnasticTutorial)
}

namespace Game::SportClub::Gymnastics::Scripts::Gestures {
COMPONENT_LIST(RegisterGestures, Arrow)
}

// Arrow lives under Game::SportClub, a different namespace from the top-level SportClub, hence the
// two calls.
void RegisterMinigamesSportGymnastics() {
    SportClub::Gymnastics::RegisterGymnastics();
    Game::SportClub::Gymnastics::Scripts::Gestures::RegisterGestures();
}
