#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/life/things/outfits/OutfitVariant.h"

// What states look for at their place or thing.

namespace Engine {
class Animator;
}

namespace Location {

class ActivityTaker;
class DistanceSoundVolumeController;

/// Stands beside the place of a trampoline, and says where the bouncing is heard.
class TrampolineController : public Component {
public:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it is silent
    FIELDS(distanceSoundVolumeController)
};

class TrampolineSmallController : public TrampolineController {};

class WaterTrampolineController : public TrampolineController {
public:
    Ref<Engine::Animator> animator; ///< with the triggers "Start" and "Stop"

    void StartAnimation();
    void StopAnimation();

    FIELDS(animator)
};

/// Hoops that hang from the ceiling. While a doll is in them they are seen as her prop.
class HangingHoopController : public Component {
public:
    Ref<ActivityTaker> takerComponent;

    void EnableHoop(bool on) { hoop->SetActive(on); }

    FIELDS(takerComponent, hoop)

private:
    Ref<Object> hoop; ///< their picture
};

/// A wig, and the hair that a doll gets from it.
class WigController : public Component {
public:
    Event<WigController&> needSetWig; ///< it wants another style

    OutfitVariant outfitVariant;

    void PostEvent() { needSetWig.Raise(*this); }
    void SetNewWig(const OutfitVariant& style);

    FIELDS(spriteRenderer, outfitVariant)

protected:
    void OnStarted() override { PostEvent(); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

} // namespace Location
