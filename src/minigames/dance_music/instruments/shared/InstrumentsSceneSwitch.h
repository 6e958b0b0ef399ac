#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Rectangle.h"
#include "framework/scenes/Scenes.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::InstrumentsSceneSwitch {

/// The button of one instrument. The scene file binds where it leads.
class InstrumentButton : public Component {
public:
    KOZ::Scenes Scene() const { return scene; }
    /// It grows, and takes no more taps. Nothing undoes that.
    void SetSelected();

private:
    std::vector<Ref<Engine::Rectangle>> scalableRectTransforms;
    Ref<Engine::Button> button;
    KOZ::Scenes scene = KOZ::Scenes::None;
    float selectedMultiplier = 1.25f;
    FIELDS(scalableRectTransforms, button, scene, selectedMultiplier)
};

struct ElementsContainer {
    std::vector<Ref<InstrumentButton>> instrumentButtons;
    FIELDS(instrumentButtons)
};

class InstrumentsSceneSwitchModel {
public:
    /// Selects the first that belongs to the open scene, if any does.
    static void SetSelectedButton(const std::vector<Ref<InstrumentButton>>& buttons);
};

/// The row of instruments: it marks the one that is being played.
class InstrumentsSceneSwitch : public Component {
protected:
    void OnStarted() override { InstrumentsSceneSwitchModel::SetSelectedButton(elements.instrumentButtons); }

private:
    ElementsContainer elements;
    FIELDS(elements)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::InstrumentsSceneSwitch
