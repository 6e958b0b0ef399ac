#include "minigames/dance_music/instruments/piano/PlayableInput.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

using ::Game::Scripts::PointerSystem::PointerSystem;

COMPONENT(PlayableInput, Component)
COMPONENT(PianoPlayableInput, PlayableInput)

constexpr float pulseTime = 0.25f; // s from dark to bright
constexpr float dimTime = 0.15f;   // s
constexpr float litMargin = 0.62f; // units by which a key is wider for fingers while it is lit
constexpr Color dim{0.72f, 0.66f, 0.88f, 1};

Ref<PlayableInput> FindKey(const PlayableInputs& keys, const Tone& tone) {
    for (const auto& key : keys)
        if (key->Identifier() == tone) return key;
    return nullptr;
}

void PianoPlayableInput::OnCreated() {
    width = collider2D->Size().x;
    toneIdentifier = Get<ToneIdentifier>();
    forwarder = Get<::Game::Scripts::PointerSystem::PointerEventForwarder>();
    forwarder->OnPointerDownEvent.Add(this, [this] {
        Hold();
        LeaveRoom();
    });
    forwarder->OnPointerEnterEvent.Add(this, [this] { Hold(); });
    forwarder->OnPointerUpEvent.Add(this, [this] { SetHeld(false); });
    forwarder->OnPointerExitEvent.Add(this, [this] { SetHeld(false); });
}

/// What lies beside it is left to other fingers, unless its own came down there: that one would leave it, and
/// play it again, as soon as it slides a little.
void PianoPlayableInput::LeaveRoom() {
    const Vec2 finger = Engine::Camera::Main()->ScreenToWorld(PointerSystem::Telling().position);
    if (std::abs(finger.x - transform->Position().x) <= width / 2) Reach(width);
}

void PianoPlayableInput::Hold() {
    SetHeld(true);
    OnInputCall();
}

/// In front of its neighbours, or one that is lit would take its finger.
void PianoPlayableInput::SetHeld(bool on) {
    isHeld = on;
    Get<Engine::SortingGroup>()->SetNearness(on ? 1 : 0);
    Adapt();
}

void PianoPlayableInput::SetInteractable(bool on) {
    isInteractable = on;
    Adapt();
}

void PianoPlayableInput::Reach(float units) { collider2D->SetSize({units, collider2D->Size().y}); }

/// Not while it is held: without its collider the finger would leave it, and silence it.
void PianoPlayableInput::Adapt() {
    if (isHeld) return;
    collider2D->SetEnabled(isInteractable);
    Reach(width + (IsHighlighted() ? litMargin : 0));
    for (const auto& look : looks) {
        Engine::Tween::KillAll(look);
        Engine::Tween::To(look, &Engine::SpriteRenderer::tint, isInteractable ? Color() : dim, dimTime);
    }
}

void PianoPlayableInput::HandleHighlightActivation(bool active) {
    highlightTween.Kill();
    highlight->SetEnabled(active);
    Adapt();
    if (!active) return;
    highlight->tint = Color{1, 1, 1, 0};
    highlightTween = Engine::Tween::To(highlight, &Engine::SpriteRenderer::tint, Color{1, 1, 1, 1}, pulseTime)
                         .BackAndForth();
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
