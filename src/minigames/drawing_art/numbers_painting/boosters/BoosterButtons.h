#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Label.h"
#include "foundation/widgets/OneWish.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "minigames/drawing_art/numbers_painting/boosters/Booster.h"

namespace Game::DrawClub::NumbersPainting {

/// Shows how many of its booster are left, and spends one before it tells of the press; for a double tap,
/// too, only one.
class BoosterButton : public Component {
public:
    Event<Booster> OnPressed;
    Event<Booster> OnRefused; ///< pressed in vain
    static inline Event<> OnForceUpdateText;

    Booster GetBooster() const { return booster; }
    void SetBoosterUsageCondition(const BoosterUsageCondition& condition) {
        boosterUsageCondition.emplace(condition);
    }
    void UpdateText();
    /// Of all buttons.
    static void ForceUpdateText() { OnForceUpdateText.Raise(); }

    void OnCreated() override;

private:
    void Press();

    std::optional<BoosterUsageCondition> boosterUsageCondition;
    ::Game::Scripts::Components::HeadShake refusal;
    ::Game::Scripts::Components::OneWish wish;

    Booster booster = Booster::None;
    Ref<Engine::Label> counter;
    FIELDS(booster, counter)
};

/// The panel with one button for each booster.
class BoosterButtonsHolder : public Component {
public:
    Event<Booster> OnPressed;
    Event<Booster> OnRefused;

    void SetBoosterUsageCondition(const BoosterUsageCondition& condition);
    Ref<Engine::Button> GetButton(Booster booster) const { return Find(booster)->Get<Engine::Button>(); }
    void EnablePanel() { panel->SetActive(true); }
    void DisablePanel() { panel->SetActive(false); }
    void DisableAllInteraction();

    void OnCreated() override;

private:
    Ref<BoosterButton> Find(Booster booster) const;

    Ref<Object> panel;
    std::vector<Ref<BoosterButton>> boosterButtons;
    FIELDS(panel, boosterButtons)
};

} // namespace Game::DrawClub::NumbersPainting
