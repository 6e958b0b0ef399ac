#include "minigames/drawing_art/colours_in_order/grid/FieldShower.h"

#include "foundation/sounds/VoicePlayer.h"
#include "framework/audio/AudioController.h"
#include "metagame/tutorials/VainTaps.h"

namespace ColorsInOrder {

COMPONENT(FieldShower, Component)

constexpr float showTime = 3; // s

void FieldShower::ShowField() {
    fieldTransform->object->SetActive(true);
    fieldController->StartGame();
    CallAfter(showTime, &FieldShower::Mix);
}

void FieldShower::Mix() {
    KOZ::AudioController::PlaySound("SFX_mix_colors_in_puzzle", KOZ::StreamGroup::FX);
    fieldController->Shuffle();
    fieldController->ActivateAll();
    hint->Choose = [this] { return fieldController->NextMove(); };
    Game::Tutorial::IgnoreTouchesOfNothing(*hint);
    hint->SetEnabled(true);
    fieldController->swapBegins.Add(this, [this] { hint->Insist(false); });
    for (const auto& row : fieldController->Field())
        for (const auto& tile : row) {
            tile->tapInVain.Add(this, [this] { hint->CountVainTry(); });
            tile->letGoElsewhere.Add(this, [this](Puzzle&) { hint->Insist(true); });
        }
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_69");
}

} // namespace ColorsInOrder
