#include "minigames/drawing_art/find_the_doll/task/DollColliderHandler.h"

#include "engine/draw/Camera.h"
#include "engine/physics/Physics.h"
#include "engine/skeleton/WorldSkeleton.h"

namespace ArtClub::FindTheDoll {

using Engine::Finger;

COMPONENT(DollColliderHandler, Component)

constexpr float longestSlip = 1; // units on the screen: a small child's tap is no stitch
// Units by which a child's tap misses a doll's middle; who walks has moved on by then.
constexpr float offWhoStands = 0.4f, offWhoWalks = 0.8f;

void DollColliderHandler::SetDolls(const std::vector<Ref<DollController>>& dolls) {
    for (const auto& doll : dolls)
        if (doll->dollClickHandler) dollClickHandlers.push_back(doll->dollClickHandler);
}

void DollColliderHandler::Init(const std::vector<Looks>& heads) {
    for (const auto& doll : dollClickHandlers)
        if (std::ranges::count(heads, doll->ID(), &CharacterSkin::ID) > 0) doll->Init();
}

void DollColliderHandler::OnFrame() {
    // Not of all: a thumb that lies on the crowd while the other hand pulls it taps nobody.
    for (const Finger& finger : Engine::Fingers::Acting())
        if (finger.phase == Finger::Phase::Down || finger.IsOver()) Follow(finger);
}

static bool IsPull(const Finger& finger) {
    return finger.Way() > longestSlip * Engine::Camera::Main()->PixelsPerUnit();
}

void DollColliderHandler::Follow(const Finger& finger) {
    if (!finger.IsOver()) {
        const Vec2 point = Engine::Camera::Main()->ScreenToWorld(finger.position);
        pressed[finger.id] = ChooseAt(point, Engine::Physics::At(point, tapped));
        return;
    }
    // Not whom it leaves: the crowd walks on, and a photo moves the view.
    const Ref<Engine::Collider> meant = pressed[finger.id];
    pressed.erase(finger.id);
    if (!meant || !finger.MayClick() || IsPull(finger)) return;
    if (const auto doll = meant->Get<DollClickHandler>()) doll->Clicked();
}

bool DollColliderHandler::Reaches(const DollController& doll) const {
    const float off = doll.dollMoving->InMove() ? offWhoWalks : offWhoStands;
    return std::ranges::all_of(std::array{-off, off}, [&](float aside) {
        const Vec2 point = Vec2(doll.middle->Position()) + Vec2(aside, 0);
        const auto found = ChooseAt(point, Engine::Physics::At(point, tapped));
        return found && found->object == doll.object;
    });
}

/// In the space of her body.
static bool Covers(Engine::SkeletonPlayer& body, Vec2 point) {
    bool covers = false;
    body.Posed().ForEachDrawn([&](const Engine::Skeleton::Drawn& part) {
        const Engine::Sprite* picture = covers ? nullptr : body.data->SpriteOf(part.picture);
        if (!picture) return;
        for (const auto& outline : picture->Outline()) { // who leaves it to the right crosses an odd number
            Vec2 from = part.place * outline.back();
            for (const Vec2 corner : outline) {
                const Vec2 to = part.place * corner;
                if ((from.y > point.y) != (to.y > point.y) &&
                    point.x < Engine::Mix(from.x, to.x, (point.y - from.y) / (to.y - from.y)))
                    covers = !covers;
                from = to;
            }
        }
    });
    return covers;
}

Ref<Engine::Collider> DollColliderHandler::ChooseAt(Vec2 point, const Hits& hits) {
    if (hits.empty()) return nullptr;
    const auto frontMost = hits.front()->Get<DollClickHandler>();
    if (frontMost && frontMost->IsActive()) return hits.front();
    const auto isSeen = [&](const Ref<Engine::Collider>& hit) {
        const auto body = hit->GetBelow<Engine::WorldSkeleton>();
        return body && Covers(*body, body->transform->ToLocal(point));
    };
    const auto seen = std::ranges::find_if(hits, isSeen);
    return seen == hits.end() ? hits.front() : *seen;
}

} // namespace ArtClub::FindTheDoll
