#include "minigames/drawing_art/water_colour_sort/Tutorial.h"

#include "engine/device/Preferences.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(Tutorial, Component)

constexpr const char* tutorialKey = "Water_Color_Sort_Tutorial";
constexpr float fingerScale = 0.7f;
constexpr int fingerOrder = 100;

bool Tutorial::IsTutorialCompleted() const { return Engine::Preferences::Has(tutorialKey); }

void Tutorial::Initialize(const std::vector<Ref<Flask>>& flasks) {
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
    ++clickCounter;
}

void Tutorial::HandleFinger(const Flask& toTap) {
    fingerTutorial.emplace(KOZ_Tutorials::Tap(toTap.transform).SetLoops(-1)).Play();
    fingerTutorial->GetFinger()->SetScale({fingerScale, fingerScale, 0});
    fingerTutorial->GetFinger()->SetSortingOrder(fingerOrder);
}

void Tutorial::CompleteTutorial() {
    fingerTutorial.reset();
    MarkTutorialAsCompleted();
}

void Tutorial::MarkTutorialAsCompleted() {
    Engine::Preferences::SetInt(tutorialKey, 1);
    Engine::Preferences::Flush();
}

} // namespace Game::DrawClub::WaterColorSort
