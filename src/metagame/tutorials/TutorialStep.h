#pragma once

#include "engine/Engine.h"
#include "metagame/finger_hints/FingerAnimations.h"

namespace Game::Tutorial {

/// The settings of one hint, for lessons that are put together in a scene file.
class TutorialStep : public Component {
public:
    float OffsetTime = 0; ///< s
    bool Moving = false;
    bool Scale = false;
    bool Finger = false;
    bool OnlyFinger = false;
    KOZ_Tutorials::FingerAnimations FingerAnimation = KOZ_Tutorials::FingerAnimations::Double_Tap;
    Ref<Transform> PointPosition;

    void DOAction() { sceneEvent.Raise(); }

    FIELDS(Engine::As(OffsetTime, "offsetTime"), Moving, Engine::As(Scale, "scale"), Finger, OnlyFinger,
           FingerAnimation, sceneEvent, PointPosition)

private:
    Event<> sceneEvent;
};

} // namespace Game::Tutorial
