#pragma once

#include "framework/panels/PointerClickBase.h"

namespace KOZ {

/// A tap on its object is heard, also while the game is paused, and felt.
class ButtonClickSound : public PointerClickBase {
public:
    static void Play();
    void Click() override { Play(); }
};

} // namespace KOZ
