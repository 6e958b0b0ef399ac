#include "foundation/spare/effects/CRTPostProcess.h"

namespace CameraView {

COMPONENT(CRTPostProcess, Engine::CameraFilter)

void CRTPostProcess::OnStarted() {
    if (!material) material = Resources::Load<Engine::Material>("CRT");
    OnLateFrame();
}

void CRTPostProcess::OnLateFrame() {
    values.SetFloat("u_bend", bend);
    values.SetFloat("u_scanline_size_1", scanlineSize1);
    values.SetFloat("u_scanline_speed_1", scanlineSpeed1);
    values.SetFloat("u_scanline_size_2", scanlineSize2);
    values.SetFloat("u_scanline_speed_2", scanlineSpeed2);
    values.SetFloat("u_scanline_amount", scanlineAmount);
    values.SetFloat("u_vignette_size", vignetteSize);
    values.SetFloat("u_vignette_smoothness", vignetteSmoothness);
    values.SetFloat("u_vignette_edge_round", vignetteEdgeRound);
    values.SetFloat("u_noise_size", noiseSize);
    values.SetFloat("u_noise_amount", noiseAmount);
    values.SetVector("u_red_offset", redOffset);
    values.SetVector("u_blue_offset", blueOffset);
    values.SetVector("u_green_offset", greenOffset);
}

} // namespace CameraView
