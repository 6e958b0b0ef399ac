#pragma once

#include "engine/Engine.h"

// Swimmers and cameras go a share of the way to their aim in each frame. How lazily, from 0 to 1, is tuned
// for 60 frames a second; these give the same pace at every rate.

namespace ZudoZizo::Snake {

constexpr float tunedRate = 60; // frames/s

inline float ShareOfTunedFrame(float laziness) {
    return std::clamp(1 - laziness + laziness / tunedRate, 0.f, 1.f);
}

/// For an aim that keeps its distance, as the one before a swimmer does.
inline float SwimShare(float laziness) {
    return std::min(ShareOfTunedFrame(laziness) * Time::Delta() * tunedRate, 1.f);
}

/// For an aim that is caught up with.
inline float FollowShare(float laziness) {
    return 1 - std::pow(1 - ShareOfTunedFrame(laziness), Time::Delta() * tunedRate);
}

} // namespace ZudoZizo::Snake
