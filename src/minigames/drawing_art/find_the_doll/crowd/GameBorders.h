#pragma once

#include "engine/Engine.h"

namespace ArtClub::FindTheDoll {

/// The ground on which the crowd appears.
class GameBorders : public Component {
public:
    static inline Ref<GameBorders> Instance;

    Vec3 GetRandomPosition() const { return {Random::Float(xMin, xMax), Random::Float(yMin, yMax), 0}; }
    void ChangeXMax(float x) { xMax = x; }
    /// As they were at the start.
    void ResetBordersSetting() { std::tie(xMin, xMax, yMin, yMax) = start; }

protected:
    void OnCreated() override;
    void OnStarted() override { start = {xMin, xMax, yMin, yMax}; }

private:
    float xMin = 0, xMax = 0, yMin = 0, yMax = 0;
    std::tuple<float, float, float, float> start;
    FIELDS(xMin, xMax, yMin, yMax)
};

} // namespace ArtClub::FindTheDoll
