#include "metagame/tutorials/Follower.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace Game::Tutorial {

constexpr int playsAlone = 6;  // touches of her own
constexpr int takenBack = 2;   // of them by one that follows the hand: who thinks may come to the same
constexpr float lateness = 1;  // s; a small child still goes where the hand was so long ago
constexpr float aside = 0.12f; // of the screen's height; so far from there she may touch

/// The latest one.
static struct {
    Ref<const Transform> point;
    int layer = 0;
    double seen = 0;
} hand;

void Follower::See(const Transform& point, int layer) { hand = {&point, layer, Time::Now()}; }

static bool HasPointedAt(Vec2 touched) {
    if (!hand.point || Time::Now() - hand.seen > lateness) return false;
    return std::ranges::any_of(Engine::Camera::All(), [&](const Engine::Camera* camera) {
        const float way = Distance(touched, Vec2(camera->WorldToScreen(hand.point->Position())));
        return camera->sees.Has(hand.layer) && way <= aside * camera->PixelHeight();
    });
}

/// Also what is in vain so far: a drag begins like a tap.
void Follower::Watch() {
    for (const Engine::Finger& finger : Engine::Fingers::All()) {
        if (finger.phase != Engine::Finger::Phase::Down) continue;
        if (isVainSoFar) ownTouches = 0; // so it was to its end
        isVainSoFar = false;
        if (!HasPointedAt(finger.position)) {
            followed = 0;
            // Who tries colours and tools has not used any yet.
            isVainSoFar = !Engine::PointerDispatcher::IsFingerOverUi(finger.id);
        } else if (std::exchange(followedAt, hand.seen) != hand.seen) {
            ++followed; // once: small hands tap twice
            ownTouches = std::max(ownTouches - takenBack, 0);
        }
    }
}

void Follower::CountOwn() {
    if (std::exchange(isVainSoFar, false)) ownTouches = std::min(ownTouches + 1, playsAlone);
}

bool Follower::PlaysAlone() const { return ownTouches == playsAlone && !isVainSoFar; }

} // namespace Game::Tutorial
