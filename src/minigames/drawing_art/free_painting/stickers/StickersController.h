#pragma once

#include "engine/physics/Colliders.h"
#include "engine/ui/Image.h"
#include "minigames/drawing_art/free_painting/stickers/Sticker.h"

namespace FreePainting {

/// A sticker on the sheet, of which a tap puts a copy on the picture.
class UIStickerController : public Component {
public:
    static inline Event<Ref<UIStickerController>> OnStickerSelected;

    void OnTapAction() { OnStickerSelected.Raise(this); }
    Ref<Engine::Sprite> GetSprite() const { return image->sprite; }

    FIELDS(image)

private:
    Ref<Engine::Image> image;
};

/// Places stickers. While it is enabled, two fingers anywhere scale and turn the one that was placed or
/// touched last.
class StickersController : public Component {
public:
    static inline Event<Ref<PaintingInstrumentBase>> onStickerCreated;
    static inline Event<> zoomOut, twist; ///< each step of a pinch, either way, and of a twist

    /// At the world's origin; nothing while six are on the picture.
    void OnStickerCreated(Ref<UIStickerController> chosen);
    /// Whether fingers can take them.
    void EnableAllStickers(bool enable);

    FIELDS(rendererCamera, stickerTemplate, particleTemplate, stickersHolder, paper, MinScale, MaxScale,
           speed)

protected:
    void OnShown() override;
    void OnHidden() override { listening.Drop(); }

private:
    bool IsWanted(const Engine::Gesture& gesture) const { return currentItem && gesture.touchCount >= 2; }
    void Pinch(const Engine::Gesture& gesture, float sign);
    void Twist(const Engine::Gesture& gesture);
    void EndGesture(bool& isStarted);
    void KeepOnPaper(StickerTouchController& sticker) const;

    Ref<Engine::Camera> rendererCamera;
    Ref<Object> stickerTemplate, particleTemplate, stickersHolder;
    Ref<Engine::BoxCollider> paper;      ///< where a good part of each stays; none: the template's own box
    float MinScale = 0.2f, MaxScale = 1; ///< a new one has the least
    float speed = 0.05f;                 ///< of pinches
    std::vector<Ref<Object>> listCreatedStickers;
    Ref<Object> currentItem;
    bool isPinchStart = false, isTwistStart = false;
    Connections listening;
};

} // namespace FreePainting
