#include "metagame/tutorials/VainTaps.h"

#include "characters/closet/CategoryButton.h"
#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/input/PressedColliders.h"
#include "engine/ui/CircularList.h"
#include "foundation/world/PointerSystem.h"
#include "location/core/StationaryActivity.h"
#include "location/core/doll/PersonageController.h"
#include "metagame/minigame_frame/frame/Spectator.h"

namespace Game::Tutorial {

void IgnoreVainTaps(IdleHint& hint) {
    const auto club = World::Find<Location::TouchChecker>();
    hint.IsInVain = [&hint, club](const Engine::Finger& finger) {
        if (Engine::Fingers::HasPulled(finger.id) || Engine::PointerDispatcher::IsOverUi(finger.position))
            return false;
        if (hint.Shown().point) return true;
        const auto thing = club->ThingAt(Engine::Camera::Main()->ScreenToWorld(finger.position));
        if (!thing || thing->GetAbove<Location::PersonageController>()) return true;
        const auto tapped = thing->Get<Location::StationaryActivity>();
        return tapped && (tapped->indexTap < 0 || !tapped->IsCanUsed());
    };
}

void IgnoreVainTries(IdleHint& hint) {
    hint.IsInVain = [](const Engine::Finger& finger) {
        const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
        if (!event) return true;
        const Vec2 pull = event->position - event->pressPosition;
        const bool scrolls = Engine::Fingers::HasPulled(finger.id) && std::abs(pull.y) > std::abs(pull.x);
        return !scrolls && !(event->pressed && event->pressed->Get<Controllers::CategoryButton>());
    };
}

/// A circular list takes each touch, but only a drag moves it, and a tap on one of its boxes.
static bool IsBesideBoxes(const Engine::PointerEvent& event) {
    return event.pressed->Get<Engine::CircularList>() && !event.dragged &&
           !(event.over && event.over->GetAbove<Engine::CircularListBox>());
}

/// A piano key, say: what hears of fingers from a `PointerSystem` is pressed for nobody else.
static bool IsPlayed(const Engine::PointerEvent& event) {
    return event.over && event.over->Get<Scripts::PointerSystem::IPointerDown>();
}

void IgnoreTouchesOfNothing(IdleHint& hint) {
    hint.IsInVain = [](const Engine::Finger& finger) {
        const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
        if (event && event->pressed)
            return event->pressed->Get<MiniGames::Spectator>() || IsBesideBoxes(*event);
        const bool isTaken = event && (event->dragged || IsPlayed(*event));
        return !isTaken && !Engine::PressedColliders::Has(finger.id);
    };
}

} // namespace Game::Tutorial
