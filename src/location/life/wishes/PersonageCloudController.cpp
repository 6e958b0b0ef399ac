#include "location/life/wishes/PersonageCloudController.h"

namespace Location {

using Engine::Sprite;
using Engine::SpriteRenderer;
using Engine::Tween;

COMPONENT(EmojiReaction, Component)
COMPONENT(PersonageCloudController, Component, HideWishCloud)
COMPONENT(CompleteFillIndicator, Component)

constexpr float growTime = 0.3f; // s

// ---- the pictures ----

void EmojiReaction::Show(const Pictures& pictures) {
    if (pictures.empty()) return;
    Hide();
    float total = 0;
    for (const auto& picture : pictures) total += picture->Size().x;
    const float fit = maxBoundsSize.x / total;
    while (spriteRenderers.size() < pictures.size())
        spriteRenderers.push_back(Object::New<SpriteRenderer>("Picture", object));
    float left = -maxBoundsSize.x / 2;
    for (size_t i = 0; i < pictures.size(); ++i) {
        SpriteRenderer& shown = *spriteRenderers[i];
        const float width = pictures[i]->Size().x * fit;
        shown.sprite = pictures[i];
        shown.object->SetActive(true);
        shown.transform->SetScale(std::min(fit, maxBoundsSize.y / pictures[i]->Size().y));
        shown.transform->SetLocalPosition({left + width / 2, 0});
        left += width;
    }
}

void EmojiReaction::Show(WishType wish) {
    if (wish != WishType::NONE) Show({Resources::Load<Sprite>(Text("EmojiWishes/", Engine::EnumName(wish)))});
}

void EmojiReaction::Hide() {
    for (const auto& shown : spriteRenderers) shown->object->SetActive(false);
}

// ---- the cloud ----

void PersonageCloudController::Grow(bool show, Callback<> then) {
    isShowed = show;
    showTween.Kill();
    showTween = Tween::Scale(wishCloud, show ? 1 : 0, growTime).Then(std::move(then));
}

void PersonageCloudController::ShowWish(WishType wish) {
    Grow(true, {this, [this, wish] { emojiController->Show(memoriedReaction = wish); }});
}

void PersonageCloudController::ShowEmoji(EmojiReaction::Pictures pictures) {
    Grow(true, {this, [this, pictures] { emojiController->Show(pictures); }});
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
