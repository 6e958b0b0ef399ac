/*
 * Keeps a list of transforms whose scale is not the resting one, and takes that surplus out of
 * world scales. `Note` holds one entry for each transform; an entry counts only while the scale is
 * still the one that was noted.
 */
#include "engine/objects/Swell.h"

#include "engine/objects/Object.h"

namespace Engine {

namespace {

struct Swollen {
    Ref<const Transform> what;
    Vec3 scale, atRest;
};
std::vector<Swollen> swollen; // only few hop at a time

// World size 3 at scale 1.5 and resting scale 1 gives 2. Scale 0 can't be divided out.
float Shrink(float size, float scale, float atRest) { return scale ? size / scale * atRest : size; }

} // namespace

void Swell::Note(const Transform& what, Vec3 scaleAtRest) {
    std::erase_if(swollen, [&](const Swollen& one) { return !one.what || one.what.Get() == &what; });
    if (what.Scale() != scaleAtRest) swollen.push_back({&what, what.Scale(), scaleAtRest});
}

Vec3 Swell::WorldScaleAtRest(const Transform& what) {
    Vec3 size = what.WorldScale();
    for (const auto& [hopping, scale, atRest] : swollen)
        if (hopping && hopping->Scale() == scale &&
            (hopping.Get() == &what || what.object->IsBelow(*hopping->object)))
            size = {Shrink(size.x, scale.x, atRest.x), Shrink(size.y, scale.y, atRest.y),
                    Shrink(size.z, scale.z, atRest.z)};
    return size;
}

} // namespace Engine
