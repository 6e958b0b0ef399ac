#include "minigames/drawing_art/numbers_painting/painters/BrushPainter.h"

#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "foundation/world/FingerInWorld.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/camera/UIUtil.h"
#include "minigames/drawing_art/numbers_painting/picture/SublayerPart.h"

namespace Game::DrawClub::NumbersPainting {

using KOZ::AudioController;
using KOZ::StreamGroup;

COMPONENT(BrushPainter, Component)

constexpr Vec2 lowerLeft{-5.12f, -4.12f}, upperRight{5.12f, 6.12f}; // of the picture
constexpr float reach = 0.3f;                                       // units

bool FollowFinger(Transform& thing, const Engine::Camera& camera) {
    if (!Engine::FirstFinger::IsHeld() || UIUtil::IsPointerOverUIObject()) return false;
    const Vec2 finger = FingerInWorld(camera);
    thing.SetPosition(
        {std::clamp(finger.x, lowerLeft.x, upperRight.x), std::clamp(finger.y, lowerLeft.y, upperRight.y)});
    return true;
}

void BrushPainter::OnShown() {
    stroke.Lift();
    AudioController::PlaySound(AudioMaterials::BRUSH_USAGE, StreamGroup::FX, 1, true);
}

void BrushPainter::OnFrame() {
    const bool isHeld = FollowFinger(*transform, *camera);
    for (const Vec2 place : stroke.MoveTo(transform->Position(), reach))
        for (const auto& touched : Engine::Physics::InCircle(place, reach))
            if (const auto layer = touched->Get<SublayerPart>()) layer->PartPaintPart();
    if (!isHeld) stroke.Lift(); // the next finger comes down elsewhere
}

void BrushPainter::OnHidden() { AudioController::StopSound(AudioMaterials::BRUSH_USAGE, StreamGroup::FX); }

} // namespace Game::DrawClub::NumbersPainting
