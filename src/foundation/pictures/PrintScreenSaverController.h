#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Sprite.h"

/// Keeps one picture of what a camera sees, also for the next start of the game.
class PrintScreenSaverController : public Component {
public:
    /// Takes the picture anew.
    void ScreenshotProcess();
    /// None before the first one was taken.
    Ref<Engine::Sprite> GetSavedSprite() const;

    /// The key under which it is saved; each picture needs its own.
    const std::string& Name() const { return name; }
    void SetName(const std::string& to) { name = to; }

    FIELDS(size, name, GCamera, isTransparent)

private:
    Vec2 size{256, 256}; ///< pixels; the picture is kept as text, so small ones do better
    std::string name;
    Ref<Engine::Camera> GCamera;
    bool isTransparent = false; ///< where nothing is
};
