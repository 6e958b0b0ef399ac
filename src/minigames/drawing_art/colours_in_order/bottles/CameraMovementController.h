#pragma once

#include "engine/draw/Camera.h"
#include "minigames/drawing_art/colours_in_order/bottles/GameStateController.h"

namespace ColorsInOrder {

struct CameraSettings {
    Vec3 position;
    float size = 6.5f; ///< half the height that is seen, as `SmartAspectRatio::PlainSize`
    FIELDS(position, size)
};

/// Shows floor after floor as the shelves get done, and the whole house at the end. A floor's view must reach
/// no other shelf: one that is done out of turn would leave an open one behind.
class CameraMovementController : public Component {
public:
    void SetOnGamePos(int floor);
    void SetOnStartPosition() { MoveTo(startSettings, 0); }

protected:
    void OnCreated() override;

private:
    void MoveTo(const CameraSettings& settings, float delay);

    Ref<GameStateController> gameStateController;
    Ref<Engine::Camera> mainCamera;
    Ref<Engine::Camera> guiCamera; ///< may be none
    std::vector<CameraSettings> floorsSettings;
    CameraSettings startSettings;
    float movementSpeed = 1; ///< s that each move takes
    FIELDS(gameStateController, mainCamera, Engine::As(guiCamera, "GUICamera"), floorsSettings, startSettings,
           movementSpeed)
};

} // namespace ColorsInOrder
