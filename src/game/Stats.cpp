#include "game/Stats.h"

#include "engine/device/Device.h"
#include "engine/draw/Display.h"
#include "framework/scenes/SceneLoader.h"

#include <ctime>
#include <sys/resource.h>

using namespace Engine;
using KOZ::SceneLoader;

namespace {

constexpr double shortestFrame = 1000.0 / 60; // ms; a screen shows none for less
constexpr double shortestTime = 0.001;        // ms; what is counted first
constexpr double nextTime = 1.01;             // times as long as the one before is what is counted next

double Milliseconds(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

int64_t Kilobytes(std::string_view counter) { return Device::MemoryCounter(counter).value_or(0) / 1024; }

} // namespace

void Stats::Times::Add(double milliseconds) {
    ++count;
    sum += milliseconds;
    const double place = std::log(std::max(milliseconds / shortestTime, 1.0)) / std::log(nextTime);
    ++countOfLength[std::min(size_t(place), countOfLength.size() - 1)];
}

float Stats::Times::Highest95() const {
    if (count == 0) return 0;
    size_t place = 0;
    for (int shorter = int(int64_t(count) * 95 / 100); shorter >= countOfLength[place]; ++place)
        shorter -= countOfLength[place];
    return float(shortestTime * std::pow(nextTime, double(place) + 0.5));
}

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
    workTimes.Add(worked);
    frameTimes.Add(Milliseconds(CLOCK_MONOTONIC) - wallAtBegin);
    mostDrawCalls = std::max(mostDrawCalls, Display::LastFrame().drawCalls);
}

void Stats::BeginDark() {
    dark = 0;
    change = SceneLoader::GetTransitionHandler();
}

/// The threads that load count as well, and so does the frame after the change, in which the scene starts.
/// The next change may begin in that same frame: its fade is no part of this dark.
void Stats::GoOnInTheDark() {
    *dark += std::max(Milliseconds(CLOCK_PROCESS_CPUTIME_ID) - processAtBegin, shortestFrame);
    longestDark = std::max(longestDark, *dark);
    if (!std::exchange(wasChanging, bool(change)) && !wasChanging) dark.reset();
}

void Stats::Print() const {
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    const Log::Counts counts = Log::Counted();
    const std::string line =
        Text("{\"frames\":", frames, ",\"cpu_ms_mean\":", workTimes.Mean(),
             ",\"cpu_ms_p95\":", workTimes.Highest95(), ",\"frame_ms_mean\":", frameTimes.Mean(),
             ",\"frame_ms_p95\":", frameTimes.Highest95(), ",\"objects\":", World::ObjectCount(),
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
