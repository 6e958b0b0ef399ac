#include "minigames/drawing_art/numbers_painting/painters/BrushPainter.h"

#include "engine/input/Fingers.h"
#include "foundation/world/FingerInWorld.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/picture/SublayerPart.h"

namespace Game::DrawClub::NumbersPainting {

using KOZ::AudioController;
using KOZ::StreamGroup;

COMPONENT(BrushPainter, Component)

void FollowFinger(Transform& thing, const Engine::Camera& camera) {
    if (Engine::FirstFinger::IsHeld()) thing.SetPosition(FingerInWorld(camera));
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
