#include "framework/screen/SmartAspectRatio.h"

#include "engine/device/Screen.h"
#include "engine/draw/Display.h"

namespace KOZ {

COMPONENT(SmartAspectRatio, Component)

void SmartAspectRatio::OnCreated() {
    Fit();
    Engine::Display::onResized.Add(this, [this](int, int) { Fit(); });
}

float SmartAspectRatio::WantedZoom() const {
    const float width = float(Engine::Screen::width), height = float(Engine::Screen::height);
    const bool isLandscape = height < width || !Engine::Screen::allowed.Upright(); // else a narrow window
    const float aspect = isLandscape ? width / height : height / width;
    const float defaultAspect = isLandscape ? float(defaultAspectX) / float(defaultAspectY)
                                            : float(defaultAspectY) / float(defaultAspectX);
    if (std::abs(aspect - defaultAspect) < 1e-5f) return 1;

    const int hundredths = int(std::nearbyint(aspect * 100)); // small differences make no other shape
    const auto fits = [&](const Aspect& entry) { return hundredths >= entry.x * 100 / entry.y; };
    const auto found = std::find_if(aspects.begin(), aspects.end(), fits);
    if (found == aspects.end() || found->type == 0) return 1;
    return SizeForAspect(1, Get<Engine::Camera>()->Aspect(), found->type, defaultAspect);
}

float SmartAspectRatio::SizeForAspect(float size, float aspect, float fraction, float defaultAspect) {
    return size * defaultAspect / (aspect + (1 - fraction / 2) * (defaultAspect - aspect));
}

Engine::Tween SmartAspectRatio::Zoom(const Ref<Engine::Camera>& camera, float plainSize, float seconds) {
    return Engine::Tween::To(camera, &PlainSize, &SetPlainSize, plainSize, seconds);
}

float SmartAspectRatio::ZoomOf(const Engine::Camera& camera) {
    const Ref<SmartAspectRatio> fitter = camera.Get<SmartAspectRatio>();
    return fitter ? fitter->zoom : 1;
}

void SmartAspectRatio::Fit() {
    const float before = std::exchange(zoom, WantedZoom());
    if (zoom == before) return;
    Engine::Camera& camera = *Get<Engine::Camera>();
    const float wider = zoom / before;
    camera.halfHeight *= wider;
    if (camera.IsPerspective())
        camera.fieldOfView = 2 * Engine::Degrees(std::atan(camera.HalfHeightAt(wider)));
}

} // namespace KOZ
