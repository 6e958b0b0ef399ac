/*
 * Runs the cells of the catalogue, whose pictures are dragged out of a scrolling list onto the
 * stage. OnBeginDrag decides between scrolling and taking the picture out, and OnDrag may still
 * turn a scroll into the latter. While a picture is held, the list's `horizontal` is false, which
 * every cell reads as a sign that no other picture may be taken. A drag ends either in InPosition,
 * which hides the cell and raises the spawn event, or in MoveBack, which glides the picture home.
 */
#include "minigames/dance_music/music_video/catalogue/Cells.h"

#include "characters/looks/ChangeAvatarVisualComponent.h"
#include "engine/draw/Camera.h"
#include "metagame/Names.h"

namespace RurerEdar::MusicVideo {

using Engine::PointerEvent;

COMPONENT(UIItem, Component)
COMPONENT(UIBase, Engine::Veil)
COMPONENT(UIElement, UIBase)
COMPONENT(UIDoll, UIBase, RemoveDoll)

constexpr float leastSteepness = 0.5f; // sine of a drag that takes the picture out: 30 degrees
constexpr float heldScale = 1.2f;
constexpr float homeTime = 0.1f;  // s
constexpr float restTime = 0.15f; // s without more than a wobble
constexpr Engine::Color shadow{0.66f, 0.56f, 0.86f, 1};
constexpr float hop = 18;       // UI units
constexpr float hopTime = 0.1f; // s up, and as long down

// The finger is converted into the list's own coordinates, in which its upper edge is given.
static bool IsAbove(const Engine::ScrollView& list, Vec2 finger) {
    const auto area = Engine::Rectangle::Of(*list.object);
    return area->ScreenToLocal(finger).y > area->Area().Max().y;
}

void UIItem::DefaultTransform() {
    object->SetParent(home->object);
    object->SetSiblingIndex(0);
    transform->SetLocalPosition({});
}

void UIBase::OnPointerDown(PointerEvent&) {
    if (isOnScene || holdingFinger) return;
    Tween::KillAll(MovableObject()); // it may still glide home
    // A glide that was cut short leaves the picture unclipped, enlarged and off its place, so all
    // three are put right here.
    GetUIItem()->EnabledMask();
    MovableObject()->SetScale(1);
    MovableObject()->SetLocalPosition({});
    Tween::MoveLocalY(MovableObject(), hop, hopTime).BackAndForth(2);
}

void UIBase::OnPointerClick(PointerEvent&) {
    if (isOnScene) return;
    Sound();
    OnTapped.Raise();
}

void UIBase::OnBeginDrag(PointerEvent& event) {
    if (!List().horizontal) return; // another picture is held, or the catalogue is closed
    const Vec2 way = event.position - event.pressPosition;
    // A drag of (40, 20) is 44.7 long, and 20 is below half of that, so it is sideways; (40, 30)
    // is 50 long, and 30 exceeds 25, so it takes the picture out. The sign of y is dropped, so a
    // steep drag downwards does so too.
    const bool isSideways = std::abs(way.y) <= leastSteepness * Distance(event.position, event.pressPosition);
    isScrollDrag = List().IsEnabled() && (isOnScene || isSideways);
    if (isScrollDrag)
        List().OnBeginDrag(event);
    else if (!isOnScene)
        TakeOut(event);
}

void UIBase::TakeOut(const PointerEvent& event) {
    holdingFinger = event.finger;
    // Keeps other cells from starting a drag until LetGo sets it back.
    List().horizontal = false;
    Tween::KillAll(MovableObject());
    IsSelected();
    MovableObject()->SetScale(heldScale);
    moveElement->isClipped = false;
    Follow(event);
}

void UIBase::OnDrag(PointerEvent& event) {
    if (holdingFinger == event.finger) return Follow(event);
    if (!isScrollDrag) return;
    // Asked anew on each move, since another finger may have taken out a picture after this scroll
    // began.
    if (IsFree(List()) && IsAbove(List(), event.position)) {
        isScrollDrag = false;
        List().OnEndDrag(event);
        List().Stop();
        return TakeOut(event);
    }
    List().OnDrag(event);
}

void UIBase::OnEndDrag(PointerEvent& event) {
    if (holdingFinger == event.finger) {
        // Comes before MoveBack so that a listener can place the picture: InPosition clears
        // `holdingFinger` through LetGo, and MoveBack then returns at once.
        OnLetGo.Raise();
        MoveBack();
    } else if (std::exchange(isScrollDrag, false)) {
        List().OnEndDrag(event);
    }
}

bool UIBase::IsHeldStill() const { return Time::Now() - restsSince > restTime; }

void UIBase::Follow(const PointerEvent& event) {
    // The rest point stays put while the finger only trembles around it, so small movements do not
    // restart the clock.
    if (Distance(event.position, restPoint) > Engine::Fingers::Wobble()) {
        restPoint = event.position;
        restsSince = Time::Now();
    }
    MovableObject()->SetPosition(Vec2(Engine::Camera::Main()->ScreenToWorld(event.position)));
}

void UIBase::LetGo() {
    // Cleared before OutSelect raises its event, so a listener that calls MoveBack finds nothing
    // held.
    holdingFinger.reset();
    List().horizontal = true;
    OutSelect();
}

void UIBase::MoveBack() {
    if (!holdingFinger) return;
    const Vec3 from = MovableObject()->Position();
    LetGo();
    // Listeners told by LetGo may have moved the picture, so it is put back where the finger left
    // it and glides from there. It is clipped again only on arrival, which keeps it whole on its
    // way over the list's edge.
    MovableObject()->SetPosition(from);
    Tween::Scale(MovableObject(), 1, homeTime);
    Tween::MoveLocal(MovableObject(), {}, homeTime).Then(GetUIItem().Get(), &UIItem::EnabledMask);
}

// Here the picture does not glide: it is reset at once, and the cell goes inactive last.
void UIBase::ElementOnScene() {
    LetGo();
    MovableObject()->SetScale(1);
    GetUIItem()->EnabledMask();
    SetOnScene(true);
    object->SetActive(false);
}

void UIBase::ResetState() {
    SetOnScene(false);
    object->SetActive(true);
    GetUIItem()->EnabledMask();
}

Engine::Color UIBase::Shade() const { return isOnScene || !hasPlace ? shadow : Engine::Color(); }

void UIBase::Sound() const { AudioController::PlaySound(hasPlace ? "SFX_take_item" : "SFX_wrong_pair"); }

void UIBase::SetPicture(Ref<Engine::Sprite> sprite) {
    // Gives the picture its cell, without which DefaultTransform would have no parent to return it
    // to.
    GetUIItem()->SetDefaultTransform(transform);
    GetUIItem()->SetSprite(sprite);
}

void UIBase::SetFlip(bool flipX) {
    // Half a turn about the y axis mirrors the picture; false leaves its angles alone.
    if (flipX) MovableObject()->SetLocalAngles({0, 180, 0});
}

void UIElement::SetElement(const Element& record) {
    if (element) return;
    element = record;
    object->name = record.original->object->name + "Cell";
    SetPicture(record.sprite);
    SetFlip(record.flipX);
}

void UIElement::InPosition(Vec3 position) {
    // The cell is already hidden and marked as on the stage when listeners hear of the spawn.
    ElementOnScene();
    SpawnPosition.Raise(GetElement(), position);
}

void UIElement::IsSelected() {
    OnElementSelect.Raise(*this);
    AudioController::PlaySound("SFX_take_item");
}

void UIElement::OutSelect() {
    OnElementOutSelect.Raise();
    // Depends on whether a place is left, whereas a doll makes the same sound each time she is let
    // go.
    Sound();
}

void UIDoll::SetElement(const Doll& record) {
    if (doll) return;
    doll = record;
    object->name = record.original->object->name + "Cell";
    SetPicture(record.sprite);
    if (const auto portrait = GetBelow<::Game::Scripts::CharactersModule::ChangeAvatarVisualComponent>())
        portrait->SetParams(record.character, nullptr);
}

void UIDoll::InPosition(Vec3 position) {
    ElementOnScene();
    SpawnPosition.Raise(GetDoll(), position, order);
}

void UIDoll::IsSelected() {
    OnDollSelect.Raise(*this);
    AudioController::PlaySound("SFX_take_item");
}

void UIDoll::OutSelect() {
    OnDollOutSelect.Raise();
    AudioController::PlaySound("SFX_put_VUB");
}

} // namespace RurerEdar::MusicVideo
