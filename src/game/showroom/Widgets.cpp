#include "game/showroom/Widgets.h"

#include "engine/tween/Tween.h"
#include "foundation/economy/ResourceViewInteractive.h"
#include "foundation/widgets/drags/DragHandler.h"

namespace Showroom {

using namespace Engine;

COMPONENT(HungryDoll, DropObjectController)
COMPONENT(Peekaboo, Additions::Missions::MissionBase, Find)
COMPONENT(CurveLine, Component)
COMPONENT(PhotoFrame, Component, TakePhoto)
COMPONENT(CarefulButton, Component, Ask)
COMPONENT(ColorChoice, Game::Scripts::Common::SelectableButton)
COMPONENT(StickerSheet, ItemDropHandler)
COMPONENT(Treasure, Component, Pay)

constexpr int pointsOfLine = 100;
constexpr float hopTime = 0.45f; // s

void HungryDoll::OnStarted() {
    Ref<WorldSkeleton> doll = Get<WorldSkeleton>();
    doll->SetSkin(Master::All().at(size_t(master)).Dress(doll->GetRig()));
    doll->Play(waits, true);
}

void HungryDoll::OnDropAction(Object& food) {
    food.SetActive(false);
    Ref<WorldSkeleton> doll = Get<WorldSkeleton>();
    doll->Play(eats, false);
    doll->GetAnimations().Add(0, enjoys, false);
    doll->GetAnimations().Add(0, waits, true);
    onEaten.Raise();
    Start(GrowAgain(&food));
}

Steps HungryDoll::GrowAgain(Ref<Object> food) {
    co_await Seconds(growing);
    const Vec3 size = food->transform->Scale();
    food->transform->SetScale(0);
    food->SetActive(true);
    Tween::Scale(food->transform, size, hopTime).Ease(Ease::OutBack);
}

void Peekaboo::Mission() {
    isFound = false;
    if (!hidden) hidden = transform->LocalPosition().y;
    transform->SetLocalY(*hidden);
    Tween::MoveLocalY(transform, *hidden + height, hopTime).Ease(Ease::OutBack).Delay(0.3f);
}

void Peekaboo::Find() {
    if (std::exchange(isFound, true)) return;
    onFound.Raise();
    Tween::MoveLocalY(transform, *hidden, hopTime).Ease(Ease::InBack).Then(this, &Peekaboo::End);
}

void CurveLine::OnStarted() {
    Ref<Line> line = Get<Line>();
    line->points.clear();
    for (const Vec3& point : curve->GetWorldPoints(pointsOfLine))
        line->points.push_back(transform->ToLocal(point));
}

void PhotoFrame::OnStarted() {
    Get<SpriteRenderer>()->sprite = photographer->GetSavedSprite();
    if (!Get<SpriteRenderer>()->sprite) CallAfter(1, &PhotoFrame::TakePhoto);
}

void PhotoFrame::TakePhoto() {
    photographer->ScreenshotProcess();
    Get<SpriteRenderer>()->sprite = photographer->GetSavedSprite();
    Tween::Wobble(transform, {0.1f, 0.1f}, 0.3f);
}

void CarefulButton::Ask() {
    panel->Show(question, {this, [this] { onYes.Raise(); }});
}

void StickerSheet::OnDrop(PointerEvent& event) {
    const Ref<Object> item = DragDropInScroll::DragHandler::itemBeingDragged;
    if (!item) return;
    Ref<Image> sticker = Object::New<Image>("Sticker", object);
    sticker->sprite = item->Get<Image>()->sprite;
    sticker->isTouched = false;
    sticker->FitSize();
    sticker->transform->SetPosition(item->transform->Position());
    Tween::Wobble(sticker->transform, {0.2f, 0.2f}, hopTime);
    PostEventItemStand();
    if (int(object->Children().size()) > most) Destroy(object->Children().front());
}

void Treasure::Pay() {
    auto resource = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    resource->Add(diamonds);
    GameResources::AnimatedAccrualConsumption::ResourceViewInteractive::Accrue(
        diamonds, GameResources::ResourceType::Diamonds, transform->Position());
}

} // namespace Showroom
