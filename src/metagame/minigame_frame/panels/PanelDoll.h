#pragma once

#include "engine/Engine.h"

namespace Game::WinPanelModule::Scripts {

/// The doll who has played, on the end panel. She stays away when nobody came through an entrance.
class PanelDoll : public Component {
public:
    /// Lets her make her moves, from now on.
    void Begin();

protected:
    void OnStarted() override;

private:
    Steps Perform();

    std::vector<std::string> moves; ///< one after the other, again and again
    FIELDS(moves)
};

} // namespace Game::WinPanelModule::Scripts
