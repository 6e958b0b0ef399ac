#pragma once

#include "engine/draw/CameraFilter.h"

namespace CameraView {

/// Makes its camera's picture that of an old television: bulging, striped, grainy and dim at the rim. Its
/// `material` is "CRT" if not said; sizes and offsets count in the whole picture.
class CRTPostProcess : public Engine::CameraFilter {
public:
    float bend = 4; ///< the smaller, the more it bulges
    float scanlineSize1 = 200, scanlineSpeed1 = -10;
    float scanlineSize2 = 20, scanlineSpeed2 = -3;
    float scanlineAmount = 0.05f;
    float vignetteSize = 1.9f, vignetteSmoothness = 0.6f, vignetteEdgeRound = 8;
    float noiseSize = 75, noiseAmount = 0.05f;
    Vec2 redOffset{0, -0.01f}, blueOffset, greenOffset{0, 0.01f};

    FIELDS(bend, scanlineSize1, scanlineSpeed1, scanlineSize2, scanlineSpeed2, scanlineAmount, vignetteSize,
           vignetteSmoothness, vignetteEdgeRound, noiseSize, noiseAmount, redOffset, blueOffset, greenOffset)

protected:
    void OnStarted() override;
    void OnPhysicsStep() override { values.SetFloat("u_time", float(Time::Now())); }
    void OnLateFrame() override;
};

} // namespace CameraView
