#include "minigames/dance_music/movie_recorder/Actions.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/WorldSkeleton.h"

namespace Game::MusicVideo::Base {

using Engine::SpriteRenderer;
using Engine::Tween;
using Engine::WorldSkeleton;

namespace {

template <class T> Ref<T> PartOf(Object& element, const ElementAction& action) {
    const Ref<T> part = element.Get<T>();
    if (!part) Log::Warning(Text(element.Path(), " has nothing for ", Engine::EnumName(action.Type)));
    return part;
}

/// The angles in its parent with which it has these in the world.
Vec3 LocalAnglesFor(Transform& transform, Vec3 inWorld) {
    const Vec3 before = transform.LocalAngles();
    transform.SetAngles(inWorld);
    const Vec3 local = transform.LocalAngles();
    transform.SetLocalAngles(before);
    return local;
}

} // namespace

Tween Apply(const ElementAction& action, Object& element, float duration) {
    using enum ElementActionType;
    switch (action.Type) {
    case Position:
        return Tween::Move(element.transform, action.Vector3, duration);
    case Rotation:
        return Tween::Turn(element.transform, LocalAnglesFor(*element.transform, action.Vector3), duration);
    case Scale:
        return Tween::Scale(element.transform, action.Vector3, duration);
    case EnableElement:
        element.SetActive(action.Boolean);
        break;
    case SpriteFlip:
        if (const auto sprite = PartOf<SpriteRenderer>(element, action)) sprite->mirrored = action.Boolean;
        break;
    case SpriteOrder:
        if (const auto sprite = PartOf<SpriteRenderer>(element, action)) sprite->SetOrder(action.Value);
        break;
    case SkeletonFlip:
        if (const auto doll = PartOf<WorldSkeleton>(element, action)) doll->SetMirrored(action.Boolean);
        break;
    case SkeletonPlay:
        if (const auto doll = PartOf<WorldSkeleton>(element, action))
            doll->Play(action.String, action.Boolean);
        break;
    case SkeletonOrder:
        if (const auto doll = PartOf<WorldSkeleton>(element, action)) doll->SetOrder(action.Value);
        break;
    }
    return {};
}

} // namespace Game::MusicVideo::Base
