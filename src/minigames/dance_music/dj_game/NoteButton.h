#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"
#include "minigames/dance_music/dj_game/Line.h"

namespace RurerEdar::DJGame {

/// The button of a lane. Its collider is both what is pressed and the zone in which a note counts. It minds
/// one note at a time, so a chart keeps the notes of a lane further apart than the zone is long.
class NoteButton : public Component {
public:
    Event<> Success;
    Event<> Failure; ///< pressed without a note, or a note has passed

    /// It is off at first.
    void Activate(bool activate) { collider->SetEnabled(activate); }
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

    std::string tag = "Note";
    Ref<Engine::Collider> collider;
    Ref<Engine::Sprite> clickSprite;
    Ref<Engine::Particles> particle, failParticle, brokenParticle; ///< a hit, any failure, a note that passed
    Ref<Object> invitation;                                        ///< shown while a note waits to be tapped
    FIELDS(Engine::As(tag, "_tag"), Engine::As(collider, "_collider"),
           Engine::As(clickSprite, "_clickSprite"), Engine::As(particle, "_particle"),
           Engine::As(failParticle, "_failParticle"), Engine::As(brokenParticle, "_brokenParticle"),
           invitation, Success, Failure)

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Sprite> defaultSprite;
    bool needToTap = false;
    Ref<Object> collisionObject; ///< the note that came last
    Ref<SoundItem> soundItem;
};

} // namespace RurerEdar::DJGame
