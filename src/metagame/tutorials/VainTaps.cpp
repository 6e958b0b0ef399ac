#include "metagame/tutorials/VainTaps.h"

#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "location/core/TouchChecker.h"

namespace Game::Tutorial {

void IgnoreVainTaps(IdleHint& hint) {
    const auto club = World::Find<Location::TouchChecker>();
    hint.IsInVain = [&hint, club](const Engine::Finger& finger) {
        if (finger.hasMoved || Engine::PointerDispatcher::IsOverUi(finger.position)) return false;
        return hint.Shown().point || !club->ThingAt(Engine::Camera::Main()->ScreenToWorld(finger.position));
    };
}

} // namespace Game::Tutorial
