#include "metagame/tutorials/ShelfHint.h"

#include "engine/input/PointerDispatcher.h"
#include "engine/ui/HitTest.h"

namespace Game::Tutorial {

COMPONENT(ShelfHint, IdleHint)

void ShelfHint::OnFrame() {
    using enum Engine::Finger::Phase;
    for (const Engine::Finger& finger : Engine::Fingers::All())
        if ((finger.phase == Down || finger.phase == Up) && !finger.isResting) Judge(finger);
    IdleHint::OnFrame();
}

void ShelfHint::Judge(const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    if (!event) return;
    const Ref<Object> thing = Engine::HitTest(event->pressPosition).object;
    const bool isFromShelf = thing && thing->IsBelow(*object);
    if (isFromShelf && thing != Engine::HitTest(finger.position).object) {
        Choose = [place = Ref<Transform>(thing->transform)] { return Move{place}; };
        CountVainTry();
    } else if (!isFromShelf || finger.IsOver()) {
        Choose = nullptr;
        Insist(false);
    }
}

} // namespace Game::Tutorial
