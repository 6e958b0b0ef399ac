#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "minigames/drawing_art/find_the_doll/doll/DollMoving.h"

namespace ArtClub::FindTheDoll {

enum class Animation { None, Walk, Talk, Sit, Posing, Stay, No };

/// The crowd's moves by name. Of a list, any one is taken.
class DollAnimationBase : public SettingsAsset {
public:
    std::vector<std::string> cheer;

    std::string GetAnimation(Animation animation) const;

private:
    std::string walk, sit, no;
    std::vector<std::string> talk, posing, stay;
    FIELDS(walk, talk, sit, posing, stay, no, cheer)
};

/// What a doll of the crowd does.
class DollAnimation : public Component {
public:
    /// Nothing happens when she does that already. Any other ends her walk, and `Walk` begins a new one.
    /// Walking and standing always loop.
    void SetAnimate(Animation animation, bool loop = false);
    void SetAnimate(const std::string& name, bool loop, int track);
    /// She has been found: she poses for the photo, unless she sits, and walks on.
    void SetClickAnimation();
    /// She jumps for joy where she stands, unless a prop has her.
    void Cheer();
    void SetWrongAnimate() { SetAnimate(Animation::No); }

private:
    Steps Pose();

    Ref<DollAnimationBase> animationBase;
    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<DollMoving> dollMoving;
    Animation currentAnimation = Animation::Stay;
    bool cheers = false; ///< until the game is left
    FIELDS(animationBase, skeletonAnimation, dollMoving)
};

} // namespace ArtClub::FindTheDoll
