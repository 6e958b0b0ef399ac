#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "engine/tween/Tween.h"
#include "foundation/world/PointerSystem.h"
#include "minigames/dance_music/instruments/piano/NoteSheet.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

/// A key that a melody can be played on.
class PlayableInput : public Component {
public:
    Event<PlayableInput&> OnInput;

    virtual Tone Identifier() const = 0;
    virtual bool IsInteractable() const = 0;
    virtual void SetInteractable(bool on) = 0;
    virtual bool IsHighlighted() const = 0;
    virtual void SetHighlighted(bool on) = 0;
    /// Draws the child's eyes to it.
    virtual void PointOut() = 0;
    /// As if a finger came down on it.
    virtual void Press() = 0;
    /// As if that finger were lifted.
    virtual void Cancel() = 0;

    void OnInputCall() { OnInput.Raise(*this); }
};

using PlayableInputs = std::vector<Ref<PlayableInput>>;

/// The first of them with that tone, or none.
Ref<PlayableInput> FindKey(const PlayableInputs& keys, const Tone& tone);

/// A key of the piano: it tells of a finger that comes down on it or slides onto it. Its sound and its move
/// are bound to the `PointerEventForwarder` beside it; it needs a `ToneIdentifier` there too. While it takes
/// no touches it is dim, but one that is held rings on until it is let go. While it is lit it also takes
/// those that land a little beside it, unless they are on one that is held.
class PianoPlayableInput : public PlayableInput {
public:
    Tone Identifier() const override { return toneIdentifier->identifier; }
    bool IsInteractable() const override { return isInteractable; }
    void SetInteractable(bool on) override;
    bool IsHighlighted() const override { return highlight->IsEnabled(); }
    void SetHighlighted(bool on) override { HandleHighlightActivation(on); }
    void PointOut() override { Get<Engine::Animator>()->Play("Call"); }
    void Press() override { forwarder->OnPointerDownEvent.Raise(); }
    void Cancel() override { forwarder->OnPointerUpEvent.Raise(); }

protected:
    void OnCreated() override;

private:
    void HandleHighlightActivation(bool active);
    void LeaveRoom();
    void Hold();
    void SetHeld(bool on);
    void Adapt();
    void Reach(float units); ///< how wide it is for fingers

    Ref<Engine::BoxCollider> collider2D;
    Ref<Engine::SpriteRenderer> highlight;
    std::vector<Ref<Engine::SpriteRenderer>> looks; // that grow dim
    FIELDS(collider2D, highlight, looks)

    Ref<ToneIdentifier> toneIdentifier;
    Ref<::Game::Scripts::PointerSystem::PointerEventForwarder> forwarder;
    Engine::Tween highlightTween;
    float width = 0; ///< for fingers, while it is dark
    bool isInteractable = true, isHeld = false;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
