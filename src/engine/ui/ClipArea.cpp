#include "engine/ui/ClipArea.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/draw/Renderer.h"
#include "engine/ui/Veil.h"

namespace Engine {

COMPONENT(ClipArea, Component)

bool ClipArea::Shows(Vec2 world) const {
    for (const ClipArea* clip = this; clip; clip = clip->Outer())
        if (clip->IsShown() && !clip->Area().Contains(FlatLocal(clip->transform->World(), world)))
            return false;
    return true;
}

int ClipArea::Clip(DrawList& list, const Rect& bounds) const {
    int clips = 0;
    for (const ClipArea* clip = this; clip; clip = clip->Outer()) {
        if (!clip->IsShown()) continue;
        Matrix place = DrawnPlace(*clip->transform);
        Color color;
        Veils(*Rectangle::Of(*clip->object)).Apply(place, color);
        const Rect area = clip->Area(), seen = BoundsOf(area, place);
        const bool isUpright = place.right.y == 0 && place.up.x == 0;
        if (isUpright && bounds.x >= seen.x && bounds.y >= seen.y &&
            bounds.x + bounds.width <= seen.x + seen.width &&
            bounds.y + bounds.height <= seen.y + seen.height)
            continue;
        if (!bounds.Overlaps(seen)) {
            for (; clips > 0; --clips) list.Unclip();
            return -1;
        }
        list.Clip(place, area);
        ++clips;
    }
    return clips;
}

} // namespace Engine
