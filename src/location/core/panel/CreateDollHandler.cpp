#include "location/core/panel/CreateDollHandler.h"

#include "engine/input/Fingers.h"
#include "engine/tween/LookTween.h"
#include "foundation/economy/ResourceView.h"
#include "framework/services/KeyListener.h"
#include "location/sounds/DistanceSoundVolumeController.h"

namespace Game::BottomPanel {

using Engine::LookTween, Engine::Rectangle, Engine::Tween;
using GameResources::ResourceView;
using KOZ::KeyListener;

COMPONENT(CreateDollHandler, Component, OpenPanel, ClosePanel)

constexpr float untilPulse = 4, pulseTime = 0.8f; // s
constexpr float pulseScale = 0.85f;
constexpr float betweenHops = 3;     // s
constexpr float farewellTime = 0.8f; // s in which she is looked at once more
constexpr float dropTime = 0.3f;     // s: she goes down to where the panel comes up
constexpr float untilSeen = 1;       // s: the panel comes up, and its list goes on to her card

void CreateDollHandler::OnCreated() {
    scale = button->Scale();
    panel->OnCreateAvatarCall.Add(this, &CreateDollHandler::OpenPanel);
}

void CreateDollHandler::Initialize(LocationType club) {
    skinsDataForClub = skinSetter->GetSkinsDataForClubByLocation(club);
}

void CreateDollHandler::SetOpen(bool open) {
    for (const auto& thing : hides) thing->SetActive(!open);
    create->object->SetActive(open);
    Location::DistanceSoundVolumeController::isCovered = open;
    ResourceView::ForceUpdateAll();
}

void CreateDollHandler::OnShown() {
    KeyListener::AddKey(Engine::Keys::back, {this, &CreateDollHandler::OnKey});
}

void CreateDollHandler::OnHidden() {
    Location::DistanceSoundVolumeController::isCovered = false;
    KeyListener::Remove({this, &CreateDollHandler::OnKey});
}

/// What leads out of the club is among `hides`: it comes back too late for the same press.
void CreateDollHandler::OnKey(int key) {
    if (key != Engine::Keys::back || !create->object->IsActive()) return;
    ClosePanel();
    Leave();
}

void CreateDollHandler::OpenPanel() {
    if (create->object->IsActive()) return;
    SetOpen(true);
    create->Init(*skinsDataForClub);
    panel->Hide();
    CallAfter(untilPulse, &CreateDollHandler::Pulse);
}

void CreateDollHandler::Pulse() {
    buttonScale = Tween::Scale(button, scale * pulseScale, pulseTime).BackAndForth();
}

void CreateDollHandler::ClosePanel() {
    if (!create->object->IsActive() || leaving) return;
    CancelCalls();
    buttonScale.Kill();
    button->SetScale(scale);
    const auto doll = create->Finish();
    newcomer = &manager->CreateNewCharacter(CharactersModule::Character::Avatar, *doll);
    Start(leaving, SeeHerOff());
}

Steps CreateDollHandler::SeeHerOff() {
    co_await Seconds(farewellTime);
    const auto room = create->Get<Rectangle>();
    co_await LookTween::MoveAnchoredY(room, -room->Size().y, dropTime).Ease(Engine::Ease::InQuad);
    Leave();
}

void CreateDollHandler::Leave() {
    Stop(leaving);
    Tween::KillAll(create->transform);
    create->Get<Rectangle>()->SetAnchoredPosition({});
    SetOpen(false);
    panel->ShowPanel(); // a tap beside the maker that went down may have put it away
    panel->Show();
    OnMade.Raise(*newcomer);
    CallAfter(untilSeen, &CreateDollHandler::Greet);
    Invite();
}

void CreateDollHandler::Greet() {
    if (newcomer && newcomer->object->IsActive()) newcomer->Rejoice();
}

void CreateDollHandler::Invite() {
    if (!newcomer || !newcomer->object->IsActive()) return; // she is in the club, or gone
    newcomer->Hop();
    OnInvited.Raise(*newcomer);
    CallAfter(betweenHops, &CreateDollHandler::Invite);
}

} // namespace Game::BottomPanel
