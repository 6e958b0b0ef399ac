#include "minigames/dance_music/music_video/stage/TouchElementAction.h"

#include "engine/draw/Camera.h"

namespace Game::MusicVideo::Actions {

using Engine::Gesture, Engine::Gestures;

COMPONENT(TouchElementAction, Component)

static Vec2 InWorld(Vec2 screen) { return Engine::Camera::Main()->ScreenToWorld(screen); }

void TouchElementAction::OnShown() {
    Gestures::onStart.Add(&links, [this](const Gesture& gesture) {
        if (IsOwn(gesture)) OnTouchStart();
    });
    Gestures::onDown.Add(&links, [this](const Gesture& gesture) {
        if (IsOwn(gesture)) OnTouchDown();
    });
    Gestures::onUp.Add(&links, [this](const Gesture& gesture) {
        if (IsOwn(gesture))
            OnTouchUp();
        else if (!gesture.picked && !gesture.IsOverUi())
            OnTouchOther();
    });
}

bool TouchElementAction::IsOwn(const Gesture& gesture) {
    pointer = gesture.position;
    return gesture.picked == object && gesture.touchCount <= 1;
}

void TouchElementAction::OnTouchStart() {
    mouesPosition = pointer;
    TakeHold();
}

void TouchElementAction::TakeHold() { initialPos = InWorld(mouesPosition) - Vec2(transform->Position()); }

Vec3 TouchElementAction::Position() const { return InWorld(pointer) - Vec2(initialPos); }

} // namespace Game::MusicVideo::Actions
