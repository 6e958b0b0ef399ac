#pragma once

#include "engine/Engine.h"

namespace Game::MainMenu {

/// Says what can be done here, and says it again to a child who does nothing.
class SpokenHint : public Component {
public:
    std::string voice;
    float after = 1;  ///< s
    float again = 15; ///< s without a touch

    void OnFrame() override;

    FIELDS(voice, after, again)

private:
    double quietSince = Time::Now();
    bool hasSpoken = false;
};

} // namespace Game::MainMenu
