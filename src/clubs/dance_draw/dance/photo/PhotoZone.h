#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/ActivityTaker.h"
#include "location/life/things/switches/Switches.h"

namespace Location::RurerEdar {

/// The photo corner's backdrop: pairs of a wall and a floor, numbered from 0 without gaps.
class PhotoZoneController : public Component {
public:
    /// The next pair; after the last one the default pair, and then on from pair 1.
    void ChangeImage();

    FIELDS(defauldWall, defaultFloor, wallSpriteRenderer, floorSpriteRenderer, wallPath, floorPath)

private:
    Ref<Engine::Sprite> defauldWall, defaultFloor;
    Ref<Engine::SpriteRenderer> wallSpriteRenderer, floorSpriteRenderer;
    std::string wallPath = "PhotoZoneImages/Walls/", floorPath = "PhotoZoneImages/Floors/";
    int currentImageIndex = 0;
};

/// A tap changes the backdrop, but not so often that it flashes: it may take a moment, and some taps become
/// one.
class PhotoZoneActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override {}

    FIELDS(photoZoneController)

private:
    Steps ChangeSoon();

    Ref<PhotoZoneController> photoZoneController;
    Running change;
};

/// Where a doll poses.
class PhotoZoneTaker : public ActivityTaker {};

} // namespace Location::RurerEdar
