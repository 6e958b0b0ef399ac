#pragma once

#include "engine/Engine.h"

namespace FittingScene {

/// An unseen pane before all that a doll can put on. For a moment after it is shown it takes every touch, so
/// that nobody pays by accident: the second of two taps on what has led here is not meant for what lies here
/// now. It stands on a graphic.
class GlassPane : public Component {
public:
    /// Takes every touch until it is shown anew: the doll is on her way out.
    void Close();

protected:
    void OnShown() override;

private:
    void Open();
};

} // namespace FittingScene
