#include "engine/input/Fingers.h"
#include "engine/input/Gestures.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/input/PressedColliders.h"
#include "engine/input/TapSeries.h"

namespace Engine {

COMPONENT_LIST(RegisterPointers, PointerRaycaster, PointerTrigger, PointerDispatcher)

namespace {

void TakeInput() {
    Fingers::BeginFrame();
    Keys::BeginFrame();
    PressedColliders::Tell();
    PointerDispatcher::FollowAll();
    Gestures::Follow();
}

void Reset() {
    Fingers::Reset();
    Keys::Reset();
    TapSeries::StartAnew();
    PressedColliders::Reset();
    Gestures::Reset();
}

} // namespace

void RegisterInput() {
    RegisterPointers();
    World::onInput.Add(Callback<>(TakeInput));
    World::onQuit.Add(Callback<>(Reset));
}

} // namespace Engine
