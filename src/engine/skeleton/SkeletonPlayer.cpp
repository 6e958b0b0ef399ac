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

void SkeletonPlayer::Override(const Ref<Material>& original, Ref<Material> by) {
    RemoveOverride(original);
    overrides.emplace_back(original, std::move(by));
}

void SkeletonPlayer::RemoveOverride(const Ref<Material>& original) {
    std::erase_if(overrides, [&](const auto& entry) { return entry.first == original; });
}

void SkeletonPlayer::DrawParts(DrawList& list, const Matrix& place, Color tint, Ref<Material>& material) {
    const Ref<Material> own = material;
    const auto turned = [&](Vec2 flat) { return place.right * flat.x + place.up * flat.y; };
    Posed().ForEachDrawn([&](const Skeleton::Drawn& part) {
        const Sprite* sprite = data->SpriteOf(part.picture);
        if (!sprite) return;
        if (!overrides.empty()) {
            Ref<Material> original = data->MaterialOf(part.picture);
            material = own;
            for (const auto& [from, to] : overrides)
                if (from == original) material = to;
        }
        const BonePlace& bone = part.place;
        list.Add(*sprite, {turned(bone.right), turned(bone.up), place.forward, turned(bone.at) + place.at},
                 part.color * tint);
    });
    material = own;
}

Rect SkeletonPlayer::PosedBounds() {
    Vec2 low{1e9f, 1e9f}, high = -low;
    Posed().ForEachDrawn([&](const Skeleton::Drawn& part) {
        const Sprite* sprite = data->SpriteOf(part.picture);
        if (!sprite) return;
        Rect box = sprite->Bounds();
        for (Vec2 corner :
             {box.Min(), Vec2{box.x + box.width, box.y}, box.Max(), Vec2{box.x, box.y + box.height}}) {
            Vec2 at = part.place * corner;
            low = {std::min(low.x, at.x), std::min(low.y, at.y)};
            high = {std::max(high.x, at.x), std::max(high.y, at.y)};
        }
    });
    return low.x > high.x ? Rect{} : Rect::Between(low, high);
}

} // namespace Engine
