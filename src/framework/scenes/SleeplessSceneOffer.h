#pragma once

#include "framework/scenes/SceneOffer.h"

namespace KOZ::SceneManagement {

/// Keeps the screen awake in some scenes; in all others it goes dark after a minute without a touch. Without
/// any scenes, the screen never sleeps.
class SleeplessSceneOffer : public ISceneOffer {
public:
    explicit SleeplessSceneOffer(std::vector<std::string> scenes = {});

    int Priority() const override { return 80; }
    bool IsEmpty() const override { return scenes.empty(); }
    OfferReply TryShow(const std::string& current, const std::string& target) override;

private:
    std::vector<std::string> scenes;
};

} // namespace KOZ::SceneManagement
