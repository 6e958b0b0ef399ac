#pragma once

#include "engine/data/MathsFields.h"
#include "engine/objects/Component.h"

namespace Engine {

/// Decides where a transform stands in its parent, as a rectangle of the UI or a canvas before its camera
/// does.
class Placement {
public:
    virtual ~Placement() = default;
    /// The point in the parent that the local position is counted from.
    virtual Vec3 Origin() const { return {}; }
    /// True when the whole place comes from elsewhere; it is then filled in.
    virtual bool Place(Vec3& position, Quaternion& turn, Vec3& scale) const { return false; }
};

/// Where an object stands, how it is turned and how large it is. Every object has exactly one.
/// A plain name means "in the world", "Local" means "in the parent". Angles are degrees about x, y and z.
class Transform : public Component {
public:
    static constexpr bool onlyOne = true;

    Vec3 Position() const { return World().at; }
    void SetPosition(Vec3 position);
    void SetX(float x) { SetPosition({x, Position().y, Position().z}); }
    void SetY(float y) { SetPosition({Position().x, y, Position().z}); }
    void SetZ(float z) { SetPosition({Position().x, Position().y, z}); }
    void Move(Vec3 by) { SetPosition(Position() + by); }

    Vec3 LocalPosition() const { return placement ? position + placement->Origin() : position; }
    void SetLocalPosition(Vec3 to);
    void SetLocalX(float x) { SetLocalPosition({x, LocalPosition().y, LocalPosition().z}); }
    void SetLocalY(float y) { SetLocalPosition({LocalPosition().x, y, LocalPosition().z}); }
    void SetLocalZ(float z) { SetLocalPosition({LocalPosition().x, LocalPosition().y, z}); }

    Vec3 Angles() const { return Turn().Angles(); }
    void SetAngles(Vec3 degrees) { SetTurn(Quaternion::FromAngles(degrees)); }
    Vec3 LocalAngles() const { return angles; }
    void SetLocalAngles(Vec3 degrees);
    /// Turns on the spot about its own axes.
    void Rotate(Vec3 degrees);

    Quaternion Turn() const;
    void SetTurn(const Quaternion& to);
    Quaternion LocalTurn() const { return turn; }
    void SetLocalTurn(const Quaternion& to);
    /// Turns the forward axis to a point, with the top upwards.
    void LookAt(Vec3 point) { SetTurn(Quaternion::Looking(point - Position())); }

    Vec3 Scale() const { return scale; }
    void SetScale(Vec3 to);
    void SetScale(float all) { SetScale({all, all, all}); }
    /// How large its axes are in the world.
    Vec3 WorldScale() const;

    Vec3 ToWorld(Vec3 local) const { return World() * local; }
    /// Axes of scale zero give 0.
    Vec3 ToLocal(Vec3 world) const;
    Vec3 Right() const { return Turn() * Vec3{1, 0, 0}; }
    Vec3 Up() const { return Turn() * Vec3{0, 1, 0}; }
    Vec3 Forward() const { return Turn() * Vec3{0, 0, 1}; }

    /// Its axes and place in the world.
    const Matrix& World() const {
        if (stale) Refresh();
        return world;
    }
    /// Another number after each change of its place in the world, its parents' changes included.
    unsigned Version() const {
        if (stale) Refresh();
        return version;
    }
    /// True when it has moved, also by a parent, since `ClearMoved`. A new sibling index is no move.
    bool HasMoved() const { return Version() != seen; }
    void ClearMoved() { seen = Version(); }

    Maybe<Transform> Parent() const;

    /// For UI and canvases; the placement must outlive this or be taken back.
    void SetPlacement(const Placement* by);
    const Placement* GetPlacement() const { return placement; }
    /// Tells this and everything below that the place in the world may be another.
    void MarkStale() const;
    /// Moves this and all below for the picture only; see draw/DrawnPlace.h.
    const Matrix* drawnShift = nullptr;
    /// `other` then goes stale together with this one, as a canvas does with its camera.
    void AddFollower(Transform& other) { followers.push_back(&other); }

    FIELDS(As(position, "at"), As(angles, "turn"), scale)

protected:
    void OnFieldsSet() override { SetLocalAngles(angles); }

private:
    friend class Object;
    void Refresh() const;

    Vec3 position, angles, scale{1, 1, 1};
    Quaternion turn;
    const Placement* placement = nullptr;
    mutable Matrix world;
    mutable unsigned version = 1;
    mutable bool stale = true;
    unsigned seen = 1;
    mutable std::vector<Ref<Transform>> followers;
};

} // namespace Engine
