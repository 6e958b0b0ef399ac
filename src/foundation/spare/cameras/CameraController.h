#pragma once

#include "engine/draw/Camera.h"
#include "engine/tween/Tween.h"

namespace Additions::CameraUtils {

/// Sends a camera about:
///
///     controller->MoveTo(goal, 4).OnMoveComplete({this, &Tour::Speak});
class CameraController : public Component {
public:
    float Progress = 0; ///< for its callers to keep; 0 when it starts

    /// `seconds` for the whole way, straight from place to place.
    CameraController& MoveToPath(const std::vector<Ref<Transform>>& targets, float orthoSize, float seconds,
                                 Engine::Ease functionOfMove);
    /// In its default time, as the next one.
    CameraController& MoveTo(Vec2 position, float orthoSize);
    CameraController& SetOrthoSize(float size, Engine::Ease functionOfMove);
    void SetPosition(Vec3 position, float orthoSize);
    /// Once, when the move that runs or begins next has ended. Several may wait.
    CameraController& OnMoveComplete(Callback<> callback);

    Ref<Engine::Camera> Cam() const { return cam; }

    FIELDS(cam, defaultSpeed)

protected:
    void OnCreated() override;
    void OnStarted() override { Progress = 0; }

private:
    void Complete();

    Ref<Engine::Camera> cam; ///< none: the main one
    float defaultSpeed = 1;  ///< s for a move
    Event<> onComplete;
};

} // namespace Additions::CameraUtils
