#include "minigames/drawing_art/free_painting/strokes/TouchHolder.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace FreePainting {

using Engine::Finger;

COMPONENT(TouchHolder, Component)

void TouchHolder::OnFrame() {
    if (!curCamera) curCamera = Engine::Camera::Main();
    const Finger* finger = Engine::Fingers::Find(fingerId);
    const Vec2 screen = finger ? finger->position : Engine::FirstFinger::Position();
    const Vec2 point = curCamera->ScreenToWorld(screen);
    if (!finger || finger->IsOver()) {
        SetEnableDisable(false); // the next finger with this number has a stroke of its own
        OnEnded.Raise(point);
        OnSEnded.Raise(point);
    } else if (finger->isMouse ||
               (finger->phase == Finger::Phase::Moved && !Engine::PointerDispatcher::IsOverUi(screen)))
        OnMoved.Raise(point);
}

} // namespace FreePainting
