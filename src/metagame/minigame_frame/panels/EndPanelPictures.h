#pragma once

#include "engine/Engine.h"

namespace Game::WinPanelModule::Scripts {

/// Lets what all end panels show be decoded while a game is played, since it comes into view at once.
class EndPanelPictures : public Component {
protected:
    void OnStarted() override;
};

} // namespace Game::WinPanelModule::Scripts
