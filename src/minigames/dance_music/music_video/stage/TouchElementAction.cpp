/*
 * Drags an object by the finger that came down on it. OnFrame notes what each new finger landed
 * on, forgets fingers that are over, and then compares the holders that remain with those of the
 * frame before, to start, continue or end the hold. Only the landing is noted, so a finger that
 * slides onto the object later doesn't take it.
 */
#include "minigames/dance_music/music_video/stage/TouchElementAction.h"

#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"

namespace Game::MusicVideo::Actions {

using Engine::Finger;
namespace Fingers = Engine::Fingers;

COMPONENT(TouchElementAction, Component)

static Vec2 InWorld(Vec2 screen) { return Engine::Camera::Main()->ScreenToWorld(screen); }

/// A place where a doll can be let go is nothing to touch: she may stand behind it.
static Ref<Object> FrontMostAt(Vec2 screen) {
    for (const Engine::PointerHit& hit : HitsAt(screen, Engine::Reach::All))
        if (hit.isUi || hit.object->tag != placeTag) return hit.object;
    return nullptr;
}

void TouchElementAction::OnHidden() {
    touched.clear();
    wasTouched = isHeld = false;
}

void TouchElementAction::OnFrame() {
    for (const Finger& finger : Fingers::All()) {
        if (finger.phase == Finger::Phase::Down) touched[finger.id] = FrontMostAt(finger.position);
        if (finger.IsOver()) Leave(finger);
    }
    const std::vector<const Finger*> holders = Holders();
    // A hold starts only when the holders go from none to exactly one. Two that land together set
    // wasTouched, so lifting one of them afterwards starts nothing.
    const bool comes = holders.size() == 1 && !wasTouched;
    wasTouched = !holders.empty();
    if (isHeld && holders.empty()) {
        isHeld = false;
        OnTouchUp();
    } else if (isHeld) {
        // Adding the movement, instead of copying the finger's position, keeps the object from
        // jumping when the finger that stays is not the one that began.
        if (holders.size() == 1) pointer += holders.front()->delta;
        OnTouchDown();
    } else if (comes) {
        isHeld = true;
        pointer = holders.front()->position;
        OnTouchStart();
    }
}

/// One that has moved it and now waits while the other hand plays keeps it, unless another one takes it over.
std::vector<const Finger*> TouchElementAction::Holders() const {
    std::vector<const Finger*> acting, waiting;
    for (const auto& [id, thing] : touched) {
        const Finger* finger = Fingers::Find(id);
        if (!finger || thing != object) continue;
        if (!finger->isResting) acting.push_back(finger);
        if (finger->isResting && finger->hasMoved && isHeld) waiting.push_back(finger);
    }
    return acting.empty() ? waiting : acting;
}

void TouchElementAction::Leave(const Finger& finger) {
    const auto touch = touched.extract(finger.id);
    // An empty handle means that the finger isn't known, as after OnHidden; a handle with a null
    // thing means that it came down on nothing.
    const bool wasOnNothing = touch && !touch.mapped();
    if (wasOnNothing && finger.MayClick() && !Engine::PointerDispatcher::IsOverUi(finger.position))
        OnTouchOther();
}

void TouchElementAction::OnTouchStart() {
    mouesPosition = pointer;
    TakeHold();
}

// In world units, and taken off again by Position(). An object at x 2 that is taken at x 5 keeps
// 3, so a finger at 9 puts it at 6.
void TouchElementAction::TakeHold() { initialPos = InWorld(mouesPosition) - Vec2(transform->Position()); }

Vec3 TouchElementAction::Position() const { return InWorld(pointer) - Vec2(initialPos); }

} // namespace Game::MusicVideo::Actions
