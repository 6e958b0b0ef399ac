#pragma once

#include "framework/localization/LocalizationManager.h"

namespace Game::MainMenu {

/// Says what can be done here: at the start, in each language that is chosen, and again to a child who does
/// nothing, after twice as long each time: on a tablet that lies about it soon falls silent.
class SpokenHint : public Component {
public:
    std::string voice;
    float after = 1;  ///< s
    float again = 20; ///< s without a touch before it is said again first

    void OnShown() override;
    void OnStarted() override;
    void OnFrame() override;
    void OnHidden() override;

    FIELDS(voice, after, again)

private:
    void StartOver();
    void Speak();
    void SpeakSoon(Languages::Language);

    double quietSince = 0;
    float pause = 0; ///< s until it is said again
};

} // namespace Game::MainMenu
