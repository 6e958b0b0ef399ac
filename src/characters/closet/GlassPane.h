#pragma once

#include "engine/Engine.h"

namespace FittingScene {

/// An unseen pane before all that a doll can put on, which can be closed. It stands on a graphic.
class GlassPane : public Component {
public:
    /// Takes every touch until it is shown anew: the doll is on her way out.
    void Close();

protected:
    void OnShown() override;
};

} // namespace FittingScene
