#pragma once

#include "Play.h"

#include "engine/skeleton/SkeletonPlayer.h"

namespace Engine {

/// The hands and feet of some dolls: in lively moves they get some 0.3 units further within a frame, and more
/// than 1 where a doll snaps from one move into the next.
class Limbs {
public:
    explicit Limbs(std::vector<Ref<SkeletonPlayer>> dolls) : dolls(std::move(dolls)) { Moved(); }

    /// How far the quickest of them has got since the last call.
    float Moved() {
        const auto before = std::exchange(places, {});
        for (const auto& doll : dolls)
            for (const char* bone : {"hand_l", "hand_r", "foot_l", "foot_r"})
                places.push_back(doll->Posed().PlaceOf(doll->GetRig().FindBone(bone)).at);
        float most = 0;
        for (size_t i = 0; i < before.size(); ++i) most = std::max(most, Distance(before[i], places[i]));
        return most;
    }

private:
    std::vector<Ref<SkeletonPlayer>> dolls;
    std::vector<Vec2> places;
};

} // namespace Engine
