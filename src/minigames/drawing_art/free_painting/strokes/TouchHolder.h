#pragma once

#include "engine/draw/Camera.h"

namespace FreePainting {

/// Follows the one finger that paints a stroke, until it leaves. Its points are those of the world.
class TouchHolder : public Component {
public:
    Event<Vec2> OnMoved; ///< not over the UI; for a mouse in every frame, wherever it is
    Event<Vec2> OnEnded;
    static inline Event<Vec2> OnSEnded; ///< of any stroke

    void SetTouchNumber(int id) { fingerId = id; }
    void SetEnableDisable(bool on) { SetEnabled(on); }
    /// None: the main one.
    void SetCamera(Ref<Engine::Camera> camera) { curCamera = std::move(camera); }

protected:
    void OnFrame() override;

private:
    int fingerId = -1; ///< the mouse
    Ref<Engine::Camera> curCamera;
};

} // namespace FreePainting
