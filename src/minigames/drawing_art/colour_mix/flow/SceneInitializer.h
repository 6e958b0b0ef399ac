#pragma once

#include "engine/draw/Camera.h"
#include "foundation/widgets/PanelMover.h"
#include "minigames/drawing_art/colour_mix/colours/ColorVariantsGenerator.h"

namespace ColorMix {

/// Opens the game: a close look at the target, then the whole table, onto which bottles and brush slide.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    Steps MoveCamera();
    Steps ShowPanel(Ref<PanelMover> panel, float delay);
    Steps ShowBrush();

    Ref<ColorVariantsGenerator> colorVariantsGenerator;
    Ref<PanelMover> colorPanelMover, brushPanelMover;
    Ref<::Game::Tutorial::TutorialBase> tutorialBase;
    float timeToShowColors = 0, timeToShowBrush = 0; ///< s after the camera sets out
    Ref<Engine::Camera> camera;
    float cameraMoveTime = 0; ///< s that it waits, and then moves
    Vec3 endCameraPosition;
    float finalCameraScale = 5; ///< half the height of its view at 16:9; narrower screens keep that width
    FIELDS(colorVariantsGenerator, colorPanelMover, brushPanelMover, tutorialBase, timeToShowColors,
           timeToShowBrush, camera, cameraMoveTime, endCameraPosition, finalCameraScale)
};

} // namespace ColorMix
