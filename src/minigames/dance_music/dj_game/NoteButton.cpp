/*
 * Judges the taps on one lane. Contacts tell when a note enters and leaves the button's zone, and
 * needToTap keeps that for the next press. A press then becomes a hit, an echo or a failure; a
 * note that leaves without a hit is a failure too. Success and Failure carry the outcome to score
 * and controller.
 */
#include "minigames/dance_music/dj_game/NoteButton.h"

#include "framework/audio/AudioController.h"
#include "minigames/dance_music/dj_game/Restart.h"

namespace RurerEdar::DJGame {

using KOZ::AudioController;

COMPONENT(NoteButton, Component)
COMPONENT(LaneFloor, Component)

constexpr int restingOrder = 1, pressedOrder = 3; // notes are drawn between them
constexpr float hitVolume = 0.3f;                 // the tune is to be heard over it
constexpr float bellVolume = 0.7f, echoVolume = 0.35f;
constexpr float echoTime = 0.4f; // s after a hit

// Twelve half tones double the pitch: 12 gives 2, 0 gives 1, and -12 gives 0.5.
static float PitchOf(int halfTones) { return std::exp2(float(halfTones) / 12); }

void NoteButton::OnCreated() {
    spriteRenderer = Get<Engine::SpriteRenderer>();
    defaultSprite = spriteRenderer->sprite;
    Activate(false);
    Invite(false);
}

void NoteButton::Invite(bool doesInvite) {
    if (invitation) invitation->SetActive(doesInvite);
}

void NoteButton::OnPointerPressed() {
    spriteRenderer->sprite = clickSprite;
    spriteRenderer->SetOrder(pressedOrder);
    isPlayed = true;
    // The order matters: a waiting note counts even within the echo time of the hit before. As
    // hitAt starts at -1, the first press of all is no echo.
    if (needToTap)
        Hit();
    else if (Time::Now() - hitAt < echoTime)
        Ring(echoVolume);
    else
        Fail();
}

void NoteButton::OnPointerReleased() {
    spriteRenderer->sprite = defaultSprite;
    spriteRenderer->SetOrder(restingOrder);
}

void NoteButton::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != tag) return;
    collisionObject = &contact.object;
    soundItem = contact.object.Get<SoundItem>();
    needToTap = true;
    Invite(true);
}

void NoteButton::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag != tag) return;
    // A note that was hit is no miss when it leaves; it only clears the state below.
    if (const auto note = contact.object.Get<SoundItem>(); note && !note->Clicked()) {
        Restart(brokenParticle);
        Fail();
        // Cleared after Fail, which reads it to choose whether to show the effect. The next note
        // that passes without any press then fails without it.
        isPlayed = false;
    }
    needToTap = false;
    Invite(false);
}

void NoteButton::Hit() {
    if (collisionObject) {
        // Marked before it is destroyed, so that OnContactExit does not take it for a missed note.
        if (soundItem) soundItem->SetComplete();
        Engine::Destroy(collisionObject);
        Restart(particle);
        collisionObject = nullptr;
        Invite(false);
    }
    hitAt = Time::Now();
    AudioController::PlaySound("SFX_club_button_click", KOZ::StreamGroup::FX, hitVolume)
        .Pitch(PitchOf(tuning));
    Ring(bellVolume);
    Success.Raise();
}

void NoteButton::Ring(float volume) const {
    // The bell's tone is added to the key: key 2 and bell 4 make 6 half tones, a pitch of about
    // 1.41.
    AudioController::PlaySound("dj_bell", KOZ::StreamGroup::FX, volume).Pitch(PitchOf(tuning + bell));
}

void NoteButton::Fail() {
    if (isPlayed) Restart(failParticle); // who only listens has done nothing wrong
    AudioController::PlaySound("SFX_3D_layout_click");
    Failure.Raise();
}

} // namespace RurerEdar::DJGame
