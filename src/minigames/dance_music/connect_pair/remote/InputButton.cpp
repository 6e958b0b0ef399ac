/*
 * Shows a button open, closed or dimmed. InputButtonInitializer chooses by type which parts the
 * button has, and Select and DeSelect pass the call on to each of them. Until it has run the list
 * of parts is empty, and Select only makes a sound.
 */
#include "minigames/dance_music/connect_pair/remote/InputButton.h"

#include "framework/audio/AudioController.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(NotActiveInputButtonState, Component)
COMPONENT(InputButton, Component)
COMPONENT(InputButtonInitializer, Component)

void NotActiveInputButtonState::Enter() {
    spriteRenderer->color = color;
    collider->SetEnabled(false);
}

void NotActiveInputButtonState::Exit() {
    // The colour from before Enter is not remembered, so the sprite comes back opaque white.
    spriteRenderer->color = {1, 1, 1, 1};
    collider->SetEnabled(true);
}

void InputButton::Select() {
    for (const auto& part : selectables) part->Select();
    KOZ::AudioController::PlaySound("SFX_DUOZ_VUB_button_click");
}

void InputButton::DeSelect() {
    for (const auto& part : selectables) part->DeSelect();
}

void InputButtonInitializer::Initialize(InputType inputType) {
    inputButton->SetInputType(inputType);
    switch (inputType) {
    case InputType::Pair:
        characterSkinSelectable->Initialize(dataRepository->ProvideCharacterSkin(inputButton->ID));
        return inputButton->SetSelectables({spriteChangeSelectable, characterSkinSelectable});
    case InputType::Bonus_Plus_Move:
    case InputType::Diamond:
    case InputType::Fun:
        spriteSelectable->Initialize(dataRepository->ProvideSprite(inputButton->ID));
        return inputButton->SetSelectables({spriteChangeSelectable, spriteSelectable});
    }
    // Reached only by a value outside the enum, as each case returns.
    throw std::out_of_range("inputType");
}

} // namespace Game::RurerEdar::ConnectPair
