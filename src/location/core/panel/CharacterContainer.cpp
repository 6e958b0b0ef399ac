#include "location/core/panel/CharacterContainer.h"

#include "characters/dolls/MasterDolls.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinVariantSetter.h"
#include "characters/looks/StandingPose.h"
#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerTrigger.h"
#include "location/sounds/LocationSounds.h"

using Engine::Fingers::HasPulled, Engine::Fingers::IsAlone, Engine::PointerEvent, Engine::PointerMoment,
    Engine::Tween;

namespace Game::BottomPanel {

using Scripts::CharactersModule::MasterBuyComponent;

COMPONENT(DollDragManager, Component)

constexpr float steepness = 0.5f;   // of a pull that lifts her: within 60 degrees of upright
constexpr float panelHeight = 190;  // a finger lower than that has not left the panel
constexpr float gripHeight = 190;   // a finger holds her by the belt, as in the club
constexpr float homingTime = 0.25f; // s
constexpr float hopHeight = 12;     // with more, the panel would cut her hair off
constexpr float hopTime = 0.12f;    // s, each way
constexpr int joyfulHops = 4;

void DollDragManager::OnCreated() {
    home = doll->object->Parent();
    homeIndex = doll->object->SiblingIndex();
    homePosition = doll->transform->LocalPosition();
    homeScale = doll->transform->Scale();
    const auto grip = doll->object->Add<Engine::PointerTrigger>();
    grip->On(PointerMoment::BeginDrag).Add(this, &DollDragManager::OnBeginDrag);
    grip->On(PointerMoment::Drag).Add(this, &DollDragManager::OnDrag);
    grip->On(PointerMoment::EndDrag).Add(this, &DollDragManager::OnEndDrag);
}

void DollDragManager::Hop() {
    if (canDrag || homing || !IsHome()) return;
    homing = Tween::MoveLocalY(doll->transform, homePosition.y + hopHeight, hopTime).BackAndForth(2);
}

void DollDragManager::Rejoice() {
    if (canDrag) return;
    homing.Complete();
    if (!IsHome()) GoHome();
    homing = Tween::MoveLocalY(doll->transform, homePosition.y + hopHeight, hopTime);
    homing.BackAndForth(2 * joyfulHops);
    doll->frozen = false;
    doll->Play("joy_2", false)->completed.Add(this, &DollDragManager::StandStill);
}

void DollDragManager::GoWith(Ref<Transform> hand) {
    guide = std::move(hand);
    if (!guide && !canDrag && !IsHome()) GoHome();
}

void DollDragManager::OnFrame() {
    if (!guide || canDrag || homing) return;
    if (guide->object->IsShown()) {
        if (IsHome()) Lift();
        doll->isTouched = true; // whoever wants her takes her where she is seen
        Hold(Vec2(Engine::Camera::Main()->WorldToScreen(guide->Position())));
    } else if (!IsHome()) {
        GoHome();
    }
}

bool DollDragManager::IsForSale() const {
    const auto price = Get<MasterBuyComponent>();
    return price && !price->IsUnlocked();
}

void DollDragManager::OnBeginDrag(PointerEvent& event) {
    if (!IsAlone(event.finger)) return;
    const Vec2 pull = event.position - event.pressPosition;
    const bool isSideways =
        event.dragged == object && scrollRect->IsEnabled() && std::abs(pull.y) <= steepness * pull.Length();
    if (!isSideways && IsForSale()) {
        Get<Characters_UI::Scripts::CharacterContainer>()->Want();
        if (event.pressed == object)
            event.mayClick = false; // that was her answer; her price still has its own
    }
    if (isSideways || IsForSale()) {
        event.dragged = scrollRect->object;
        return scrollRect->OnBeginDrag(event);
    }
    canDrag = true;
    doll->isTouched = false;
    Lift();
    Hold(event.position);
}

void DollDragManager::Lift() {
    homing.Kill();
    doll->object->SetParent(dragParent->object);
    doll->transform->SetScale(scaleFactor);
    doll->frozen = false;
    doll->Play("moveVUB_idle", true);
}

void DollDragManager::OnDrag(PointerEvent& event) {
    if (!canDrag) return;
    if (HasPulled(event.finger)) event.mayClick = false;
    if (!IsAlone(event.finger)) return LetGo(event.position); // a second finger ends it
    Hold(event.position);
}

void DollDragManager::OnEndDrag(PointerEvent& event) {
    if (canDrag) LetGo(event.position);
}

void DollDragManager::Hold(Vec2 screen) {
    const Vec2 at = dragParent->ScreenToLocal(screen);
    doll->transform->SetLocalPosition(at - Vec2{0, gripHeight * scaleFactor});
}

void DollDragManager::LetGo(Vec2 screen) {
    canDrag = false;
    if (dragParent->ScreenToLocal(screen).y <= panelHeight) return GlideHome();
    GoHome();
    OnEndDraging.Raise(screen);
}

void DollDragManager::GlideHome() {
    const Vec3 to = dragParent->transform->ToLocal(home->transform->ToWorld(homePosition));
    homing = Tween::MoveLocal(doll->transform, to, homingTime).Then(this, [this] { GoHome(); });
}

void DollDragManager::GoHome() {
    homing.Kill();
    doll->isTouched = false;
    doll->object->SetParent(home.Get());
    doll->object->SetSiblingIndex(homeIndex);
    doll->transform->SetLocalPosition(homePosition);
    doll->transform->SetScale(homeScale);
    StandStill();
}

void DollDragManager::StandStill() {
    doll->GetAnimations().Clear();
    doll->Advance(0);
    doll->frozen = true;
}

void DollDragManager::OnHidden() {
    canDrag = false;
    guide = nullptr;
    if (doll && home && !IsHome()) GoHome();
}

} // namespace Game::BottomPanel

namespace Game::Characters_UI::Scripts {

using CharactersModule::SkeletonAnimationInitializer, CharactersModule::SkinVariantSetter;

COMPONENT(CharacterContainer, Component, Kill, Unlock)

void CharacterContainer::Initialize(CharactersModule::Character character,
                                    const CharactersModule::CharacterSkin& skin,
                                    Ref<Engine::ScrollView> scrollRect, Ref<Engine::Rectangle> dragParent,
                                    float dragScale) {
    Character = character;
    CharacterSkinID = skin.ID();
    skeletonGraphic->Get<SkeletonAnimationInitializer>()->Initialize(character);
    skeletonGraphic->frozen = true;
    EquipSkin(skin);
    dragManager->scrollRect = scrollRect;
    dragManager->dragParent = dragParent;
    dragManager->scaleFactor = dragScale;
    dragManager->OnEndDraging.Add(this, [this](Vec2 screen) { OnDragEnd.Raise(*this, screen); });
    if (removeButton)
        OnWanted.Add(this, [this](CharacterContainer& icon) { removeButton->SetActive(&icon == this); });
}

void CharacterContainer::EquipSkin(const CharactersModule::CharacterSkin& skin) {
    const auto looks = skin.Clone();
    ChangeStandingTo(*looks, CharactersModule::StandingPose::Front);
    skeletonGraphic->Get<SkinVariantSetter>()->SetSkinVariant(Character, looks);
    skeletonGraphic->Advance(0);
}

void CharacterContainer::OnShown() {
    if (removeButton) removeButton->SetActive(false);
}

void CharacterContainer::Hop() { dragManager->Hop(); }

void CharacterContainer::Unlock() {
    Rejoice();
    OnWanted.Raise(*this);
}

void CharacterContainer::OnPointerClick(PointerEvent&) { Want(); }

void CharacterContainer::Want() {
    Hop();
    Location::LocationSounds::PlayActionSound(ActionsTypes::DOLL_START_DRAG);
    OnWanted.Raise(*this);
}

} // namespace Game::Characters_UI::Scripts
