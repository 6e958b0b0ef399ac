#include "location/life/wishes/PersonageCloudController.h"

#include "location/life/wishes/CloudsInView.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageCloudController, Component, HideWishCloud)
COMPONENT(CompleteFillIndicator, Component)

constexpr float growTime = 0.3f; // s
constexpr float leanSpeed = 200; // degrees/s
constexpr Vec2 face{0, 4.3f};    // the middle of a doll's head, about which it leans
constexpr Vec2 halfHead{1.1f, 1};
constexpr float roomBeside = 0.5f; // units; puffs are wider than high, and hair stands off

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

void PersonageCloudController::OnStarted() { clearSky = Engine::World::Find<CloudsInView>(); }

void PersonageCloudController::OnLateFrame() {
    if (!isShowed || !clearSky) return;
    const bool isNew = wishCloud->Scale().x < 0.1f; // it grows where it will stay
    const float to = clearSky->LeanOf(*this);
    if (to != lean) LeanTo(isNew ? to : Engine::MoveTowards(lean, to, leanSpeed * Engine::Time::Delta()));
}

/// Out from the middle of her head or of the puffs, so many degrees to the right of straight up.
static Vec2 Way(float length, float degrees) { return Engine::Rotated({0, length}, -degrees); }
static float RoomAt(float degrees) { return roomBeside * std::abs(std::sin(Engine::Radians(degrees))); }

/// A place may have turned her round.
float PersonageCloudController::InHerSpace(float degrees) const {
    return transform->Parent()->Right().x < 0 ? -degrees : degrees;
}

Vec2 PersonageCloudController::PlaceAt(float degrees) const {
    const Vec2 puffs = Get<Engine::SpriteRenderer>()->LocalBounds().Center();
    return face + Way((home + puffs - face).y + RoomAt(degrees), degrees) - puffs;
}

Rect PersonageCloudController::PuffsAt(float degrees) const {
    const Transform& doll = *transform->Parent();
    const Rect puffs = Get<Engine::SpriteRenderer>()->LocalBounds();
    const Vec2 at = PlaceAt(InHerSpace(degrees));
    return Rect::Between(doll.ToWorld(at + puffs.Min()), doll.ToWorld(at + puffs.Max()));
}

void PersonageCloudController::LeanTo(float degrees) {
    lean = degrees;
    const float own = InHerSpace(degrees);
    transform->SetLocalPosition(PlaceAt(own));
    if (!tail) return;
    const Vec2 puffs = Get<Engine::SpriteRenderer>()->LocalBounds().Center();
    tail->SetLocalPosition(puffs + Way(-RoomAt(own), own));
    tail->SetLocalAngles({0, 0, -own});
}

Rect PersonageCloudController::HeadOf(const Transform& doll) {
    return Rect::Between(doll.ToWorld(face - halfHead), doll.ToWorld(face + halfHead));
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
