#include "minigames/water/ice_cream/game/ClientController.h"

#include "foundation/sounds/PlayEffect.h"
#include "metagame/Names.h"
#include "minigames/water/ice_cream/steps/FingerHelper.h"

namespace IceCream {

COMPONENT(ClientController, Component, Joy, Sad)
COMPONENT(ClientDropController, DropObjectController)

constexpr float announceDelay = 0.3f; // s
constexpr float walkTime = 2;         // s
constexpr float takeTime = 0.25f;     // s; the ice cream gets small on its way into her hand
constexpr float tasteDelay = 0.7f;    // s for which she is disappointed
constexpr const char* atRest = "idle_1";
constexpr int armTrack = 1; // above that of the whole doll

void ClientController::OnCreated() { Contestant::Player().Dress(*skeletonAnimation->object); }

void ClientController::OnStarted() {
    Start(Announce());
    Start(WalkIn());
}

Steps ClientController::Announce() {
    co_await RealSeconds(announceDelay);
    VoicePlayer::PlayVoiceAsSolo("variduv_80");
}

Steps ClientController::WalkIn() {
    skeletonAnimation->Play("walk", true);
    co_await Tween::MoveX(transform, xPosition, walkTime).Ease(Ease::Linear);
    skeletonAnimation->Play(atRest, true);
    VoicePlayer::PlayVoiceAsSolo("variduv_81");
    PostEventClientInPosition();
}

void ClientController::Take(const Object& iceCream) {
    const auto taken = Engine::Copy(iceCream, hand.Get(), Keep::World)->transform;
    Vec3 size = iceCream.transform->Scale();
    size.x = std::copysign(size.x, taken->Scale().x); // her hand may be mirrored
    Tween::MoveLocal(taken, {}, takeTime);
    Tween::Scale(taken, size, takeTime);
    skeletonAnimation->GetAnimations().Set(armTrack, "holding_icecream", true);
}

void ClientController::Joy() {
    React("joy_1");
    Taste();
    onJoy.Raise();
}

void ClientController::Sad() {
    React("sad");
    CallAfter(tasteDelay, &ClientController::Taste);
}

void ClientController::Taste() { skeletonAnimation->GetAnimations().Set(armTrack, "eating_icecream", true); }

void ClientController::OnPointerDown(Engine::PointerEvent&) {
    if (skeletonAnimation->Playing() != atRest) return;
    React("joy_2");
    KOZ::AudioController::PlaySound("ex_pleasure_3");
}

void ClientController::React(std::string_view move) {
    skeletonAnimation->Play(move, false);
    skeletonAnimation->GetAnimations().Add(0, atRest, true);
}

void ClientDropController::OnDropAction(Object& droppedObject) {
    if (droppedObject.tag != "WorkSpace") return;
    PlayEffect("SFX_give_ice_cream_VUB");
    clientController->Take(*droppedObject.Find("Parts"));
    clientController->PostEventIceCreamTaken();
    droppedObject.SetActive(false);
    FingerHelper::Instance()->StopFinger();
}

} // namespace IceCream
