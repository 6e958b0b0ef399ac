#pragma once

#include "engine/skeleton/SkeletonPlayer.h"

namespace Location {

/// Lets a doll's legs shimmer through the water in which she stands.
class LegOpacity : public Component {
public:
    /// She is in the water. Dressing her undoes it, so give her props first.
    void Init() { SetAlphas(alphaUp, alpha); }
    /// She is out again.
    void Show() { SetAlphas(1, 1); }

private:
    void SetAlphas(float upper, float lower);

    Ref<Engine::SkeletonPlayer> animation;
    float alphaUp = 0.5f, alpha = 0.2f;
    /// Slots; those that her body lacks are skipped.
    std::vector<std::string> upLegPart = {"thigh_l", "thigh_r", "short_l", "short_r"};
    std::vector<std::string> legPart = {"shin_l", "shin_r", "foot_l", "foot_r",    "sock_l",
                                        "sock_r", "shoe_l", "shoe_r", "trouser_l", "trouser_r"};
    FIELDS(animation, alphaUp, alpha, upLegPart, legPart)
};

} // namespace Location
