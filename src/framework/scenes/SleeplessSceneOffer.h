#pragma once

#include "framework/scenes/SceneOffer.h"

namespace KOZ::SceneManagement {

/// Base of offers that keep the screen awake in the scenes of their list; in all others it goes dark after a
/// minute without a touch.
class SleeplessSceneBaseOffer : public ISceneOffer {
public:
    int Priority() const override { return 80; }
    /// One that never lets the screen sleep sees to that here, and has nothing more to do.
    bool IsEmpty() const override;
    /// One whose list has become empty lets the screen sleep again.
    bool IsValid() const override;
    OfferReply TryShow(const std::string& current, const std::string& target) override;

    static void SetNeverSleep(bool awake);

protected:
    virtual bool IsNeverSleepScreen() const { return false; }
    virtual bool IsNotSleep(const std::string& target) const;
};

/// This game's: a child may watch her dolls for as long as she likes.
class SleeplessSceneOffer : public SleeplessSceneBaseOffer {
protected:
    bool IsNeverSleepScreen() const override { return true; }
};

} // namespace KOZ::SceneManagement
