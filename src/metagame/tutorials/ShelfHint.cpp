#include "metagame/tutorials/ShelfHint.h"

#include "engine/input/PointerDispatcher.h"
#include "engine/ui/HitTest.h"
#include "engine/ui/Veil.h"
#include "foundation/economy/ContentItem.h"

namespace Game::Tutorial {

COMPONENT(ShelfHint, IdleHint)

/// What is refused at this moment is pale.
static bool IsFree(const Object& thing) {
    const auto item = thing.Get<Common::ContentItem>();
    if (item && !item->MayBeUsed()) return false;
    return std::ranges::none_of(thing.GetAll<Engine::Veil>(),
                                [](const auto& veil) { return veil->Shade().a < 1; });
}

void ShelfHint::OnFrame() {
    for (const Engine::Finger& finger : Engine::Fingers::All())
        if (finger.phase != Engine::Finger::Phase::Still && !finger.isResting) Judge(finger);
    IdleHint::OnFrame();
}

void ShelfHint::Judge(const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    if (!event) return;
    const Ref<Object> thing = Engine::HitTest(event->pressPosition).object;
    const bool isFromShelf = thing && thing->IsBelow(*object);
    if (isFromShelf && !finger.IsOver()) return;
    if (isFromShelf && thing != Engine::HitTest(finger.position).object) {
        Choose = [this, wanted = Ref<Transform>(thing->transform)] {
            return Move{Insists() ? FreeThingNear(*wanted) : nullptr};
        };
        CountVainTry();
    } else if (thing || finger.hasMoved) {
        Choose = nullptr;
        Insist(false);
    }
}

Ref<Transform> ShelfHint::FreeThingNear(const Transform& wanted) const {
    std::vector<Object*> things = object->Children();
    std::erase_if(things, [](const Object* thing) { return !thing->IsShown() || !IsFree(*thing); });
    const auto nearest = std::ranges::min_element(things, {}, [&](const Object* thing) {
        return Distance(thing->transform->Position(), wanted.Position());
    });
    return nearest == things.end() ? nullptr : (*nearest)->transform;
}

} // namespace Game::Tutorial
