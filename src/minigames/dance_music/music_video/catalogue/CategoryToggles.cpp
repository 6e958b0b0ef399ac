/*
 * Passes a tap on a category's toggle on as a choice: the toggle raises its category, and the
 * controller filters that, sets all toggles and raises its own event. Repeats are dropped, and
 * during the lesson so is any category that is not awaited.
 */
#include "minigames/dance_music/music_video/catalogue/CategoryToggles.h"

#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

namespace RurerEdar::MusicVideo {

COMPONENT(CategoryToggle, Component)
COMPONENT(CategoryTogglesController, Component)

void CategoryToggle::OnCreated() {
    Get<Engine::Toggle>()->onChanged.Add(this, [this](bool on) {
        // A toggle that goes off says nothing, so a change from one category to another is told
        // once.
        if (on) OnSelected.Raise(itemCategory);
    });
}

void CategoryTogglesController::OnCreated() {
    for (const auto& toggle : categoryToggles)
        toggle->OnSelected.Add(this, &CategoryTogglesController::CategoryToggle_OnSelected);
}

void CategoryTogglesController::CategoryToggle_OnSelected(Category category) {
    if (category == currentCategory) return;
    if (musicVideoTutorial->IsTutorialActive()) {
        if (!musicVideoTutorial->Awaits(category)) return;
        musicVideoTutorial->CheckCategoryInTutorial(category);
        musicVideoTutorial->BlockAllToggle();
    }
    SetIsOn(category);
}

void CategoryTogglesController::SetIsOn(Category category) {
    ClearState();
    // Set silently, since a notice would come back through CategoryToggle_OnSelected.
    for (const auto& toggle : categoryToggles)
        toggle->SetIsOnWithoutNotify(toggle->ItemCategory() == category);
    toggleGroup->allowsNone = false; // a second tap leaves it on
    currentCategory = category;
    PlayClickSound();
    OnSelected.Raise(category);
}

void CategoryTogglesController::ClearState() {
    toggleGroup->allowsNone = true;
    for (const auto& toggle : categoryToggles) toggle->SetIsOnWithoutNotify(false);
    // With none current, the same category can be chosen again by a tap.
    currentCategory = Category::None;
}

} // namespace RurerEdar::MusicVideo
