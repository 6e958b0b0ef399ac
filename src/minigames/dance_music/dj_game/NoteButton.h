#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"
#include "minigames/dance_music/dj_game/Line.h"

namespace RurerEdar::DJGame {

/// The button of a lane. Its collider is both what is pressed and the zone in which a note counts. It minds
/// one note at a time, so a chart keeps the notes of a lane further apart than the zone is long.
///
/// Small children tap everything twice: the echo of a hit only rings its bell once more.
class NoteButton : public Component {
public:
    Event<> Success;
    Event<> Failure; ///< pressed without a note, or a note has passed

    /// It is off at first.
    void Activate(bool activate) { collider->SetEnabled(activate); }
    /// Its bell rings in this key from now on: half tones above c.
    void TuneTo(int key) { tuning = key; }
    /// One lies on it, and waits to be tapped.
    bool HasNote() const { return needToTap && collisionObject; }

    void OnPointerPressed() override;
    void OnPointerReleased() override;
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    void OnCreated() override;
    void Invite(bool doesInvite);
    void Hit();
    void Fail();
    void Ring(float volume) const;

    std::string tag = "Note";
    Ref<Engine::Collider> collider;
    Ref<Engine::Sprite> clickSprite;
    Ref<Engine::Particles> particle, failParticle, brokenParticle; ///< a hit, any failure, a note that passed
    Ref<Object> invitation;                                        ///< shown while a note waits to be tapped
    int bell = 0;                                                  ///< its tone: half tones above the key's
    FIELDS(tag, collider, clickSprite, particle, failParticle, brokenParticle, invitation, bell, Success,
           Failure)

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Sprite> defaultSprite;
    bool needToTap = false;
    bool isPlayed = false; ///< pressed since the last note that passed
    double hitAt = -1;     ///< s of game time
    int tuning = 0;
    Ref<Object> collisionObject; ///< the note that came last
    Ref<SoundItem> soundItem;
};

/// All of a lane but its button. Who taps there, at a note on its way or before the start, means the button.
class LaneFloor : public Component {
public:
    void OnPointerPressed() override { onTouched.Raise(); }

private:
    Event<> onTouched;
    FIELDS(onTouched)
};

} // namespace RurerEdar::DJGame
