#pragma once

#include "engine/draw/Camera.h"
#include "location/core/TouchChecker.h"

namespace Location {

/// Lets a finger pull the club's picture about. It stands on the main camera. While something else needs the
/// finger or the camera, it is off.
class CameraMoving : public Component {
public:
    static inline Event<> movementStart; ///< a finger came down while pulling is allowed
    static inline Event<> movementStop;  ///< any finger has left; the picture may still glide
    static inline Event<> fixEnd;        ///< the picture has come to rest after a pull

    /// For lessons. What else holds the picture still goes on doing so.
    void Play() { Hold(lesson, false); }
    void Stop() { Hold(lesson, true); }
    /// Ends this pull and its glide; the next finger may pull again.
    void StopParial() { isPulled = isGliding = false; }

protected:
    void OnCreated() override { cam = Get<Engine::Camera>(); }
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnLateFrame() override;

private:
    /// What holds the picture still.
    enum Holder : unsigned { lesson = 1, thing = 2, travel = 4, entrance = 8 };
    void Hold(Holder by, bool on);

    void StartDrag();
    void OnDrag();
    void EndDrag();

    float speed = 9; ///< how closely it follows the finger, and how soon it rests afterwards
    FIELDS(speed)

    Ref<Engine::Camera> cam;
    Vec3 from, to;   ///< where the camera stood when the finger came, and where the finger wants it
    Vec2 fingerFrom; ///< pixels
    bool isPulled = false, isGliding = false;
    unsigned holders = 0;
    Connections links;
};

} // namespace Location
