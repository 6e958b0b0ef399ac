#include "minigames/drawing_art/free_painting/stickers/Sticker.h"

#include "engine/input/Fingers.h"
#include "foundation/sounds/PlayEffect.h"

namespace FreePainting {

using Engine::Gesture, Engine::Gestures;

COMPONENT(StickerController, Component)
COMPONENT(StickerTouchController, Component)

constexpr const char* peelSound = "SFX_sticker_replace";
constexpr float beside = 0.1f; // of half its width, and twice that below, where a finger hides it
constexpr float hopHeight = 1, hopTime = 0.35f;                     // units, s
constexpr const char *onPaper = "Default", *overAll = "OverCanvas"; // sorting layers

void StickerTouchController::OnShown() {
    Gestures::onStart.Add(&gestures, [this](const Gesture& gesture) { TouchStart(gesture); });
    Gestures::onDown.Add(&gestures, [this](const Gesture& gesture) { TouchDown(gesture); });
    Gestures::onUp.Add(&gestures, [this](const Gesture& gesture) { TouchUp(gesture); });
}

void StickerTouchController::OnHidden() {
    gestures.Drop();
    hop.Kill();
}

void StickerTouchController::LayOn(Ref<Engine::SpriteRenderer> sheet) {
    paper = std::move(sheet);
    Lay();
}

void StickerTouchController::Lift() {
    Get<SheetSprite>()->SetLayer(overAll);
    Get<SheetSprite>()->sheet = nullptr;
}

void StickerTouchController::Lay() {
    Get<SheetSprite>()->SetLayer(onPaper);
    Get<SheetSprite>()->sheet = paper;
}

void StickerTouchController::HopTo(Vec2 place) {
    hopEnd = place;
    hop = Engine::Tween::Jump(transform, place, hopHeight, 1, hopTime);
    hop.Then(this, [this] { onLanded.Raise(hopEnd); });
}

void StickerTouchController::FitReach() {
    if (!reach) return;
    const float width = Get<Engine::SpriteRenderer>()->Bounds().width / transform->Scale().x;
    reach->SetRadius(width / 2 * (1 + beside));
    reach->SetOffset({0, -width / 2 * beside});
}

Rect StickerTouchController::Area() const {
    Rect area = Get<Engine::SpriteRenderer>()->Bounds();
    if (!hop.IsActive()) return area;
    const Vec2 way = hopEnd - Vec2(transform->Position());
    return {area.x + way.x, area.y + way.y, area.width, area.height};
}

bool StickerTouchController::IsOnIt(const Gesture& gesture) const {
    const Ref<Object>& picked = gesture.picked;
    return picked && (picked.Get() == object || picked->IsBelow(*object));
}

bool StickerTouchController::IsAloneOnIt(const Gesture& gesture) const {
    return IsOnIt(gesture) && gesture.touchCount <= 1;
}

Vec2 StickerTouchController::PointOf(const Gesture& gesture) const {
    return rendererCamera->ScreenToWorld(gesture.position);
}

void StickerTouchController::TouchStart(const Gesture& gesture) {
    if (!IsOnIt(gesture)) return;
    hop.Kill();
    isMoveStart = gesture.touchCount <= 1; // two that come at once scale and turn it
    initialPos = PointOf(gesture) - Vec2(transform->Position());
    startDrag.Raise(object);
    PlayEffect(peelSound);
}

void StickerTouchController::TouchDown(const Gesture& gesture) {
    if (!IsOnIt(gesture) || !isMoveStart) return;
    if (gesture.touchCount > 1) return Lay(); // they scale and turn it
    if (Engine::Fingers::Acting().front().hasMoved) Lift();
    transform->SetPosition(PointOf(gesture) - initialPos);
}

void StickerTouchController::TouchUp(const Gesture& gesture) {
    if (!IsOnIt(gesture)) return;
    PlayEffect(peelSound);
    Lay();
    if (std::exchange(isMoveStart, false) && IsAloneOnIt(gesture)) endDrag.Raise(object);
    // Also when a second finger has come, or it would be left behind the controls, out of reach.
    transform->SetPosition(ClampPosition(transform->Position()));
}

Vec3 StickerTouchController::ClampPosition(Vec3 point) const {
    return {std::clamp(point.x, bottomLeftPoint.x, topRightPoint.x),
            std::clamp(point.y, bottomLeftPoint.y, topRightPoint.y), 0};
}

} // namespace FreePainting
