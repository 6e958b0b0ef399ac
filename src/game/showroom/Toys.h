#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Line.h"
#include "engine/input/Pointer.h"
#include "engine/tween/Tween.h"

#include <deque>

/// The showroom's small toys.
namespace Showroom {

using namespace Engine;

/// Lets balls fall from its place: one by itself now and then, one more for each call.
class BallDropper : public Component {
public:
    Ref<Object> ball; ///< a template
    std::vector<Ref<Sprite>> pictures;
    float pause = 2.5f; ///< s
    int most = 14;      ///< the oldest one goes when there are more
    float width = 1;    ///< they start within

    void Drop();
    FIELDS(ball, pictures, pause, most, width)

protected:
    void OnStarted() override;

private:
    std::deque<Ref<Object>> balls;
    size_t next = 0;
};

/// A ball that hops when it is touched.
class HoppingBall : public Component {
    void OnPointerPressed() override;
};

/// Rings when something touches its trigger.
class TouchBell : public Component {
public:
    Event<> onRing;
    void OnContactEnter(const Contact& contact) override { onRing.Raise(); }
    FIELDS(onRing)
};

/// Wanders about by itself until a finger takes it along.
class WanderingLens : public Component, public IBeginDrag, public IDrag, public IEndDrag {
public:
    std::vector<Vec2> way; ///< round which it goes, in its parent
    float time = 8;        ///< s for one round
    Vec2 room{1, 1};       ///< how far from its parent's middle it can be dragged

    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override { CallAfter(2, &WanderingLens::Wander); }
    FIELDS(way, time, room)

protected:
    void OnStarted() override { Wander(); }

private:
    void Wander();
};

/// Fingers draw lines on it.
class ChalkBoard : public Component, public IPointerDown, public IDrag {
public:
    Ref<Line> chalk; ///< is copied for each line
    std::vector<Color> colors;
    Vec2 room{1, 1}; ///< half the size of what can be drawn on
    int most = 12;   ///< lines; the oldest one is wiped off

    void OnPointerDown(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    FIELDS(chalk, colors, room, most)

private:
    std::deque<std::pair<int, Ref<Line>>> lines; ///< with the finger that drew them
    size_t next = 0;
};

/// Shows in its own picture what another camera sees.
class ToyTelevision : public Component {
public:
    Ref<Camera> camera;
    Vec2 size{2.5f, 1.7f};
    FIELDS(camera, size)

protected:
    void OnCreated() override;
};

/// Runs to and fro, each in its own manner.
class EaseRunner : public Component {
public:
    Engine::Ease ease = Ease::Linear;
    float way = 2;
    float time = 1.6f; ///< s
    FIELDS(ease, way, time)

protected:
    void OnStarted() override;
};

} // namespace Showroom
