#include "engine/device/Screen.h"
#include "engine/ui/ScreenPlace.h"

#include <emscripten.h>

namespace Engine {

/// Of several with that name, one that is shown.
static Ref<Object> FindShown(std::string_view name) {
    if (name.starts_with('/')) return World::FindObject(name);
    for (const Ref<Transform>& one : World::FindAll<Transform>())
        if (one->object->name == name) return one->object;
    return nullptr;
}

/// For tests, whose fingers touch the page: where the middle of an object is, by name or path, in parts of
/// the screen from its top left corner, and how large the object is drawn. Null while it can't be seen.
extern "C" EMSCRIPTEN_KEEPALIVE const float* PlaceOf(const char* name) {
    const Ref<Object> object = FindShown(name);
    if (!object || !object->IsShown()) return nullptr;
    const std::optional<Vec2> place = ScreenPlaceOf(*object);
    if (!place) return nullptr;
    static float found[3];
    found[0] = place->x / float(Screen::width);
    found[1] = 1 - place->y / float(Screen::height);
    found[2] = std::abs(object->transform->WorldScale().x);
    return found;
}

} // namespace Engine
