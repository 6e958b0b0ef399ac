#pragma once

#include "engine/physics/Physics.h"

#include <set>

namespace ZudoZizo::Snake {

/// When a caster casts by itself.
enum class UpdateType { None = 0, Frame = 1, LateFrame = 2, PhysicsStep = 4 };

/// Looks at the hits of each cast.
class IRaycast2DCheck {
public:
    virtual ~IRaycast2DCheck() = default;
    /// Lower ones come first.
    virtual int Order() const = 0;
    /// False: the checks after this one are not asked.
    virtual bool Execute(std::span<const Engine::RayHit> hits) = 0;
};

/// A feeler: casts again and again from where it stands, and keeps the hits until the next cast. Only its
/// place and its turn about z count.
class Caster2D : public Component {
public:
    UpdateType castOptions = UpdateType::PhysicsStep;
    bool isSortedByDistance = false;

    /// In its own space, as it was given.
    virtual Vec2 Direction() const = 0;
    virtual void SetDirection(Vec2 to) = 0;
    /// Counts when it is created.
    virtual int MaxHitCount() const = 0;
    virtual void Initialize() {}

    int HitCount() const { return hitCount; }
    /// An empty one where there is none.
    Engine::RayHit GetHit(int index) const;
    bool IsCastedThisFrame() const;

    /// Of two with the same order the first stays. Take a check away before its end.
    void AddCheck(IRaycast2DCheck& check) { checks.insert(&check); }
    void RemoveCheck(IRaycast2DCheck& check) { checks.erase(&check); }

    FIELDS(Engine::As(castOptions, "m_updateType"), Engine::As(isSortedByDistance, "m_sortByDistance"))

protected:
    virtual void LateAwake() {}
    /// Fills `into` and says with how many.
    virtual int CastCommand(const Engine::Matrix& pose, std::span<Engine::RayHit> into) const = 0;

    void OnCreated() override;
    void OnPhysicsStep() override { Beat(UpdateType::PhysicsStep); }
    void OnFrame() override { Beat(UpdateType::Frame); }
    void OnLateFrame() override { Beat(UpdateType::LateFrame); }

private:
    struct Raycast2DCheckComparer {
        bool operator()(const IRaycast2DCheck* a, const IRaycast2DCheck* b) const {
            return a->Order() < b->Order();
        }
    };

    void Beat(UpdateType kind);
    void Cast();
    void CallChecks();

    std::set<IRaycast2DCheck*, Raycast2DCheckComparer> checks;
    std::vector<Engine::RayHit> hits;
    int hitCount = 0;
    double lastCastTime = -1;
};

} // namespace ZudoZizo::Snake
