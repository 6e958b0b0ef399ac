#pragma once

#include "engine/input/Pointer.h"

namespace KOZ {

/// A secret place of a scene: six taps within eight seconds lead to the developer menu, if the settings have
/// a code for it.
class HiddenInformation : public Component, public Engine::IPointerClick {
public:
    /// Listeners add their own lines to the menu; they get the column of all lines.
    static inline Event<Object&> onCreateGUI;
    /// Whether the menu has ever been open.
    static inline bool isOpened = false;

    void OnPointerClick(Engine::PointerEvent&) override;
    void OnPointerPressed() override { CountTap(); }

    /// Leaves the scene and asks for the code.
    static void ShowAccessWindow();
    /// The menu itself; "Close" returns to that scene.
    static void ShowWindow(std::string backToScene);

    FIELDS(active)

private:
    void CountTap();
    void ClearCountClicks() { clicksInRow = 0; }

    bool active = true;
    int clicksInRow = 0;
};

} // namespace KOZ
