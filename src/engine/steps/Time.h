#pragma once

/// The running clocks, all in seconds. Game time stands still while the game is paused.
namespace Engine::Time {

/// Length of this frame in game time; inside a physics step, the step's length.
float Delta();
/// Length of this frame in real time.
float RealDelta();

double Now();
double Real();
/// Real time as the player has seen it pass: a frame adds 0.1 s at most, however long the game hung in it.
/// For what she does twice.
double Seen();
/// When the latest physics step was.
double Physics();
/// Frames since the start.
int Frame();

/// How fast game time runs: 0 (paused) to 3.
float Scale();
void SetScale(float scale);

/// Seconds between two physics steps.
constexpr float stepLength = 0.02f;

/// For the frame loop: the clocks move on.
void Reset();
void BeginFrame(double realSeconds);
/// True while a physics step is due; the clocks then stand at that step until `EndStep`.
bool BeginStep();
void EndStep();
/// How far the frame lies between the last physics step and the next, 0 to 1.
float StepPart();

} // namespace Engine::Time
