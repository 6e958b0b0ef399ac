#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

/// Lets the child come closer with two fingers or the wheel, and push the picture about while she is close.
class CameraTouchZoom : public Component, public ICameraHandler {
public:
    /// What the camera shows now is the whole picture.
    void Initialize() { maxOrtho = camera->halfHeight; }
    /// Of a plain colour alone a child can't tell where she is: from now on the view widens until it shows a
    /// line of this picture, once the fingers have let it go.
    void KeepLineInView(Ref<Puzzle> of) { puzzle = std::move(of); }

    float MaxOrtho() const override { return maxOrtho; }
    float CurrentOrtho() const override { return camera->halfHeight; }
    void Zoom(Vec2 target, const Rect& region) override;
    bool IsAtTarget() const override { return isAtTarget; }
    void ReScale() override;
    bool IsTouching() const { return isTouching; }
    /// Whether two fingers bring the picture closer now. As long as neither has moved, each may tap for
    /// itself.
    static bool IsPinched();

    void OnFrame() override;

private:
    void ReadOne(const Engine::Finger& finger);
    void ReadTwo(const Engine::Finger& first, const Engine::Finger& second);
    void Pan(Vec2 screenDelta);
    void Pinch(Vec2 screenCentre, float oldDistance, float newDistance);
    Engine::Tween Fly(Vec2 to, float size, float seconds, float delay);
    void StopFlights();
    void ShowLine();

    float maxOrtho = 0;
    bool isTouching = false;
    bool isCanSwipe = false;
    bool isAtTarget = false;
    bool isMoved = false; ///< by the fingers that are down
    Ref<Puzzle> puzzle;
    Engine::Tween rescaleTween, zoomTween;

    Ref<Engine::Camera> camera;
    float mouseScrollSpeed = 1.1f; ///< times closer for each notch
    bool ignoreUI = false;         ///< a finger that comes down on the UI pushes the picture, too
    FIELDS(camera, mouseScrollSpeed, ignoreUI)
};

} // namespace Game::DrawClub::NumbersPainting
