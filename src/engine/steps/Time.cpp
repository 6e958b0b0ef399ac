/*
 * Keeps the game's clocks in one shared record. `BeginFrame` moves them on, with game time capped
 * and scaled; `BeginStep`, called until it returns false and followed by `EndStep` each time, then
 * lets physics time catch up in fixed steps. Between those two calls `Now` and `Delta` answer for
 * the step instead of the frame.
 */
#include "engine/steps/Time.h"

namespace Engine::Time {

namespace {

// s; after a hang the game goes on slowly instead of leaping
constexpr double longestFrame = 1.0 / 3; // of game time
constexpr double longestSeen = 0.1;      // a slow tablet's frames count in full

struct Clocks {
    double now = 0, real = 0, seen = 0, physics = 0;
    float delta = 0, realDelta = 0, scale = 1;
    int frame = 0;
    bool inStep = false;
};
Clocks clocks;

} // namespace

float Delta() { return clocks.inStep ? stepLength : clocks.delta; }
float RealDelta() { return clocks.realDelta; }
double Now() { return clocks.inStep ? clocks.physics : clocks.now; }
double Real() { return clocks.real; }
double Seen() { return clocks.seen; }
double Physics() { return clocks.physics; }
int Frame() { return clocks.frame; }
float Scale() { return clocks.scale; }
void SetScale(float scale) { clocks.scale = scale < 0 ? 0 : scale > 3 ? 3 : scale; }

void Reset() { clocks = {}; }

void BeginFrame(double realSeconds) {
    clocks.real += realSeconds;
    clocks.seen += realSeconds < longestSeen ? realSeconds : longestSeen;
    clocks.realDelta = float(realSeconds);
    double passed = (realSeconds < longestFrame ? realSeconds : longestFrame) * clocks.scale;
    clocks.now += passed;
    clocks.delta = float(passed);
    ++clocks.frame;
}

bool BeginStep() {
    // At scale 0 no step runs, even if one is still due. A frame capped at 1/3 s at scale 1 makes
    // 16 or 17 steps due.
    if (clocks.scale == 0 || clocks.physics + stepLength > clocks.now) return false;
    clocks.physics += stepLength;
    return clocks.inStep = true;
}

void EndStep() { clocks.inStep = false; }

float StepPart() {
    // With game time at 0.05 and physics at 0.04 this is 0.01 / 0.02 = 0.5.
    double part = (clocks.now - clocks.physics) / stepLength;
    return part < 0 ? 0 : part > 1 ? 1 : float(part);
}

} // namespace Engine::Time
