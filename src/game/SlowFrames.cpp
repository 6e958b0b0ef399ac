#include "game/SlowFrames.h"

#include "engine/device/BusyTime.h"
#include "framework/scenes/SceneLoader.h"

#include <chrono>
#include <cstdio>
#include <thread>

using Engine::BusyTime;
using KOZ::SceneLoader;

constexpr std::chrono::milliseconds drawing{3}; // on a tablet
constexpr int framesOfStart = 2; // the scene and its countdown begin behind a screen that is still dark

SlowFrames::Spent SlowFrames::Spent::Now() {
    return {BusyTime::Now(), BusyTime::Of(BusyTime::Pictures), BusyTime::Of(BusyTime::Sounds)};
}

void SlowFrames::BeginFrame() { begin = Spent::Now(); }

void SlowFrames::EndWork() { worked = Spent::Now(); }

void SlowFrames::EndFrame(double seconds) {
    const Spent end = Spent::Now();
    std::this_thread::sleep_for(drawing);
    if (SceneLoader::IsLoadingLevel()) sinceChange = 0;
    if (sinceChange++ <= framesOfStart) return;
    if (!only.empty() && SceneLoader::GetCurrentSceneName() != only) return;
    const double pictures = end.pictures - begin.pictures, sounds = worked.sounds - begin.sounds;
    const double rest =
        std::max(worked.thread - begin.thread - (worked.pictures - begin.pictures) - sounds, 0.0);
    const double all = pictures + sounds + rest;
    if (all >= limit) std::printf("%.2f %.1f %.1f %.1f %.1f\n", seconds, all, pictures, sounds, rest);
}
