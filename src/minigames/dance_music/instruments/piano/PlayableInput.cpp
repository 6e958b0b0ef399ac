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
        ReachAroundFinger();
        Hold();
    });
    forwarder->OnPointerEnterEvent.Add(this, [this] { Hold(); });
    forwarder->OnPointerUpEvent.Add(this, [this] { LetGo(); });
    forwarder->OnPointerExitEvent.Add(this, [this] { LetGo(); });
}

/// Who comes down at its edge, or a little beside it, may wobble there. The rest of its neighbours is left to
/// other fingers.
void PianoPlayableInput::ReachAroundFinger() {
    const auto finger = [this](float pixelsAside) {
        const Vec2 place = PointerSystem::Telling().position + Vec2(pixelsAside, 0);
        return Engine::Camera::Main()->ScreenToWorld(place).x - transform->Position().x;
    };
    if (std::abs(finger(0)) > collider2D->Size().x / 2) return; // a melody plays it, and no finger
    const float edge = width / 2, wobble = Engine::Fingers::Wobble();
    Reach(std::min(finger(-wobble), -edge), std::max(finger(wobble), edge));
}

void PianoPlayableInput::Hold() {
    SetHeld(true);
    OnInputCall();
}

void PianoPlayableInput::LetGo() {
    SetHeld(false);
    Adapt();
}

/// In front of its neighbours, or one that is lit would take its finger.
void PianoPlayableInput::SetHeld(bool on) {
    isHeld = on;
    Get<Engine::SortingGroup>()->SetNearness(on ? 1 : 0);
}

void PianoPlayableInput::Reach(float left, float right) {
    collider2D->SetSize({right - left, collider2D->Size().y});
    collider2D->SetOffset({(left + right) / 2, collider2D->Offset().y});
}

void PianoPlayableInput::SetInteractable(bool on) {
    isInteractable = on;
    Adapt();
}

/// Not while it is held: without its collider the finger would leave it, and silence it.
void PianoPlayableInput::Adapt() {
    if (isHeld) return;
    collider2D->SetEnabled(isInteractable);
    const float edge = (width + (IsHighlighted() ? litMargin : 0)) / 2;
    Reach(-edge, edge);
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
