#pragma once

#include "engine/Engine.h"
#include "engine/Modules.h"

#include <gtest/gtest.h>

namespace Engine {

/// A small game for a test: a scene from a text, and time that the test drives.
///
///     Play game(R"({ "Ball": { "at": [0, 5], "Body": {} } })");
///     game.Run(1);
///     EXPECT_LT(game["Ball"].transform->Position().y, 5);
class Play {
public:
    explicit Play(std::string_view scene = "{}") {
        RegisterModules();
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

    Object& operator[](std::string_view name) const { return *World::FindObject(name); }
    template <class T> T& Get(std::string_view name) const { return *World::FindObject(name)->Get<T>(); }
};

} // namespace Engine
