#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "location/life/talk/EmojiReaction.h"

namespace Location {

class CloudsInView;

/// The cloud over a doll, with what she wishes for or talks about. It grows first and shows it then. Under
/// the club's buttons it leans to the side of her head.
class PersonageCloudController : public Component {
public:
    void ShowWish(WishType wish);
    void ShowEmoji(const EmojiRow& row);
    /// The last wish that was seen in it, once more.
    void ShowWishCloud() { ShowWish(memoriedReaction); }
    void HideWishCloud();
    /// Changes with the call, not at the end of the growing.
    bool IsShowed() const { return isShowed; }

    /// Degrees from upright, to the right.
    float Lean() const { return lean; }
    /// Where its full-grown puffs would be in the world if it leaned so far.
    Rect PuffsAt(float degrees) const;
    /// In the world, with some hair.
    static Rect HeadOf(const Transform& doll);

protected:
    void OnCreated() override { home = transform->LocalPosition(); }
    void OnStarted() override;
    void OnLateFrame() override;

private:
    void Grow(bool show, Callback<> then);
    void LeanTo(float degrees);
    float InHerSpace(float degrees) const;
    Vec2 PlaceAt(float degreesInHerSpace) const;

    Ref<Transform> wishCloud;
    Ref<EmojiReaction> emojiController;
    Ref<Transform> tail; ///< the small puffs that lead to her head; may be none
    Ref<CloudsInView> clearSky;
    Vec2 home; ///< upright
    float lean = 0;
    bool isShowed = false;
    WishType memoriedReaction = WishType::NONE;
    Engine::Tween showTween;
    FIELDS(wishCloud, emojiController, tail)
};

/// A bar in the world that fills from the left.
class CompleteFillIndicator : public Component {
public:
    float NormalizedValue() const { return normalizedValue; }
    void SetNormalizedValue(float to); ///< held within 0 to 1
    void ResetValue() { SetNormalizedValue(0); }
    Engine::Tween DoValue(float value, float duration);

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    float minWidth = 0, maxWidth = 1;
    float normalizedValue = 0;
    FIELDS(spriteRenderer, minWidth, maxWidth)
};

} // namespace Location
