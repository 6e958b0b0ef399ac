#include "minigames/drawing_art/poster/flow/ChoicePosterThemeMissions.h"

#include "engine/tween/LookTween.h"
#include "framework/audio/AudioController.h"
#include "metagame/tutorials/VainTaps.h"

namespace Game::Poster {

COMPONENT(ChoicePosterThemeMissions, Additions::Missions::MissionBase)
COMPONENT(PosterContext, Component)

constexpr float leaveTime = 0.2f; // s

void ChoicePosterThemeMissions::OnCreated() {
    for (const auto& box : selectionTileListBoxes)
        box->OnSelected.Add(this, &ChoicePosterThemeMissions::Select);
}

void ChoicePosterThemeMissions::Mission() {
    Tutorial::IgnoreTouchesOfNothing(*hint);
    KOZ::AudioController::PlayVoice("variduv_70");
}

void ChoicePosterThemeMissions::Select(int index) {
    selectionTiles->interactable = false; // a second tap chooses nothing
    Engine::LookTween::Fade(selectionTiles, 0, leaveTime).Then(selectionTiles.Get(), [this] {
        selectionTiles->object->SetActive(false);
    });
    posterDataContainer->SetElementsWhichTheme(index);
    const Elements& elements = posterDataContainer->ThemeElements();
    itemsPanel->InitializeElements(elements.ContentButtonTemplates, elements.HoldersContentButtonsTemplates);
    End();
}

} // namespace Game::Poster
