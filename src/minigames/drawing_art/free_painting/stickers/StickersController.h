#pragma once

#include "engine/physics/Colliders.h"
#include "engine/ui/Image.h"
#include "engine/ui/Veil.h"
#include "foundation/widgets/OneWish.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "minigames/drawing_art/free_painting/stickers/Sticker.h"

namespace FreePainting {

/// A sticker on the sheet. A tap puts a copy on the picture. All are pale while the picture has no room for
/// another one.
class UIStickerController : public Engine::Veil {
public:
    static inline Event<Ref<UIStickerController>> OnStickerSelected;

    void OnTapAction() {
        if (wish.Take()) OnStickerSelected.Raise(this);
    }
    Ref<Engine::Sprite> GetSprite() const { return image->sprite; }

    void ShakeHead() { refusal.Play(transform); }
    Engine::Color Shade() const override;

    FIELDS(image)

private:
    Ref<Engine::Image> image;
    Game::Scripts::Components::OneWish wish;
    Game::Scripts::Components::HeadShake refusal;
};

/// Places stickers. While it is enabled, two fingers anywhere scale and turn the one that was placed or
/// touched last.
class StickersController : public Component {
public:
    static inline Event<Ref<PaintingInstrumentBase>> onStickerCreated;
    static inline Event<> zoomOut, twist; ///< each step of a pinch, either way, and of a twist

    // Where no sticker is:
    Event<> onPaperTouched; ///< she may want to paint
    Event<> onPaperDrawnOn; ///< she does

    /// At the world's origin, from where it hops to a free place if others are there. Refused while six are
    /// on the picture: these then show themselves.
    void OnStickerCreated(Ref<UIStickerController> chosen);
    static bool HasRoom();
    /// Whether fingers can take them. When not, who holds one loses it.
    void EnableAllStickers(bool enable);

    FIELDS(rendererCamera, stickerTemplate, particleTemplate, stickersHolder, paper, MinScale, MaxScale,
           speed, onPaperTouched, onPaperDrawnOn)

protected:
    void OnShown() override;
    void OnHidden() override { listening.Drop(); }

private:
    /// What two fingers do to the sticker. One of them may only tap beside it; as long as that isn't clear,
    /// nothing changes, and is made up for later.
    struct Change {
        bool isStarted = false;
        float owed = 0;
    };

    /// How much of a step counts now.
    float Take(Change& change, const Engine::Gesture& gesture, float step);
    void Pinch(const Engine::Gesture& gesture, float sign);
    void Twist(const Engine::Gesture& gesture);
    void End(Change& change);
    /// True when it is on its way to a free place.
    bool MakeRoomFor(StickerTouchController& sticker) const;
    void Sparkle(Vec2 at) const;
    Rect Sheet() const;
    void AnswerTouch(const Engine::Gesture& gesture);
    void AnswerDrawing(const Engine::Gesture& gesture);
    void Refuse(UIStickerController& chosen) const;
    void LayOnPaper(StickerTouchController& sticker) const;

    Ref<Engine::Camera> rendererCamera;
    Ref<Object> stickerTemplate, particleTemplate, stickersHolder;
    Ref<Engine::BoxCollider> paper;      ///< where a good part of each stays; none: the template's own box
    float MinScale = 0.2f, MaxScale = 1; ///< a new one has the least
    float speed = 0.05f;                 ///< of pinches
    std::vector<Ref<Object>> listCreatedStickers;
    Ref<Object> currentItem;
    Change pinching, twisting;
    Connections listening;
};

} // namespace FreePainting
