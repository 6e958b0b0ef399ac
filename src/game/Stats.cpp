#include "game/Stats.h"

#include "engine/device/Device.h"
#include "engine/draw/Display.h"
#include "framework/scenes/SceneLoader.h"

#include <ctime>
#include <numeric>
#include <sys/resource.h>

using namespace Engine;
using KOZ::SceneLoader;

namespace {

constexpr double shortestFrame = 1000.0 / 60; // ms; a screen shows none for less

double Milliseconds(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

float Mean(const std::vector<float>& times) {
    return times.empty() ? 0 : float(std::accumulate(times.begin(), times.end(), 0.0) / double(times.size()));
}

float Highest95(std::vector<float> times) {
    if (times.empty()) return 0;
    std::sort(times.begin(), times.end());
    return times[times.size() * 95 / 100];
}

int64_t Kilobytes(std::string_view counter) { return Device::MemoryCounter(counter).value_or(0) / 1024; }

} // namespace

Stats::Stats(std::string only) : only(std::move(only)) {
    SceneLoader::OnScreenObscured.Add(this, &Stats::BeginDark);
}

void Stats::BeginFrame() {
    wallAtBegin = Milliseconds(CLOCK_MONOTONIC);
    processAtBegin = Milliseconds(CLOCK_PROCESS_CPUTIME_ID);
    threadAtBegin = Milliseconds(CLOCK_THREAD_CPUTIME_ID);
}

void Stats::EndWork() { worked = Milliseconds(CLOCK_THREAD_CPUTIME_ID) - threadAtBegin; }

void Stats::EndFrame() {
    ++frames;
    if (!only.empty() && SceneLoader::GetTargetSceneName() != only) return dark.reset();
    if (dark) GoOnInTheDark();
    if (!only.empty() && SceneLoader::GetCurrentSceneName() != only) return;
    workTimes.push_back(float(worked));
    frameTimes.push_back(float(Milliseconds(CLOCK_MONOTONIC) - wallAtBegin));
    mostDrawCalls = std::max(mostDrawCalls, Display::LastFrame().drawCalls);
}

/// The threads that load count as well, and so does the frame after the change, in which the scene starts.
void Stats::GoOnInTheDark() {
    *dark += std::max(Milliseconds(CLOCK_PROCESS_CPUTIME_ID) - processAtBegin, shortestFrame);
    longestDark = std::max(longestDark, *dark);
    if (!std::exchange(wasLoading, SceneLoader::IsLoadingLevel()) && !wasLoading) dark.reset();
}

void Stats::Print() const {
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    const Log::Counts counts = Log::Counted();
    const std::string line =
        Text("{\"frames\":", frames, ",\"cpu_ms_mean\":", Mean(workTimes),
             ",\"cpu_ms_p95\":", Highest95(workTimes), ",\"frame_ms_mean\":", Mean(frameTimes),
             ",\"frame_ms_p95\":", Highest95(frameTimes), ",\"objects\":", World::ObjectCount(),
             ",\"draw_calls\":", Display::LastFrame().drawCalls, ",\"draw_calls_most\":", mostDrawCalls,
             ",\"dark_ms\":", int(longestDark), ",\"peak_mb\":", usage.ru_maxrss / 1024,
             ",\"warnings\":", counts.warnings, ",\"errors\":", counts.errors, "}");
    std::puts(line.c_str());
}

void Stats::PrintRound(int round) {
    const std::string line =
        Text("{\"round\":", round, ",\"resident_kb\":", Kilobytes("System Used Memory"),
             ",\"heap_kb\":", Kilobytes("Total Used Memory"), ",\"objects\":", World::ObjectCount(), "}");
    std::puts(line.c_str());
    std::fflush(stdout);
}
