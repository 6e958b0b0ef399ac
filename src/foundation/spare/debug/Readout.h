#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"

namespace Game::Scripts::DebugScripts {

/// Base of what writes figures over everything, whatever object it stands on. Its box is there while it is
/// shown, and lets all touches through.
class Readout : public Component {
protected:
    void OnShown() override;
    void OnHidden() override;

    /// `pixels` count from the screen's upper left corner; so does `letters`, the size of the text.
    void Write(const std::string& text, const Rect& pixels, float letters, Color color = {});

private:
    Ref<Engine::Canvas> canvas;
    Ref<Engine::Label> label;
};

} // namespace Game::Scripts::DebugScripts
