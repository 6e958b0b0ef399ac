#pragma once

#include "engine/input/Gestures.h"

namespace Location {

class Activity;
class ActivityTaker;

/// Can be tapped. Of all things under a finger, draggable ones included, the highest index takes the touch.
class ITapHitPriority {
public:
    virtual ~ITapHitPriority() = default;
    virtual int HitIndexTap() const = 0;
};

/// Decides for one finger at a time which thing of a club it touches, and tells all of them when it comes,
/// stays and leaves. Whoever is told looks whether `touchedObject` is its own object. What other fingers do
/// meanwhile ends a touch, but never one that carries something.
class TouchChecker : public Component {
public:
    static inline Event<> startDrag; ///< a finger came down, on something or on nothing
    static inline Event<> startTap;  ///< the same, on nothing
    static inline Event<> drag;      ///< every frame while it stays
    static inline Event<> endTap;    ///< it left
    static inline Event<> twist, twistEnd, pinchIn, pinchOut, pinchEnd;

    /// None when the finger is on nothing; at `endTap` also when it has tapped nothing: because it came down
    /// on the UI, has left what it had touched, or has pulled the picture.
    static inline Ref<Object> touchedObject;

    /// The best place under the finger for what is dropped; none when all refuse. Only while `endTap` is
    /// told.
    static Ref<ActivityTaker> GetObjectToDrop(const Activity& dropped);
    /// Says so to all places under the finger; at the same time.
    static void TellRefused(const Activity& dropped);
    /// Where the finger is in the world, at depth 0. Who leaves with a step lets go there, although the view
    /// may have moved by the time that this is told.
    static Vec3 Pointer();

    /// What a finger that came down at this point of the world would touch.
    Ref<Object> ThingAt(Vec2 point) const;
    /// Where that would go if it were let go at this point; none when all refuse.
    Ref<ActivityTaker> PlaceAt(Vec2 point, const Activity& dropped) const;

    /// Off: no finger touches anything from now on.
    void Activate(bool activate) { isActive = activate; }

protected:
    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override;

private:
    void OnTouchStart(const Engine::Gesture& touch);
    void OnTouchDown(const Engine::Gesture& touch);
    void OnTouchUp(const Engine::Gesture& touch);
    void Drag();
    void End(const Engine::Gesture& touch);

    /// The finger came down on the club, and stayed where it was.
    bool IsTap(const Engine::Gesture& touch) const;
    std::vector<Ref<Object>> GetHits(Vec2 point) const;
    void EndTapCheckHit(const Engine::Gesture& touch);

    static inline std::vector<Ref<ActivityTaker>> targetToDropList;
    static inline std::optional<Vec3> lastStep; ///< in the world, of a finger that leaves with it

    Engine::LayerMask LayerMask; ///< what can be touched
    bool isActive = true;
    bool dragStart = false; ///< a touch that counts is being held
    bool goesOn = false;    ///< without its gesture, which another finger has ended
    bool isTwist = false, isPinch = false;
    bool isFromUi = false; ///< the last touch began there
    bool isMeant = true;   ///< what it came down on, see `TapSeries`
    Vec2 startTapPosition; ///< and where, in pixels
    Vec2 startTapPoint;    ///< and in the world
    float carried = 0;     ///< how far from there the finger has brought something, in pixels
    Connections links;
    FIELDS(LayerMask)
};

} // namespace Location
