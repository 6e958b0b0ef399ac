#include "metagame/finger_hints/HandSide.h"

namespace KOZ_Tutorials {

COMPONENT(HandSide, Component)

constexpr int sideTrack = 1; // over the gesture's own moves

struct Side {
    const char* move;
    Vec2 cuff; ///< how far the hand reaches from its fingertip, in the skeleton's units
};
constexpr std::array sides{Side{"", {2, -2.4f}}, Side{"From_Left", {-2, -2.4f}},
                           Side{"From_Above", {2.6f, 1.9f}}, Side{"From_Above_Left", {-2.6f, 1.9f}}};

void HandSide::Take(size_t side) {
    if (std::exchange(taken, side) == side) return;
    Engine::AnimationState& moves = Get<Engine::WorldSkeleton>()->GetAnimations();
    if (side)
        moves.Set(sideTrack, sides[side].move, true);
    else
        moves.Clear(sideTrack);
}

bool HandSide::IsWhole(const Engine::Camera& camera, size_t side) const {
    return camera.Covers(Vec2(camera.WorldToScreen(transform->ToWorld(sides[side].cuff))));
}

/// It changes sides only where it must, so that it doesn't waver beside an edge.
void HandSide::OnLateFrame() {
    if (Get<Engine::WorldSkeleton>()->Playing().starts_with("Point_")) return Take(0); // its way is said
    const auto& cameras = Engine::Camera::All();
    const auto camera = std::ranges::find_if(cameras, [&](const Engine::Camera* one) {
        return one->sees.Has(object->layer) && one->Covers(Vec2(one->WorldToScreen(transform->Position())));
    });
    if (camera == cameras.end() || IsWhole(**camera, taken)) return;
    for (size_t side = 0; side < sides.size(); ++side)
        if (IsWhole(**camera, side)) return Take(side);
}

} // namespace KOZ_Tutorials
