#pragma once

#include "engine/draw/Line.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "foundation/curves/CubicBezierSpline.h"

namespace SportClub::Gymnastics {

/// The handle of a swipe. A finger that comes near takes it along its path, whatever others do; let go, it
/// stays where it is.
class StartDragPoint : public Component {
public:
    Event<> Complete, Fail;

    /// A straight path from the curve's origin to the edge of `final`, which has the curve's object as its
    /// parent.
    void ApplyPathOnLineRenderer(const Transform& final);
    void Init();
    /// Back to the start, with all its time.
    void Begin();
    void Completed();
    void Failed();
    /// 0 to 1 along the path.
    float Progress() const { return progress; }

protected:
    void OnFrame() override;
    void OnHidden() override { timer.Kill(); }

private:
    void LayPath();
    const Engine::Finger* FindPuller() const;
    void SetDragged(bool on);
    void Follow(Vec2 finger);
    void Vanish();

    Ref<Engine::Line> lineRenderer;
    Ref<CubicBezierSpline> cubicBezierSpline;
    Ref<Engine::Image> timeIndicator;
    int pointsNumber = 100;
    float duration = 6; ///< s
    Ref<Engine::SpriteRenderer> moveSprite;
    std::vector<Vec3> pathPoints; ///< in the world
    Engine::Tween timer;
    float progress = 0;
    bool canDrag = false, isComplete = false;
    int puller = 0; ///< the finger that has it, while `canDrag`
    FIELDS(lineRenderer, cubicBezierSpline, timeIndicator, pointsNumber, duration)
};

} // namespace SportClub::Gymnastics
