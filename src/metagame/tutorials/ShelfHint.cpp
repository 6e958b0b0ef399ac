#include "metagame/tutorials/ShelfHint.h"

#include "engine/ui/HitTest.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Veil.h"
#include "foundation/economy/ContentItem.h"

namespace Game::Tutorial {

COMPONENT(ShelfHint, IdleHint)

constexpr float beside = 0.4f; // of a list's breadth; whoever scrolls it leaves it by less

void ShelfHint::OnFrame() {
    for (const Engine::Finger& finger : Engine::Fingers::All()) {
        // Who has pulled something may wait for seconds that it stays there.
        const bool onlyLies = finger.isResting && !Engine::Fingers::HasPulled(finger.id);
        if (finger.phase != Engine::Finger::Phase::Still && !onlyLies) Judge(finger);
    }
    IdleHint::OnFrame();
}

void ShelfHint::Judge(const Engine::Finger& finger) {
    Ref<Object>& thing = pressed[finger.id];
    if (finger.phase == Engine::Finger::Phase::Down) thing = Engine::HitTest(finger.position).object;
    const bool isFromShelf = thing && thing->IsBelow(*object);
    if (isFromShelf && !finger.IsOver()) return;
    if (isFromShelf && IsPulledOut(*thing, finger)) {
        Choose = [this, wanted = Ref<Transform>(thing->transform)] {
            const bool isDue = Insists() && !GameResources::NothingForSale::Holds();
            return Move{isDue ? ThingNear(*wanted) : nullptr};
        };
        CountVainTry();
        const Ref<Transform> shown = Choose().point;
        if (const auto list = GetAbove<Engine::ScrollView>(); list && shown)
            list->Reveal(*Engine::Rectangle::Of(*shown->object));
    } else if (thing || finger.hasMoved) {
        Choose = nullptr;
        Insist(false);
    }
}

bool ShelfHint::IsPulledOut(const Object& thing, const Engine::Finger& finger) const {
    const auto list = GetAbove<Engine::ScrollView>();
    if (!list) return Engine::HitTest(finger.position).object.Get() != &thing;
    const auto area = Engine::Rectangle::Of(*list->object);
    const Vec2 away = area->ScreenToLocal(finger.position) - area->Area().Center(), size = area->Size();
    return list->horizontal ? std::abs(away.y) > (0.5f + beside) * size.y
                            : std::abs(away.x) > (0.5f + beside) * size.x;
}

/// What is refused at this moment is pale.
bool ShelfHint::MayBeTapped(const Object& thing) const {
    if (!thing.IsShown() || !thing.Get<Engine::IPointerClick>()) return false;
    if (const auto item = thing.Get<Common::ContentItem>(); item && !item->MayBeUsed())
        if (!leadsToPrices || !thing.Get<GameResources::ResourceBilling>()->IsCanConsume()) return false;
    return std::ranges::none_of(thing.GetAll<Engine::Veil>(),
                                [](const auto& veil) { return veil->Shade().a < 1; });
}

Ref<Transform> ShelfHint::ThingNear(const Transform& wanted) const {
    std::vector<Object*> things = object->Children();
    std::erase_if(things, [this](const Object* thing) { return !MayBeTapped(*thing); });
    const auto nearest = std::ranges::min_element(things, {}, [&](const Object* thing) {
        return Distance(thing->transform->Position(), wanted.Position());
    });
    return nearest == things.end() ? nullptr : (*nearest)->transform;
}

} // namespace Game::Tutorial
