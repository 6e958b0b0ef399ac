/*
 * Moves a sticker with the first finger. TouchStart takes hold when the touch hits this sticker,
 * OnFrame follows the finger from then on, and LetGo lays it back on the paper and clamps it into
 * the box. isHeld spans the whole hold, while isMoveStart says whether the finger may still move
 * it; StopMove clears the latter alone.
 */
#include "minigames/drawing_art/free_painting/stickers/Sticker.h"

#include "engine/input/Fingers.h"
#include "foundation/sounds/PlayEffect.h"
#include "foundation/world/FingerInWorld.h"

namespace FreePainting {

using Engine::Gesture, Engine::Gestures;
namespace FirstFinger = Engine::FirstFinger;

COMPONENT(StickerController, Component)
COMPONENT(StickerTouchController, Component)

constexpr const char* peelSound = "SFX_sticker_replace";
constexpr float beside = 0.1f; // of half its width, and twice that below, where a finger hides it
constexpr float hopHeight = 1, hopTime = 0.35f;                     // units, s
constexpr const char *onPaper = "Default", *overAll = "OverCanvas"; // sorting layers

void StickerTouchController::OnShown() {
    Gestures::onStart.Add(&gestures, [this](const Gesture& gesture) { TouchStart(gesture); });
}

void StickerTouchController::OnHidden() {
    gestures.Drop();
    hop.Kill();
    isHeld = false;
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
    // Bounds are in the world, so the scale is divided out for the collider's local radius. A
    // local width of 2 gives radius 1.1 and offset -0.1: it reaches 1 up from the middle and 1.2
    // down.
    const float width = Get<Engine::SpriteRenderer>()->Bounds().width / transform->Scale().x;
    reach->SetRadius(width / 2 * (1 + beside));
    reach->SetOffset({0, -width / 2 * beside});
}

Rect StickerTouchController::Area() const {
    Rect area = Get<Engine::SpriteRenderer>()->Bounds();
    if (!hop.IsActive()) return area;
    // While it hops, its bounds are shifted to the landing place, so that a newcomer is not sent
    // there too.
    const Vec2 way = hopEnd - Vec2(transform->Position());
    return {area.x + way.x, area.y + way.y, area.width, area.height};
}

void StickerTouchController::TouchStart(const Gesture& gesture) {
    const Ref<Object>& picked = gesture.picked;
    // The collider for small fingers sits on an object below, so a hit there counts as well.
    if (!picked || (picked.Get() != object && !picked->IsBelow(*object))) return;
    hop.Kill();
    isHeld = true;
    isMoveStart = gesture.touchCount <= 1; // two that come at once scale and turn it
    carried = 0;
    startPosition = gesture.position;
    // Keeps the grip: a finger at x 3 and a sticker at 2.5 give 0.5, so a finger at 4 later puts
    // it at 3.5 instead of centring it there.
    initialPos = FingerInWorld(*rendererCamera) - Vec2(transform->Position());
    startDrag.Raise(object);
    PlayEffect(peelSound);
}

bool StickerTouchController::IsCarried() const {
    const auto& fingers = Engine::Fingers::Acting();
    const auto helps = [&](const Engine::Finger& finger) {
        return finger.id != fingers.front().id && Engine::Fingers::HasPulled(finger.id);
    };
    return isMoveStart && carried > Engine::Fingers::Wobble() && std::ranges::none_of(fingers, helps);
}

/// Its gesture has ended once another finger was lifted, but she who holds it goes on.
void StickerTouchController::OnFrame() {
    if (!isHeld) return;
    if (!FirstFinger::IsHeld()) return LetGo();
    if (!isMoveStart) return;
    if (Engine::Fingers::Acting().size() > 1 && !IsCarried()) return Lay(); // they scale and turn it
    // The farthest way counts, so bringing the sticker back near its start does not make it
    // uncarried.
    carried = std::max(carried, Distance(FirstFinger::Position(), startPosition));
    FirstFinger::Carry(carried);
    if (FirstFinger::HasMoved()) Lift();
    transform->SetPosition(FingerInWorld(*rendererCamera) - initialPos);
}

void StickerTouchController::LetGo() {
    // EnableAllStickers calls this for each sticker; those not held must neither sound nor move.
    if (!std::exchange(isHeld, false)) return;
    PlayEffect(peelSound);
    Lay();
    if (std::exchange(isMoveStart, false)) endDrag.Raise(object);
    // Also when two have scaled it, or it would be left behind the controls, out of reach.
    transform->SetPosition(ClampPosition(transform->Position()));
}

Vec3 StickerTouchController::ClampPosition(Vec3 point) const {
    // With x limits -4 and 4, 5.5 becomes 4. The box must not be inverted, which std::clamp does
    // not allow.
    return {std::clamp(point.x, bottomLeftPoint.x, topRightPoint.x),
            std::clamp(point.y, bottomLeftPoint.y, topRightPoint.y), 0};
}

} // namespace FreePainting
