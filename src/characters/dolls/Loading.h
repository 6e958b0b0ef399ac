#pragma once

#include "engine/ui/Rectangle.h"

namespace Game::Scripts {

/// Reads all dolls' skeletons behind a bar, so that no scene has to wait for one later, and opens the main
/// menu.
class Loading : public Component {
public:
    /// 0 to 1
    void UpdateProgressBar(float progress);

protected:
    void OnStarted() override;

private:
    Steps Prepare();

    Ref<Engine::Rectangle> progressBar;
    Vec2 sizeMin, sizeMax; ///< the bar's, at the beginning and at the end
    float glide = 0;       ///< s in which the bar gets to each new size
    FIELDS(progressBar, sizeMin, sizeMax, glide)
};

} // namespace Game::Scripts
