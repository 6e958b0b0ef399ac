#pragma once

#include "engine/draw/DrawList.h"
#include "engine/skeleton/AnimationState.h"
#include "engine/skeleton/SkeletonData.h"

namespace Engine {

/// A doll's body that moves. `WorldSkeleton` shows it in the world, `UiSkeleton` in the UI; both are used
/// through this.
///
///     doll->SetSkin("outfits/sailor");
///     doll->Play("walk", true);
///     doll->GetAnimations().Add(0, "idle_1", true);
class SkeletonPlayer {
public:
    virtual ~SkeletonPlayer() = default;

    /// After another one has been set, `Restart` brings it into effect.
    Ref<SkeletonData> data;
    /// While set, time stands still for this skeleton; skins and slots can still be changed.
    bool frozen = false;

    /// Starts over from `data`: at rest, in the skin and animation that the scene gave it.
    void Restart();

    /// Bones, slots and skin. The same object for as long as this component lives, also after a restart.
    Skeleton& GetSkeleton();
    /// All that plays; the same object as well.
    AnimationState& GetAnimations();
    const Rig& GetRig() { return GetSkeleton().GetRig(); }

    /// Plays this on track 0 in place of what played there.
    Ref<TrackEntry> Play(std::string_view animation, bool loop) {
        return GetAnimations().Set(0, animation, loop);
    }
    /// The name of what plays on track 0, or "".
    std::string Playing() { return NameOf(GetAnimations().Current(0)); }

    /// Wears a skin of the rig, with every slot as that skin has it. An unknown name, or "", takes off all.
    void SetSkin(std::string_view name);
    void SetSkin(std::shared_ptr<const Skin> skin);

    /// Turns her round, now and for each restart.
    void SetMirrored(bool to) { GetSkeleton().mirrored = mirrored = to; }

    /// For the whole doll; skins and slots keep their own colours.
    virtual void SetColor(Color to) = 0;

    /// Lets time pass, also while frozen.
    void Advance(float seconds);

    /// The skeleton in the pose of this moment.
    const Skeleton& Posed();
    /// Around all that is shown, in the skeleton's own space.
    Rect PosedBounds();
    /// From the skeleton's own space to the world.
    virtual Matrix ToWorld() const = 0;

    /// Draws what has `original`, one of the data's materials, with another one instead.
    void Override(const Ref<Material>& original, Ref<Material> by);
    void RemoveOverride(const Ref<Material>& original);
    void ClearOverrides() { overrides.clear(); }

protected:
    /// Draws all that is shown. `material` is the renderer's own; it changes on the way and is put back.
    void DrawParts(DrawList& list, const Matrix& place, Color tint, Ref<Material>& material);

    std::string skin, animation; ///< at the start
    bool loop = true;
    bool mirrored = false;
    float speed = 1;
    FIELDS(data, skin, animation, loop, mirrored, speed, frozen)

private:
    static std::string NameOf(const Ref<TrackEntry>& entry) { return entry ? entry->Name() : ""; }

    std::optional<Skeleton> skeleton;
    std::optional<AnimationState> animations;
    bool stale = true; // the pose is older than the animations
    std::vector<std::pair<Ref<Material>, Ref<Material>>> overrides;
};

} // namespace Engine
