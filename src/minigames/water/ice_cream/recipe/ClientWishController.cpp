#include "minigames/water/ice_cream/recipe/ClientWishController.h"

#include "engine/tween/Timeline.h"
#include "foundation/sounds/PlayEffect.h"

namespace IceCream {

using Engine::Tween;

COMPONENT(ClientWishController, Component, ChangeScale)

constexpr float firstLook = 3; // s for which a new wish is large
constexpr Vec2 largePosition{0, -1};

void ClientWishController::OnCreated() {
    coll = Get<Engine::Collider>();
    startScale = Vec2(transform->Scale());
    startPosition = Vec2(transform->Position());
    transform->SetScale(0);
}

void ClientWishController::Initialize(IICeCreamDataGeneratorAnnonciator& generator) {
    generator.dataGenerated.Add(this, &ClientWishController::OnDataGenerated);
}

void ClientWishController::OnDataGenerated(const IceCreamData& data) {
    Initialization(data);
    Start(Present());
}

void ClientWishController::Initialization(const IceCreamData& data) {
    ball1SpriteRenderer->sprite = data.Ball1Data()->sprite;
    ball2SpriteRenderer->sprite = data.Ball2Data()->sprite;
    ball3SpriteRenderer->sprite = data.Ball3Data()->sprite;
    cornSpriteRenderer->sprite = data.CornData()->sprite;
    toppingSpriteRenderer->sprite = data.ToppingData()->sprite;
    sprinkleSpriteRenderer->sprite = data.SprinklelData()->sprite;
}

Steps ClientWishController::Present() {
    coll->SetEnabled(false);
    ChangeScale();
    co_await Seconds(firstLook);
    ChangeScale();
    coll->SetEnabled(true);
}

void ClientWishController::ChangeScale() {
    if (animation.IsActive()) return;
    isLargeMode = !isLargeMode;
    PlayEffect(isLargeMode ? "SFX_ice_cream_cloud_whoosh_in" : "SFX_ice_cream_cloud_whoosh_out");
    const Vec2 scale = isLargeMode ? Vec2{sizeToIncrease, sizeToIncrease} : startScale;
    animation = Engine::Timeline(transform)
                    .Add(Tween::Scale(transform, Vec3(scale), animationTime))
                    .With(Tween::Move(transform, isLargeMode ? largePosition : startPosition, animationTime));
    // A finished ice cream that has missed her lies over the counter.
    Get<Engine::SortingGroup>()->SetLayer(isLargeMode ? "OverDefault" : "Default");
    (isLargeMode ? largeModeOn : largeModeOff).Raise();
}

} // namespace IceCream
