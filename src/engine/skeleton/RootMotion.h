#pragma once

#include "engine/skeleton/SkeletonPlayer.h"

namespace Engine {

/// Lets a doll's moves carry her: what they shift her root bone sideways moves her object instead, mirrored
/// and scaled as she is. Of several tracks the highest counts that shifts the bone, by its curve for the
/// rig's first view. It stands on the skeleton's object, whose rig is to be chosen before the first frame.
class RootMotion : public Component {
public:
    float horizontalScale = 1; ///< the share of the shift that moves her; at 0 she runs on the spot

protected:
    void OnStarted() override { TakeOver(); }
    void OnShown() override { TakeOver(); }
    void OnHidden() override;

private:
    void TakeOver();
    void Carry(float shift);

    std::string bone = "root";
    Ref<Transform> carried; ///< its own if none is given
    Ref<SkeletonPlayer> skeleton;
    FIELDS(horizontalScale, bone, carried)
};

} // namespace Engine
