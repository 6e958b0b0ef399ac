#pragma once

#include "engine/input/Pointer.h"

namespace KOZ {

/// A secret place of a scene: six taps within eight seconds lead to the developer menu, if the settings have
/// a code for it.
class HiddenInformation : public Component, public Engine::IPointerClick {
public:
    void OnPointerClick(Engine::PointerEvent&) override { CountTap(); }

    /// Leaves the scene and asks for the code.
    static void ShowAccessWindow();

    FIELDS(active)

private:
    void CountTap();
    void ClearCountClicks() { clicksInRow = 0; }

    bool active = true;
    int clicksInRow = 0;
};

} // namespace KOZ
