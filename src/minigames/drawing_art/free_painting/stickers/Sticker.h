#pragma once

#include "engine/input/Gestures.h"
#include "engine/physics/Colliders.h"
#include "engine/tween/ScaleShake.h"
#include "foundation/pictures/SheetSprite.h"
#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"

namespace FreePainting {

/// A sticker on the picture.
class StickerController : public Component {
public:
    Ref<PaintingInstrumentBase> paintingInstrumentBase;

    void SetSticker(Ref<Engine::Sprite> sprite) { spriteRenderer->sprite = std::move(sprite); }
    void ChangeOrder(int order) { spriteRenderer->SetOrder(order); }

    FIELDS(paintingInstrumentBase, spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

/// Lets one finger move a sticker, whatever others tap meanwhile. Let go outside its box, it jumps back to
/// the nearest point within. The paper cuts it off at its edge, unless a finger carries it.
class StickerTouchController : public Component {
public:
    static inline Event<Ref<Object>> startDrag, endDrag;
    Event<Vec2> onLanded; ///< where its hop has ended

    bool IsMoveStart() const { return isMoveStart; }
    /// One finger moves it by itself. Whoever comes down meanwhile, and keeps still, only taps beside it;
    /// else two of them scale and turn it.
    bool IsCarried() const;
    void HopTo(Vec2 place);
    /// Around the sticker as it stands now. Small fingers take it there, too, where no sticker is hit
    /// exactly.
    void FitReach();
    /// Around its picture, where it is or will be once it has hopped.
    Rect Area() const;
    /// It is one of those that are there.
    void Wave() { wave.Play(transform); }
    /// The finger that holds it moves it no more.
    void StopMove() { isMoveStart = false; }
    void LetGo();
    Vec3 ClampPosition(Vec3 point) const;
    void SetBox(const Rect& box) { bottomLeftPoint = box.Min(), topRightPoint = box.Max(); }
    void LayOn(Ref<Engine::SpriteRenderer> sheet);
    void SetRendererCamera(Ref<Engine::Camera> camera) { rendererCamera = std::move(camera); }

    FIELDS(bottomLeftPoint, topRightPoint, reach)

protected:
    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override;

private:
    void TouchStart(const Engine::Gesture& gesture);
    void Lift();
    void Lay();

    Vec2 bottomLeftPoint, topRightPoint; ///< in the world
    Ref<Engine::CircleCollider> reach; ///< may be none; unseen on an object below, it gives way to all others
    Ref<Engine::Camera> rendererCamera;
    Ref<Engine::SpriteRenderer> paper;
    Engine::Tween hop;
    Engine::ScaleShake wave{{0.35f, 0.35f, 0}, 0.6f, 5};
    Vec2 hopEnd;
    Vec2 startPosition; ///< where the finger came down, in pixels
    Vec2 initialPos;    ///< from the sticker to there, in the world
    float carried = 0;  ///< how far from there it has brought the sticker, in pixels
    bool isHeld = false, isMoveStart = false;
    Connections gestures;
};

} // namespace FreePainting
