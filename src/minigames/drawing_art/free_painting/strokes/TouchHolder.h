#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"

namespace FreePainting {

/// Follows the one finger that paints a stroke, until it leaves. Its points are those of the world.
class TouchHolder : public Component {
public:
    /// Not over the UI, and from where it came down as soon as it turns out to be more than a wobble; for a
    /// mouse in every frame, wherever it is.
    Event<Vec2> OnMoved;
    /// It leaves without having moved. A thumb or a palm that only lay there while another one painted says
    /// nothing.
    Event<Vec2> OnTapped;
    Event<Vec2> OnEnded;                ///< in each case, after the others
    static inline Event<Vec2> OnSEnded; ///< of any stroke

    void SetTouchNumber(int id) { fingerId = id; }
    /// Where it came down.
    void SetStart(Vec2 point) { wobble = {point}; }
    void SetEnableDisable(bool on) { SetEnabled(on); }
    /// None: the main one.
    void SetCamera(Ref<Engine::Camera> camera) { curCamera = std::move(camera); }

protected:
    void OnFrame() override;

private:
    void Follow(const Engine::Finger& finger, Vec2 point);
    bool IsTap(const Engine::Finger& finger) const;

    int fingerId = -1;        ///< the mouse
    std::vector<Vec2> wobble; ///< where it came down, and was while it could still become a tap
    bool hasMoved = false;
    float idle = 0; ///< s that it has lain still beside one that painted
    Ref<Engine::Camera> curCamera;
};

} // namespace FreePainting
