/*
 * Plays the doll's moves and changes what she holds. SetAnimation looks up the exercise, adds its
 * props to her look and starts a chain in which each finished animation starts the next. Both
 * Initialize calls must precede it.
 */
#include "minigames/sport/gymnastics/apparatus/SkeletonAnimationHandler.h"

namespace SportClub::Gymnastics {

COMPONENT(SkeletonAnimationHandler, Component)

void SkeletonAnimationHandler::PutDownAnd(std::string_view animation) {
    skinVariantSetter->SetSkinVariant(gymnast.character, gymnast.skin);
    skeletonAnimation->Play(animation, true);
}

void SkeletonAnimationHandler::SetAnimation(GymnasticType type) {
    const auto exercise = std::ranges::find(animations, type, &GymnasticAnimations::type);
    if (exercise == animations.end()) throw std::logic_error("that apparatus has no exercise");
    skinVariantSetter->SetSkinVariant(gymnast.character, gymnast.skin, {exercise->props});
    animationsNames = exercise->animations;
    indexAnimation = 0;
    SetAnimations();
}

void SkeletonAnimationHandler::SetAnimations() {
    if (const auto entry = skeletonAnimation->Play(animationsNames.at(indexAnimation), false))
        entry->completed.Add(this, [this](Engine::TrackEntry&) { CompleteAnimation(); });
}

void SkeletonAnimationHandler::CompleteAnimation() {
    // Wraps round to repeat the exercise: with three animations the index runs 0, 1, 2, 0.
    indexAnimation = (indexAnimation + 1) % animationsNames.size();
    SetAnimations();
}

} // namespace SportClub::Gymnastics
