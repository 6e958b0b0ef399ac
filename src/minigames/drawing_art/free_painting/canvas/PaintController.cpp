#include "minigames/drawing_art/free_painting/canvas/PaintController.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/free_painting/canvas/DrawArea.h"
#include "minigames/drawing_art/free_painting/choice/ChoiceGroups.h"
#include "minigames/drawing_art/free_painting/stickers/StickersController.h"

namespace FreePainting {

COMPONENT(SortingOrderController, Component)
COMPONENT(PaintController, Component, SetEnableDisablePainter, TakeOverFingers, Undo)

constexpr int ordersPerItem = 5; // a template's own renderers may use 0 to 4

int SortingOrderController::GetAndIncrementLayer() { return currentLayer += ordersPerItem; }

void PaintController::OnCreated() {
    instance = this;
    targetCamera = Engine::Camera::Main();
}

void PaintController::OnShown() { StickersController::onStickerCreated.Add(this, &PaintController::AddItem); }

void PaintController::OnHidden() {
    StickersController::onStickerCreated.Remove(this, &PaintController::AddItem);
}

void PaintController::OnFrame() {
    if (!isPainterEnabled) return;
    for (const Engine::Finger& finger : Engine::Fingers::All()) {
        if (finger.phase != Engine::Finger::Phase::Down) continue;
        const Vec2 point = targetCamera->ScreenToWorld(finger.position);
        StartDraw(point.x, point.y, finger.id);
    }
}

void PaintController::TakeOverFingers() {
    for (const Engine::Finger& finger : Engine::Fingers::Acting()) {
        const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
        if (!event || finger.IsOver()) continue;
        const Vec2 start = targetCamera->ScreenToWorld(event->pressPosition);
        StartDraw(start.x, start.y, finger.id);
    }
}

void PaintController::StartDraw(float x, float y, int touchNumber) {
    if (!DrawArea::CheckIsInArea(x, y)) return;
    const auto stroke = InstrumentController::currentPaintingInstrumentCreator->CreatePaintingInstrument();
    const auto holder = stroke->object->Add<TouchHolder>();
    holder->SetCamera(paintCamera);
    holder->SetTouchNumber(touchNumber);
    holder->SetStart({x, y});
    stroke->SetTouchHolder(holder);
    stroke->object->SetParent(drawItemHolder.Get());
    stroke->SetColor(ColorController::currentColor);
    stroke->SetSize(SizeController::currentSize);
    stroke->SetSheet(drawingCanvasCollider->Get<Engine::SpriteRenderer>());
    stroke->TouchPhaseBegan();
    // Only then is there something that undo can take back. A thumb may lie there without a mark for ever.
    stroke->OnAppeared.Add(this, [this, stroke] { AddItem(stroke); });
    Splash({x, y});
}

/// A stroke shows only once its finger moves or lifts, but each touch is answered.
void PaintController::Splash(Vec2 point) {
    if (!drops) return;
    drops->transform->SetPosition(point);
    drops->startColor = ColorController::currentColor;
    drops->Play();
    KOZ::AudioController::PlaySound("SFX_color_palette_tap");
}

void PaintController::AddItem(Ref<PaintingInstrumentBase> item) {
    item->SetSortingOrder(SortingOrderController::instance->GetAndIncrementLayer());
    list_UsedInstrumetns.push_back(item);
    onChanged.Raise();
}

bool PaintController::IsEmpty() const {
    return std::ranges::all_of(list_UsedInstrumetns, [](const auto& item) { return item->IsUndoed(); });
}

void PaintController::SetEnableDisablePainter(bool enable) {
    isPainterEnabled = enable;
    drawingCanvasCollider->SetEnabled(enable);
}

void PaintController::UndoLastAction() {
    for (auto item = list_UsedInstrumetns.rbegin(); item != list_UsedInstrumetns.rend(); ++item) {
        if ((*item)->IsUndoed()) continue;
        (*item)->SetUndo();
        if ((*item)->IsSticker()) --countStickers;
        return onChanged.Raise();
    }
}

} // namespace FreePainting
