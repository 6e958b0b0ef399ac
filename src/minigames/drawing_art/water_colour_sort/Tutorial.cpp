/*
 * Leads the player through one pour in two taps, counted by clickCounter. Initialize locks the
 * last flask and points at the first; the first tap swaps the lock and the hand, and the second
 * ends the lesson and has it remembered. Both methods need a list that isn't empty.
 */
#include "minigames/drawing_art/water_colour_sort/Tutorial.h"

#include "engine/device/Preferences.h"
#include "metagame/tutorials/RememberLesson.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(Tutorial, Component)

constexpr const char* tutorialKey = "Water_Color_Sort_Tutorial";
constexpr float fingerScale = 0.7f;
constexpr int fingerOrder = 100;

bool Tutorial::IsTutorialCompleted() const { return Engine::Preferences::Has(tutorialKey); }

void Tutorial::Initialize(const std::vector<Ref<Flask>>& flasks) {
    // The exchange sets the flag and gives its old value, so later levels neither lock a flask nor
    // bring the hand back.
    if (std::exchange(isInitialized, true)) return;
    flasks.back()->SetInteractable(false);
    HandleFinger(*flasks.front());
}

void Tutorial::HandleFlaskClick(const std::vector<Ref<Flask>>& flasks) {
    if (clickCounter == 0) {
        flasks.front()->SetInteractable(false);
        flasks.back()->SetInteractable(true);
        HandleFinger(*flasks.back());
    } else if (clickCounter == 1) {
        CompleteTutorial();
    }
    // From 2 on, taps are counted but change nothing.
    ++clickCounter;
}

void Tutorial::HandleFinger(const Flask& toTap) {
    auto& hand = KOZ_Tutorials::KeepTapping(fingerTutorial, toTap.transform);
    hand.SetScale({fingerScale, fingerScale, 0});
    hand.SetSortingOrder(fingerOrder);
}

void Tutorial::CompleteTutorial() {
    fingerTutorial.reset();
    MarkTutorialAsCompleted();
}

void Tutorial::MarkTutorialAsCompleted() { ::Game::Tutorial::RememberLesson(tutorialKey); }

} // namespace Game::DrawClub::WaterColorSort
