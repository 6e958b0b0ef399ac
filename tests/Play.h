#pragma once

#include "engine/Engine.h"
#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/ui/ScreenPlace.h"
#include "game/Modules.h"

#include <gtest/gtest.h>

namespace Engine {

/// A place to touch: a point of the screen in pixels, y up, or the middle of an object, by name.
struct Spot {
    Vec2 screen;

    Spot(float x, float y) : screen(x, y) {}
    Spot(Vec2 screen) : screen(screen) {}
    Spot(const char* name) : Spot(*World::FindObject(name)) {}
    Spot(const Object& object) : screen(ScreenPlaceOf(object).value()) {}
};

/// A small game for a test: a scene from a text, and time that the test drives.
///
///     Play game(R"({ "Ball": { "at": [0, 5], "Body": {} } })");
///     game.Run(1);
///     EXPECT_LT(game["Ball"].transform->Position().y, 5);
class Play {
public:
    explicit Play(std::string_view scene = "{}") {
        RegisterGame();
        SceneLoad::waitForThread = true;
        Time::Reset();
        Random::Seed(7);
        Log::ResetCounts();
        Scene::FromText("Test", scene, Scene::Mode::Replace, "the test's scene");
    }
    ~Play() { World::Quit(); }
    Play(const Play&) = delete;

    /// Frames of 1/60 s.
    void Run(double seconds) {
        for (int frames = int(seconds * 60 + 0.5); frames > 0; --frames) World::Frame(1.0 / 60);
    }
    void Frame(double seconds = 1.0 / 60) { World::Frame(seconds); }

    /// Each of these takes a frame or more.
    void Press(Spot at, int finger = 1) {
        Fingers::Press(finger, at.screen);
        Frame();
    }
    void Move(Spot to, int finger = 1) {
        Fingers::Move(finger, to.screen);
        Frame();
    }
    void Release(int finger = 1) {
        Fingers::Release(finger, Fingers::Find(finger)->position);
        Frame();
    }
    void Tap(Spot at, int finger = 1) {
        Press(at, finger);
        Release(finger);
    }
    void Drag(Spot from, Spot to, int finger = 1) {
        Press(from, finger);
        for (int part = 1; part <= 10; ++part)
            Move(from.screen + (to.screen - from.screen) * (float(part) / 10), finger);
        Release(finger);
    }

    Object& operator[](std::string_view name) const { return *World::FindObject(name); }
    template <class T> T& Get(std::string_view name) const { return *World::FindObject(name)->Get<T>(); }
};

} // namespace Engine
