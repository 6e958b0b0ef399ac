/*
 * Walks the chain of veils from the innermost outwards: one is enough to let rays through or to
 * forbid use, while shades and swellings multiply.
 */
#include "engine/ui/Veil.h"

namespace Engine {

COMPONENT(Veil, Component)
COMPONENT(Group, Veil, SetOpacity, SetInteractable, SetBlocksRays)

bool Veils::LetRaysThrough() const {
    for (const Veil* veil = first; veil; veil = veil->outer)
        if (veil->IsShown() && veil->LetsRaysThrough()) return true;
    return false;
}

bool Veils::AllowUse() const {
    for (const Veil* veil = first; veil; veil = veil->outer)
        if (veil->IsEnabled() && !veil->AllowsUse()) return false;
    return true;
}

void Veils::Apply(Matrix& place, Color& color) const {
    for (const Veil* veil = first; veil; veil = veil->outer) {
        if (!veil->IsShown()) continue;
        color = color * veil->Shade();
        const float swelling = veil->Swelling();
        if (swelling == 1) continue;
        const Matrix& of = veil->transform->World();
        const Vec3 middle = of * Vec3(Rectangle::Of(*veil->object)->Area().Center());
        // Both the axes and the distance from the middle grow: at a swelling of 1.5, something 10
        // to the right of the middle is drawn 15 to the right.
        place = {place.right * swelling, place.up * swelling, place.forward * swelling,
                 middle + (place.at - middle) * swelling};
    }
}

} // namespace Engine
