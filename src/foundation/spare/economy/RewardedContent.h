#pragma once

#include "engine/Engine.h"

/// Passes on to a scene file whether something that had to be earned was earned.
class RewardedContent : public Component {
public:
    void OnRewardedComplete() { onSucceeded.Raise(); }
    void OnRewardedFailed() { onFailed.Raise(); }

private:
    Event<> onSucceeded, onFailed;
    FIELDS(onSucceeded, onFailed)
};
