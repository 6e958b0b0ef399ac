#pragma once

#include "engine/ui/Control.h"

namespace Game::Scripts::Common {

/// Lets the button beside it open the scene anew.
class ReloadSceneButton : public Component {
public:
    using Needs = Engine::Companions<Engine::Button>;

protected:
    void OnCreated() override;
};

} // namespace Game::Scripts::Common
