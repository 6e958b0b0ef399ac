#include "minigames/water/snake/pool/EdgeWarning.h"

#include "framework/audio/AudioController.h"

namespace ZudoZizo::Snake {

COMPONENT(EdgeWarning, Component)

constexpr float outside = 0.9f;   // units beyond the edge: she must not cover it, nor it her
constexpr float hatHeight = 1.5f; // more above her, where her head reaches over the edge

void EdgeWarning::OnLateFrame() {
    const Vec3 swimmer = transform->Parent()->Position(), edge = borders->NearestEdge(swimmer);
    const float size = Engine::InverseLerp(reach, full, Distance(swimmer, edge));
    if (size > 0 && transform->Scale().x == 0) KOZ::AudioController::PlaySound("ex_slight_fright_3");
    transform->SetScale(size);
    const Vec3 out = (edge - swimmer).Normalized();
    transform->SetPosition(edge + out * (outside + hatHeight * std::max(0.f, out.y)));
}

} // namespace ZudoZizo::Snake
