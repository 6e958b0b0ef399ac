#include "minigames/dance_music/connect_pair/presses/Bonuses.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(BonusInputTypeHandler, InputTypeHandler)
COMPONENT(PlusOneBonusInputTypeHandler, BonusInputTypeHandler)
COMPONENT(DiamondInputTypeHandler, BonusInputTypeHandler)
COMPONENT(FunInputTypeHandler, BonusInputTypeHandler)
COMPONENT(InputButtonBonusInitializer, Component)

constexpr float shownFor = 0.5f; // s
constexpr float lockedFor = 1;   // s in which no press counts

void BonusInputTypeHandler::Handle(InputButton& button) {
    inputButtonClickHandler->DisableInputsForAWhile(lockedFor);
    button.Select();
    const auto close = [this, pressed = Ref<InputButton>(&button)] {
        pressed->DeSelect();
        pressed->notActiveState->Enter();
        TakeEffect();
    };
    CallAfter(shownFor, {this, close});
}

void DiamondInputTypeHandler::Initialize(Ref<CollectorCounterView> counter, int diamonds) {
    collectorCounterView = std::move(counter);
    reward = diamonds;
}

void FunInputTypeHandler::Handle(InputButton& button) {
    particleSystem->Play();
    BonusInputTypeHandler::Handle(button);
}

void InputButtonBonusInitializer::InitializeBonus(InputButton& button) {
    const Bonus bonus = EnumerableExtensions::GetRandomElement(bonuses);
    dataRepository->RegisterSpriteInputType(button.ID, bonus.sprite);
    button.initializer->Initialize(bonus.inputType);
}

} // namespace Game::RurerEdar::ConnectPair
