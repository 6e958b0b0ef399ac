#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "location/core/Activity.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location::RurerEdar {

/// The blender: lid up, fruit in, lid down, and the juice is poured into a glass. It stands on the jug, which
/// it tilts.
class BlenderController : public Component {
public:
    bool IsOpen() const { return isOpen; }
    bool IsPrepared() const { return prepared; } ///< the juice is ready

    /// The lid stays as it is while the blender mixes or pours.
    void Open();
    void Close();
    /// Shut, it shows where a finger has to tap first.
    void RattleLid();

    /// A fruit without a picture here fills it all the same.
    void SetFruits(int id);
    void EnableFruitsIn(bool show);

    /// Mixes, if there is fruit under a closed lid.
    void StartPrepare();
    void StopPrepare();

    /// The seconds that it takes; 0 when there is nothing to pour.
    float PourOut();
    /// Empty and upright at once.
    void StopPouring();

    FIELDS(distanceSoundVolumeController, cup, juiseSprite, fruitsSprite, anim, activityMovableComponent,
           activityStaticComponent, pourWaterParticle)

private:
    void OnMixed();
    void OnTilted();
    void OnEmptied();

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< may be none
    Ref<Transform> cup;                                               ///< the lid, by its hinge
    Ref<Engine::SpriteRenderer> juiseSprite;
    std::vector<Ref<Engine::SpriteRenderer>> fruitsSprite; ///< by the fruit's id
    Ref<Engine::Animator> anim;                            ///< "Play", "Stop"
    Ref<Activity> activityMovableComponent;                ///< the jug
    Ref<Activity> activityStaticComponent;                 ///< the base
    Ref<Engine::Particles> pourWaterParticle;

    bool isOpen = false, isWithFruits = false, prepared = false, startPrepare = false, startPouring = false;
    Engine::Tween tilting, emptying;
    Game::Scripts::Components::HeadShake rattling;
    LoopSound stream;
};

} // namespace Location::RurerEdar
