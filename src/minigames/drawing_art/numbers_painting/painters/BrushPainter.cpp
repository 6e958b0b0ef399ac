#include "minigames/drawing_art/numbers_painting/painters/BrushPainter.h"

#include "engine/input/Fingers.h"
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

void FollowFinger(Transform& thing, const Engine::Camera& camera) {
    if (!Engine::FirstFinger::IsHeld() || UIUtil::IsPointerOverUIObject()) return;
    const Vec2 finger = FingerInWorld(camera);
    thing.SetPosition(
        {std::clamp(finger.x, lowerLeft.x, upperRight.x), std::clamp(finger.y, lowerLeft.y, upperRight.y)});
}

void BrushPainter::OnCreated() {
    triggerEnterRelay->OnEnter.Add(this, [](Engine::Collider& touched) {
        if (const auto layer = touched.Get<SublayerPart>()) layer->PartPaintPart();
    });
}

void BrushPainter::OnShown() {
    AudioController::PlaySound(AudioMaterials::BRUSH_USAGE, StreamGroup::FX, 1, true);
}

void BrushPainter::OnFrame() { FollowFinger(*transform, *camera); }

void BrushPainter::OnHidden() { AudioController::StopSound(AudioMaterials::BRUSH_USAGE, StreamGroup::FX); }

} // namespace Game::DrawClub::NumbersPainting
