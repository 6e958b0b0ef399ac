#pragma once

#include "engine/ui/Label.h"

namespace KOZ {

/// The developer menu: what runs here, and switches that other parts of the game add, see
/// HiddenMenuExtensions.
class HiddenWindow : public Component {
public:
    /// "Close" returns to that scene.
    static void Show(std::string backToScene);

    void OnStarted() override { Start(Build()); }

    FIELDS(information, controls, loading, progress)

private:
    Steps Build();
    void AddInformation();
    void AddControls();

    void ToggleTestHelper(bool on);
    void ClearData();
    void CloseWindow();

    std::string backToSceneName;
    Ref<Engine::Label> information;
    Ref<Engine::Rectangle> controls; ///< the column of rows
    Ref<Engine::Rectangle> loading, progress;
};

} // namespace KOZ
