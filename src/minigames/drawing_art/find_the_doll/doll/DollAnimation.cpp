#include "minigames/drawing_art/find_the_doll/doll/DollAnimation.h"

#include "framework/Utils.h"

namespace ArtClub::FindTheDoll {

SETTINGS(DollAnimationBase, SettingsAsset)
COMPONENT(DollAnimation, Component)

constexpr float poseTime = 1.55f; // s

std::string DollAnimationBase::GetAnimation(Animation animation) const {
    switch (animation) {
    case Animation::Walk:
        return walk;
    case Animation::Talk:
        return KOZ::Utils::GetRandomElement(talk);
    case Animation::Sit:
        return sit;
    case Animation::Posing:
        return KOZ::Utils::GetRandomElement(posing);
    case Animation::Stay:
        return KOZ::Utils::GetRandomElement(stay);
    case Animation::No:
        return no;
    case Animation::None:
        break;
    }
    return "";
}

void DollAnimation::SetAnimate(Animation animation, bool loop) {
    if (std::exchange(currentAnimation, animation) == animation) return;
    dollMoving->StopRandomMoving();
    if (animation == Animation::None) return;
    if (animation == Animation::Walk) dollMoving->StartRandomMove();
    const bool alwaysLoops = animation == Animation::Walk || animation == Animation::Stay;
    SetAnimate(animationBase->GetAnimation(animation), loop || alwaysLoops, 0);
}

void DollAnimation::SetAnimate(const std::string& name, bool loop, int track) {
    skeletonAnimation->GetAnimations().Set(track, name, loop);
}

void DollAnimation::SetClickAnimation() {
    dollMoving->StopRandomMoving();
    if (currentAnimation != Animation::Sit) Start(Pose());
}

void DollAnimation::Cheer() {
    cheers = true;
    if (dollMoving->InTriggerObject) return;
    dollMoving->StopRandomMoving();
    SetAnimate(KOZ::Utils::GetRandomElement(animationBase->cheer), true, 0);
}

Steps DollAnimation::Pose() {
    SetAnimate(Animation::Posing, true);
    co_await RealSeconds(poseTime);
    // She cheers on, or the prop would pull her back from wherever she had got to.
    if (cheers || dollMoving->InTriggerObject) co_return;
    SetAnimate(Animation::Walk);
    dollMoving->StartRandomMove();
}

} // namespace ArtClub::FindTheDoll
