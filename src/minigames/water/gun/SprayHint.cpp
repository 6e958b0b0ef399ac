/*
 * Counts the time without a valid touch and, once patience runs out, has a hand tap at a target
 * near the middle. The hand stays with its target until that can't be shown any more, then moves
 * to another in the same frame.
 */
#include "minigames/water/gun/SprayHint.h"

#include "engine/input/Fingers.h"
#include "metagame/finger_hints/TapHint.h"

namespace Game::WaterClub::WaterGun::Scripts {

COMPONENT(SprayHint, Component)

void SprayHint::OnFrame() {
    hasBegun |= Engine::FirstFinger::IsPressed();
    // A finger held since before the hint was shown doesn't reset the time, because hasBegun is
    // still false.
    idle = hasBegun && Engine::FirstFinger::IsHeld() ? 0 : idle + Time::Delta();
    if (idle < patience) return Hide();
    if (IsShowable(target)) return;
    Hide();
    target = Middlemost();
    if (target) KOZ_Tutorials::KeepTapping(hand, target->head).SetScale(fingerScale);
}

void SprayHint::Hide() {
    target = nullptr;
    hand.reset();
}

bool SprayHint::IsShowable(const Ref<Target>& candidate) const {
    return candidate && candidate->isCanHit && !candidate->IsLeaving() &&
           candidate->targetType != TargetType::Bomb && std::abs(candidate->head->Position().x) < reach;
}

Ref<Target> SprayHint::Middlemost() const {
    Ref<Target> best;
    for (const auto& candidate : World::FindAll<Target>()) {
        if (!IsShowable(candidate)) continue;
        // Of two targets equally far from the middle, the one found first stays.
        if (!best || std::abs(candidate->head->Position().x) < std::abs(best->head->Position().x))
            best = candidate;
    }
    return best;
}

} // namespace Game::WaterClub::WaterGun::Scripts
