#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Label.h"
#include "minigames/drawing_art/numbers_painting/boosters/Booster.h"

namespace Game::DrawClub::NumbersPainting {

/// Shows how many of its booster are left, and spends one before it tells of the press.
class BoosterButton : public Component {
public:
    Event<Booster> OnPressed;
    static inline Event<> OnForceUpdateText;

    Booster GetBooster() const { return _booster; }
    void SetBoosterUsageCondition(const BoosterUsageCondition& condition) {
        _boosterUsageCondition.emplace(condition);
    }
    void UpdateText();
    /// Of all buttons.
    static void ForceUpdateText() { OnForceUpdateText.Raise(); }

    void OnCreated() override;

private:
    void Press();

    std::optional<BoosterUsageCondition> _boosterUsageCondition;

    Booster _booster = Booster::None;
    Ref<Engine::Label> _counter;
    FIELDS(_booster, _counter)
};

/// The panel with one button for each booster.
class BoosterButtonsHolder : public Component {
public:
    Event<Booster> OnPressed;

    void SetBoosterUsageCondition(const BoosterUsageCondition& condition);
    Ref<Engine::Button> GetButton(Booster booster) const { return Find(booster)->Get<Engine::Button>(); }
    void EnablePanel() { _panel->SetActive(true); }
    void DisablePanel() { _panel->SetActive(false); }
    void DisableAllInteraction();

    void OnCreated() override;

private:
    Ref<BoosterButton> Find(Booster booster) const;

    Ref<Object> _panel;
    std::vector<Ref<BoosterButton>> _boosterButtons;
    FIELDS(_panel, _boosterButtons)
};

} // namespace Game::DrawClub::NumbersPainting
