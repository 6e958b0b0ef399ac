#include "game/SlowFrames.h"

#include "engine/device/BusyTime.h"
#include "framework/scenes/SceneLoader.h"

#include <chrono>
#include <cstdio>
#include <thread>

using Engine::BusyTime;
using KOZ::SceneLoader;

constexpr std::chrono::milliseconds drawing{3}; // on a tablet

SlowFrames::Spent SlowFrames::Spent::Now() {
    return {BusyTime::Now(), BusyTime::Of(BusyTime::Pictures), BusyTime::Of(BusyTime::Sounds)};
}

void SlowFrames::BeginFrame() { begin = Spent::Now(); }

void SlowFrames::EndWork() { worked = Spent::Now(); }

void SlowFrames::EndFrame(double seconds) {
    const Spent end = Spent::Now();
    std::this_thread::sleep_for(drawing);
    // The frame after a change starts the scene, behind a screen that is still dark.
    const bool isChanging = SceneLoader::IsLoadingLevel();
    if (std::exchange(wasChanging, isChanging) || isChanging) return;
    if (!only.empty() && SceneLoader::GetCurrentSceneName() != only) return;
    const double pictures = end.pictures - begin.pictures, sounds = worked.sounds - begin.sounds;
    const double rest =
        std::max(worked.thread - begin.thread - (worked.pictures - begin.pictures) - sounds, 0.0);
    const double all = pictures + sounds + rest;
    if (all >= limit) std::printf("%.2f %.1f %.1f %.1f %.1f\n", seconds, all, pictures, sounds, rest);
}
