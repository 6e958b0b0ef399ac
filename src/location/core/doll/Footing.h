#pragma once

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"

namespace Location {

/// The floor under a doll's feet: what stands there, and where there is room for her.
class Footing {
public:
    /// Units that she needs more than her feet.
    static constexpr Vec2 standing{-0.06f, -0.05f}, walking{0.06f, 0.05f};

    Footing() = default;
    /// `ground` is what she takes up of the floor, and a part of her `body`.
    Footing(const Engine::Body& body, const Engine::CapsuleCollider& ground);

    Ref<Engine::Collider> Furniture(Vec2 at, Vec2 room = standing) const { return Find(at, room, false); }
    /// Not herself.
    Ref<Engine::Collider> Doll(Vec2 at, Vec2 room = standing) const { return Find(at, room, true); }
    bool IsFree(Vec2 at, Vec2 room = standing) const { return !Furniture(at, room) && !Doll(at, room); }
    /// Of two dolls who stand there.
    bool DoFeetMeet(Vec2 one, Vec2 other, Vec2 room = standing) const;

    /// The nearest good point of the club's floor, looked for in growing rings; `wanted` itself if there is
    /// none.
    static Vec2 Nearest(Vec2 wanted, const std::function<bool(Vec2)>& isGood);

private:
    Ref<Engine::Collider> Find(Vec2 at, Vec2 room, bool isDoll) const;

    Ref<const Engine::Body> body;
    Vec2 middle, size; ///< of her feet; the former from where she is
};

} // namespace Location
