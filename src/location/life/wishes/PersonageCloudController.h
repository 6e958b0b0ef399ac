#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "location/life/talk/EmojiReaction.h"

namespace Location {

/// The cloud over a doll, with what she wishes for or talks about. It grows first and shows it then.
class PersonageCloudController : public Component {
public:
    void ShowWish(WishType wish);
    void ShowEmoji(const EmojiRow& row);
    /// The last wish that was seen in it, once more.
    void ShowWishCloud() { ShowWish(memoriedReaction); }
    void HideWishCloud();
    /// Changes with the call, not at the end of the growing.
    bool IsShowed() const { return isShowed; }

private:
    void Grow(bool show, Callback<> then);

    Ref<Transform> wishCloud;
    Ref<EmojiReaction> emojiController;
    bool isShowed = false;
    WishType memoriedReaction = WishType::NONE;
    Engine::Tween showTween;
    FIELDS(wishCloud, emojiController)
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
    FIELDS(Engine::As(spriteRenderer, "_spriteRenderer"), Engine::As(minWidth, "_minWidth"),
           Engine::As(maxWidth, "_maxWidth"))
};

} // namespace Location
