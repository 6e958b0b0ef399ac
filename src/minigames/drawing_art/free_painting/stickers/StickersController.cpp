/*
 * Puts stickers on the picture and lets two fingers scale and turn the current one. A chosen
 * sticker leads to OnStickerCreated, which copies the template, sets it up and finds it a place,
 * or to Refuse when there is no room. Pinch and twist steps pass through Take, which holds them
 * back while a sticker is carried; End closes the gesture. currentItem is set by placing and by
 * startDrag. The count of stickers lives in PaintController, whose instance must exist before
 * HasRoom is asked.
 */
#include "minigames/drawing_art/free_painting/stickers/StickersController.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "foundation/pictures/FreePlace.h"
#include "foundation/sounds/PlayEffect.h"
#include "minigames/drawing_art/free_painting/canvas/PaintController.h"

namespace FreePainting {

using Engine::Gesture, Engine::Gestures;

COMPONENT(UIStickerController, Engine::Veil, OnTapAction)
COMPONENT(StickersController, Component, EnableAllStickers)

constexpr int mostStickers = 6;
constexpr float growth = 0.17f;   // of the scale at speed 1, for each millimetre by which the fingers part
constexpr float effectLife = 3;   // s
constexpr float leastOnPaper = 1; // unit between its middle and the paper's rim
constexpr float leastStroke = 6;  // mm; a shorter way may be the beginning of a pinch
constexpr Engine::Color pale{1, 1, 1, 0.4f};

Engine::Color UIStickerController::Shade() const {
    return StickersController::HasRoom() ? Engine::Color() : pale;
}

void StickersController::OnShown() {
    UIStickerController::OnStickerSelected.Add(&listening, [this](auto chosen) { OnStickerCreated(chosen); });
    StickerTouchController::startDrag.Add(&listening, [this](auto sticker) { currentItem = sticker; });
    Gestures::onDown.Add(&listening, [this](const Gesture& gesture) { AnswerDrawing(gesture); });
    Gestures::onUp.Add(&listening, [this](const Gesture& gesture) { AnswerTouch(gesture); });
    Gestures::onPinchIn.Add(&listening, [this](const Gesture& gesture) { Pinch(gesture, -1); });
    Gestures::onPinchOut.Add(&listening, [this](const Gesture& gesture) { Pinch(gesture, 1); });
    Gestures::onPinchEnd.Add(&listening, [this](const Gesture&) { End(pinching); });
    Gestures::onTwist.Add(&listening, [this](const Gesture& gesture) { Twist(gesture); });
    Gestures::onTwistEnd.Add(&listening, [this](const Gesture&) { End(twisting); });
}

bool StickersController::HasRoom() { return PaintController::instance->countStickers < mostStickers; }

void StickersController::OnStickerCreated(Ref<UIStickerController> chosen) {
    if (!HasRoom()) return Refuse(*chosen);
    currentItem = CopyAt(*stickerTemplate, {}, stickersHolder.Get());
    const auto sticker = currentItem->Get<StickerController>();
    sticker->SetSticker(chosen->GetSprite());
    currentItem->transform->SetScale({MinScale, MinScale, 1});
    currentItem->Add<Engine::PolygonCollider>(); // after the sprite, whose outline it takes
    const auto touch = currentItem->Get<StickerTouchController>();
    touch->SetRendererCamera(rendererCamera);
    // Measures the picture, so the sprite must be set and the scale must not be 0.
    touch->FitReach();
    touch->onLanded.Add(this, &StickersController::Sparkle);
    LayOnPaper(*touch);
    // One that hops sparkles on landing, through onLanded; one that stays sparkles now.
    if (!MakeRoomFor(*touch)) Sparkle(touch->transform->Position());
    // Listed after MakeRoomFor, or its own area would count as an obstacle.
    listCreatedStickers.push_back(currentItem);
    ++PaintController::instance->countStickers;
    onStickerCreated.Raise(sticker->paintingInstrumentBase);
    PlayEffect("SFX_sticker_in");
}

void StickersController::Refuse(UIStickerController& chosen) const {
    chosen.ShakeHead();
    // Hidden stickers stay listed, but do not wave.
    for (const Ref<Object>& sticker : listCreatedStickers)
        if (sticker->IsShown()) sticker->Get<StickerTouchController>()->Wave();
    PlayEffect("SFX_color_palette_tap");
}

void StickersController::Sparkle(Vec2 at) const { Destroy(CopyAt(*particleTemplate, at), effectLife); }

bool StickersController::MakeRoomFor(StickerTouchController& sticker) const {
    if (!paper) return false;
    std::vector<Rect> others;
    for (const Ref<Object>& other : listCreatedStickers)
        if (other->IsShown()) others.push_back(other->Get<StickerTouchController>()->Area());
    const Vec2 middle = sticker.transform->Position();
    const Vec2 place = FindFreePlace(Sheet(), sticker.Area().Size(), middle, others);
    // The place found is where it stands already: no hop starts, and the caller must not wait for
    // a landing.
    if (place == middle) return false;
    sticker.HopTo(place);
    return true;
}

Rect StickersController::Sheet() const {
    const Vec2 middle = paper->transform->Position();
    return Rect::Between(middle - paper->Size() / 2, middle + paper->Size() / 2);
}

void StickersController::AnswerTouch(const Gesture& gesture) {
    if (gesture.picked || gesture.touchCount > 1 || !gesture.mayTap || !paper) return;
    if (Sheet().Contains(rendererCamera->ScreenToWorld(gesture.position))) onPaperTouched.Raise();
}

void StickersController::AnswerDrawing(const Gesture& gesture) {
    if (gesture.picked || gesture.touchCount > 1 || !paper) return;
    // The way is measured from where the finger was pressed: at 10 pixels per millimetre, 60
    // pixels or more make a stroke. The sheet must hold the press point, so a stroke begun beside
    // the paper does not count.
    const auto* finger = Engine::PointerDispatcher::EventOf(Engine::Fingers::Acting().front().id);
    if (!finger ||
        Distance(finger->position, finger->pressPosition) < leastStroke * Engine::Screen::pixelsPerMillimetre)
        return;
    if (Sheet().Contains(rendererCamera->ScreenToWorld(finger->pressPosition))) onPaperDrawnOn.Raise();
}

void StickersController::LayOnPaper(StickerTouchController& sticker) const {
    if (!paper) return;
    sticker.LayOn(paper->Get<Engine::SpriteRenderer>());
    const Vec2 middle = paper->transform->Position();
    // A paper of 10 by 8 gives 4 by 3, so a sticker's middle may go up to 1 unit from the rim, and
    // its picture may stick out.
    const Vec2 reach = paper->Size() / 2 - Vec2(leastOnPaper, leastOnPaper);
    sticker.SetBox(Rect::Between(middle - reach, middle + reach));
}

void StickersController::EnableAllStickers(bool enable) {
    for (const Ref<Object>& sticker : listCreatedStickers) {
        for (const auto& collider : sticker->GetAllBelow<Engine::Collider>(true))
            collider->SetEnabled(enable);
        // Without its colliders a held sticker would still follow the finger, as its OnFrame does
        // not look at them.
        if (!enable) sticker->Get<StickerTouchController>()->LetGo();
    }
}

float StickersController::Take(Change& change, const Gesture& gesture, float step) {
    if (!currentItem || gesture.touchCount < 2) return 0;
    const auto isCarried = [](const Ref<Object>& one) {
        return one->Get<StickerTouchController>()->IsCarried();
    };
    if (std::ranges::any_of(listCreatedStickers, isCarried)) {
        change.owed += step;
        return 0;
    }
    change.isStarted = true;
    // Pays back at most as much as the step itself, so the sticker catches up without a leap. With
    // 5 owed, steps of 2 give 4, 4 and 3, leaving 3, 1 and 0. A debt of the other sign holds the
    // step back: with -5 owed, a step of 2 gives 0.
    const float late = std::clamp(change.owed, -std::abs(step), std::abs(step));
    change.owed -= late;
    return step + late;
}

void StickersController::Pinch(const Gesture& gesture, float sign) {
    const float parted = Take(pinching, gesture, sign * gesture.distance);
    if (parted == 0) return;
    // At speed 0.05, fingers that part by 10 mm give 0.05 * 0.17 * 10 = 0.085, so scale 0.2
    // becomes 0.285. It is added, not multiplied, whatever the present scale.
    const float by = speed * growth * parted / Engine::Screen::pixelsPerMillimetre;
    const float scale = std::clamp(currentItem->transform->Scale().x + by, MinScale, MaxScale);
    currentItem->transform->SetScale({scale, scale, 1});
    zoomOut.Raise();
}

void StickersController::Twist(const Gesture& gesture) {
    const float angle = Take(twisting, gesture, gesture.angle);
    if (angle == 0) return;
    currentItem->transform->Rotate({0, 0, angle});
    twist.Raise();
}

void StickersController::End(Change& change) {
    // Resets the change, debt included. Only if a step has counted does the finger that remains
    // lose the sticker; after a mere tap beside it the carrying goes on.
    if (std::exchange(change, {}).isStarted && currentItem)
        currentItem->Get<StickerTouchController>()->StopMove();
}

} // namespace FreePainting
