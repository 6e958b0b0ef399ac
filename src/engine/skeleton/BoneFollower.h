#pragma once

#include "engine/skeleton/SkeletonPlayer.h"

namespace Engine {

/// Keeps its object on a bone of a skeleton: a cup in a hand, a light on a hat.
class BoneFollower : public Component {
public:
    Ref<SkeletonPlayer> skeleton; ///< the next one above when none is given
    std::string bone;             ///< while there is no bone of this name, the object stays where it is
    bool followTurn = true;
    bool followScale = false;
    bool followDepth = true; ///< takes the skeleton's z
    bool followFlip = true;  ///< is mirrored with the skeleton

    void OnLateFrame() override { Follow(); }
    /// At once, not only at the frame's end.
    void Follow();

    FIELDS(skeleton, bone, followTurn, followScale, followDepth, followFlip)
};

} // namespace Engine
