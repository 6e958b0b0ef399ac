#pragma once

#include "minigames/dance_music/connect_pair/presses/InputButtonClickHandler.h"

namespace Game::RurerEdar::ConnectPair {

/// A bonus shows its picture for a moment and is then used up. It costs no move, and leaves an open doll
/// open.
class BonusInputTypeHandler : public InputTypeHandler {
public:
    void Handle(InputButton& button) override;

protected:
    /// When the button closes.
    virtual void TakeEffect() {}
};

class PlusOneBonusInputTypeHandler : public BonusInputTypeHandler {
public:
    InputType GetInputType() const override { return InputType::Bonus_Plus_Move; }

private:
    void TakeEffect() override { pairInputTypeHandler->IncreaseCurrentMoves(); }

    Ref<PairInputTypeHandler> pairInputTypeHandler;
    FIELDS(pairInputTypeHandler)
};

class DiamondInputTypeHandler : public BonusInputTypeHandler {
public:
    void Initialize(Ref<CollectorCounterView> counter, int diamonds);
    InputType GetInputType() const override { return InputType::Diamond; }

private:
    void TakeEffect() override { collectorCounterView->PlayCollectAnimation(reward, {}); }

    Ref<CollectorCounterView> collectorCounterView;
    int reward = 0;
};

class FunInputTypeHandler : public BonusInputTypeHandler {
public:
    InputType GetInputType() const override { return InputType::Fun; }
    void Handle(InputButton& button) override;

private:
    Ref<Engine::Particles> particleSystem;
    FIELDS(particleSystem)
};

/// Hides a bonus, drawn by lot, under a button.
class InputButtonBonusInitializer : public Component {
public:
    struct Bonus {
        InputType inputType = InputType::Fun;
        Ref<Engine::Sprite> sprite;
        FIELDS(inputType, sprite)
    };

    void InitializeBonus(InputButton& button);

private:
    std::vector<Bonus> bonuses;
    Ref<DataRepository> dataRepository;
    FIELDS(bonuses, dataRepository)
};

} // namespace Game::RurerEdar::ConnectPair
