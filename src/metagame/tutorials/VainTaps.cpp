#include "metagame/tutorials/VainTaps.h"

#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageController.h"

namespace Game::Tutorial {

void IgnoreVainTaps(IdleHint& hint) {
    const auto club = World::Find<Location::TouchChecker>();
    hint.IsInVain = [&hint, club](const Engine::Finger& finger) {
        if (finger.hasMoved || Engine::PointerDispatcher::IsOverUi(finger.position)) return false;
        if (hint.Shown().point) return true;
        const auto thing = club->ThingAt(Engine::Camera::Main()->ScreenToWorld(finger.position));
        return !thing || thing->GetAbove<Location::PersonageController>();
    };
}

} // namespace Game::Tutorial
