#pragma once

#include "framework/localization/LocalizationManager.h"

namespace Game::MainMenu {

/// Says what can be done here: at the start, in each language that is chosen, and again to a child who does
/// nothing.
class SpokenHint : public Component {
public:
    std::string voice;
    float after = 1;  ///< s
    float again = 15; ///< s without a touch

    void OnShown() override;
    void OnStarted() override;
    void OnFrame() override;
    void OnHidden() override;

    FIELDS(voice, after, again)

private:
    void Speak();
    void SpeakSoon(Languages::Language);

    double quietSince = 0;
};

} // namespace Game::MainMenu
