/*
 * Fills the crowd: AnimationPosition hands out points, and each CutSceneDoll dresses, takes one
 * and loops its animation there. A doll that got no point keeps hasPlace false, so
 * SetVisible(true) for the whole crowd still leaves her hidden.
 */
#include "minigames/sport/bowling/show/CutSceneDoll.h"

#include "engine/draw/Sorted.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "framework/Utils.h"

namespace Game::Bowling {

COMPONENT(AnimationPosition, Component)
COMPONENT(CutSceneDoll, Component)

constexpr float crowdScale = 0.2f;

std::optional<Point> AnimationPosition::GetRandom() {
    // Shuffling first makes the first free point a random one; isSelected moves along with its
    // point.
    KOZ::Utils::ShuffleThis(points);
    const auto free = std::ranges::find(points, false, &Point::isSelected);
    if (free == points.end()) return std::nullopt;
    free->isSelected = true;
    return *free;
}

// Initialize may have run already, and its character must not be dressed over with the default
// look.
void CutSceneDoll::OnStarted() {
    if (!isDressed) Contestant::Master(look).Dress(*object);
}

void CutSceneDoll::Initialize(Contestant::Character character) {
    Contestant::Master(character).Dress(*object);
    isDressed = true;
    GetRandomAnimationPosition();
}

void CutSceneDoll::GetRandomAnimationPosition() {
    const std::optional<Point> point = animationPosition->GetRandom();
    hasPlace = point.has_value();
    if (!hasPlace) return SetVisible(false);
    Get<Engine::SortingGroup>()->SetOrder(point->Order);
    transform->SetPosition(point->position->Position());
    // A negative x scale mirrors the doll without changing her size.
    transform->SetScale({point->XFlip ? -crowdScale : crowdScale, crowdScale, crowdScale});
    SetAnimation(point->animation);
}

void CutSceneDoll::SetAnimation(std::string_view name) { Get<Engine::SkeletonPlayer>()->Play(name, true); }

} // namespace Game::Bowling
