#include "engine/skeleton/SkeletonPlayer.h"

namespace Engine {
namespace {

std::shared_ptr<const Rig> NoRig() {
    static const auto none = [] {
        auto rig = std::make_shared<Rig>();
        rig->Finish();
        return rig;
    }();
    return none;
}

} // namespace

void SkeletonPlayer::Restart() {
    std::shared_ptr<const Rig> rig = data ? data->GetRig() : NoRig();
    skeleton = Skeleton(rig);
    skeleton->color = color;
    skeleton->mirrored = mirrored;
    if (animations)
        animations->Restart(rig);
    else
        animations.emplace(rig);
    animations->timeScale = speed;
    stale = true;
    if (!skin.empty()) SetSkin(skin);
    if (!animation.empty()) Play(animation, loop);
}

Skeleton& SkeletonPlayer::GetSkeleton() {
    if (!skeleton) Restart();
    return *skeleton;
}

AnimationState& SkeletonPlayer::GetAnimations() {
    if (!animations) Restart();
    stale = true;
    return *animations;
}

void SkeletonPlayer::SetSkin(std::string_view name) { SetSkin(GetRig().FindSkin(name)); }

void SkeletonPlayer::SetSkin(std::shared_ptr<const Skin> newSkin) {
    GetSkeleton().SetSkin(std::move(newSkin));
    skeleton->SlotsToSetup();
    stale = true;
}

void SkeletonPlayer::Advance(float seconds) { GetAnimations().Update(seconds); }

const Skeleton& SkeletonPlayer::Posed() {
    if (!skeleton) Restart();
    if (std::exchange(stale, false)) animations->Apply(*skeleton);
    return *skeleton;
}

} // namespace Engine
