#include "location/life/wishes/PersonageCloudController.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageCloudController, Component, HideWishCloud)
COMPONENT(CompleteFillIndicator, Component)

constexpr float growTime = 0.3f; // s

// ---- the cloud ----

void PersonageCloudController::Grow(bool show, Callback<> then) {
    isShowed = show;
    showTween.Kill();
    showTween = Tween::Scale(wishCloud, show ? 1 : 0, growTime).Then(std::move(then));
}

void PersonageCloudController::ShowWish(WishType wish) {
    Grow(true,
         {this, [this, wish] { emojiController->Show(ReactionsTypes::Wishes, {memoriedReaction = wish}); }});
}

void PersonageCloudController::ShowEmoji(const EmojiRow& row) {
    Grow(true, {this, [this, row] { emojiController->Show(row); }});
}

void PersonageCloudController::HideWishCloud() {
    Grow(false, {this, [this] { emojiController->Hide(); }});
}

// ---- the bar ----

void CompleteFillIndicator::SetNormalizedValue(float to) {
    normalizedValue = std::clamp(to, 0.f, 1.f);
    spriteRenderer->size.x = Engine::Mix(minWidth, maxWidth, normalizedValue);
}

Tween CompleteFillIndicator::DoValue(float value, float duration) {
    return Tween::To(this, &CompleteFillIndicator::NormalizedValue,
                     &CompleteFillIndicator::SetNormalizedValue, value, duration);
}

} // namespace Location
