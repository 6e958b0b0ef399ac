#pragma once

#include "engine/skeleton/SkeletonPlayer.h"

namespace Engine {

/// A doll's body in the world.
class WorldSkeleton : public Component, public SkeletonPlayer {
public:
    void OnCreated() override { GetSkeleton(); }
    void OnFrame() override;
    Matrix ToWorld() const override { return transform->World(); }

    FIELDS(FieldsOf<SkeletonPlayer>(this))
};

} // namespace Engine
