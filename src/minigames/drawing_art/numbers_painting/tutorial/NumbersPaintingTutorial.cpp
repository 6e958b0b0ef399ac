/*
 * Runs the lesson one step at a time. `Begin` listens to a step and starts it; the step's
 * `Complete` raises the event that leads to `Next`, which begins the following step or records
 * that the lesson is done. In between, vain touches go to the current step's `Remind`.
 */
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

#include "engine/device/Preferences.h"
#include "foundation/sounds/VoicePlayer.h"
#include "metagame/tutorials/RememberLesson.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"

namespace Game::DrawClub::NumbersPainting {

namespace Preferences = Engine::Preferences;

COMPONENT(TutorialStep, Component)
COMPONENT(NumbersPaintingTutorial, Component)

constexpr float hopGrowth = 0.4f, hopTime = 0.6f; // of its size, s
constexpr int hopSwings = 2;

bool TutorialInfo::IsCompleted() { return Preferences::Has(TUTORIAL_KEY); }

void TutorialInfo::SetCompleted() { ::Game::Tutorial::RememberLesson(TUTORIAL_KEY); }

// The event comes last because its listener may begin the next step inside the call. That can be
// this same object again, and clearing up afterwards would take away its new listeners and hand.
void TutorialStep::Complete() {
    waiting.Drop();
    fingerTutorial.reset();
    hop.Complete(); // or it would go on with the size of what is chosen now
    OnCompleted.Raise();
}

void TutorialStep::Remind() {
    // There is a hand only between `ShowTap` and `Complete`; steps that show none are not
    // repeated.
    if (!fingerTutorial) return;
    hop.Complete();
    hop = Engine::Tween::Wobble(wanted, wanted->Scale() * hopGrowth, hopTime, hopSwings);
    KOZ::AudioController::PlaySound(AudioMaterials::OTHER_COLOR_NUMBER);
    fingerTutorial->Play();
    // The second time, the fourth, the eighth: she is not to be talked at.
    if (wish.Take() && ++misses > 1 && std::has_single_bit(misses))
        ::Game::Scripts::Services::VoicePlayer::PlayVoiceIfSoundsNotPlaying(line);
}

KOZ_Tutorials::Finger& TutorialStep::ShowTap(Ref<Transform> at, Vec3 scale) {
    wanted = std::move(at);
    misses = 0;
    auto& finger = KOZ_Tutorials::KeepTapping(fingerTutorial, wanted);
    finger.SetScale(scale);
    finger.SetEulerAngle({});
    return finger;
}

void NumbersPaintingTutorial::OnCreated() {
    hint->Choose = [this] {
        ::Game::Tutorial::IdleHint::Move move;
        // After the last step the index equals the count, and the move stays empty.
        if (index < tutorialSteps.size()) move.line = tutorialSteps[index]->Line();
        return move;
    };
}

void NumbersPaintingTutorial::Begin() {
    const auto& step = tutorialSteps.at(index);
    // Listens before starting, as a step that completes inside `Handle` would otherwise go
    // unheard.
    step->OnCompleted.Add(this, &NumbersPaintingTutorial::Next);
    step->Handle();
}

void NumbersPaintingTutorial::OnLateFrame() {
    if (vainTouch.IsMadeIn(int(index)) && index < tutorialSteps.size()) tutorialSteps[index]->Remind();
}

void NumbersPaintingTutorial::Next() {
    // Must come before `index` moves on. A step that is listed twice would otherwise be heard
    // twice, and the lesson would skip one.
    tutorialSteps.at(index)->OnCompleted.Remove(this, &NumbersPaintingTutorial::Next);
    if (++index == tutorialSteps.size())
        TutorialInfo::SetCompleted();
    else
        Begin();
}

} // namespace Game::DrawClub::NumbersPainting
