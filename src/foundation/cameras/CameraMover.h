#pragma once

#include "engine/draw/Camera.h"
#include "engine/tween/Tween.h"
#include "foundation/Kinds.h"

/// Shows the part of a doll that wears a kind of item: close to the face for lips, all of her for a dress.
class CameraMover : public Component {
public:
    struct CameraTypeSettings {
        ItemType type{};
        Ref<Transform> position;
        float size = 1; ///< half the height that is seen
        FIELDS(type, position, size)
    };

    /// Kinds without a place of their own change nothing.
    void GoToPosition(ItemType type);
    void ResetToStart();
    /// To any place, in `time` seconds.
    void ResetCameraPosition(Vec3 position, float size, float time);

    FIELDS(cam, dataSettings)

protected:
    void OnCreated() override;

private:
    Steps Move(Vec3 position, float size);

    Ref<Engine::Camera> cam;
    std::vector<CameraTypeSettings> dataSettings;
    Vec3 defaultPosition;
    float defaultSize = 0;
    Running moving;
    Engine::Tween gliding, zooming;
};
