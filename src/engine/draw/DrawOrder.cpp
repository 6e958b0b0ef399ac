#include "engine/draw/DrawOrder.h"

namespace Engine {

namespace {

std::vector<Sorted*> shown;   // renderers and groups, in the order of the hierarchy
std::vector<Renderer*> order; // the result
std::vector<Renderer*> masks;
std::vector<SortingGroup*> groups; // those whose insides are being numbered
unsigned arrangement = 0;          // of the objects, when `shown` was sorted
bool hasNew = false;

/// Something to be drawn within a group, or in the scene itself.
struct Unit {
    int group; ///< 0: in none
    uint64_t key;
    Sorted* what;
    bool operator<(const Unit& other) const {
        return group != other.group ? group < other.group : key < other.key;
    }
};
std::vector<Unit> units;
std::vector<int> starts; // of each group's units

} // namespace

bool DrawOrder::isDirty = true;

void DrawOrder::Add(Sorted& one) {
    shown.push_back(&one);
    isDirty = hasNew = true;
}

void DrawOrder::Remove(Sorted& one) {
    std::erase(shown, &one);
    one.place = -1;
    isDirty = hasNew = true;
}

/// The group that a renderer's masks are in: the nearest around it for which `has` is true; 0 is none.
int DrawOrder::GroupOf(const Renderer& renderer, const std::vector<char>& has) {
    int group = renderer.group;
    while (group && !has[size_t(group)]) group = groups[size_t(group)]->group;
    return group;
}

int DrawOrder::GroupCount() { return int(groups.size()); }

/// Finds each one's group: the nearest one above it, for which the hierarchy is walked once.
void DrawOrder::Arrange() {
    if (!hasNew && arrangement == Object::Arrangement()) return;
    hasNew = false;
    for (Sorted* one : shown) {
        one->sequence = one->object->Sequence() * 2 + 1;
        one->isGroup = dynamic_cast<SortingGroup*>(one);
        if (one->isGroup) --one->sequence; // stands above the renderers of its own object
    }
    arrangement = Object::Arrangement();
    std::stable_sort(shown.begin(), shown.end(),
                     [](const Sorted* a, const Sorted* b) { return a->sequence < b->sequence; });
    groups.clear();
    groups.push_back(nullptr);
    int within = 0;
    for (Sorted* one : shown) {
        while (within && one->object != groups[size_t(within)]->object &&
               !one->object->IsBelow(*groups[size_t(within)]->object))
            within = groups[size_t(within)]->group;
        one->group = within;
        if (!one->isGroup) continue;
        within = one->inside = int(groups.size());
        groups.push_back(static_cast<SortingGroup*>(one));
    }
}

/// A number of either sign as a part of a sorting key; what does not fit counts as the end.
static uint64_t InBits(int number, int bits) {
    const int half = 1 << (bits - 1);
    return uint64_t(std::clamp(number, -half, half - 1) + half);
}

void DrawOrder::Refresh() {
    if (!isDirty && arrangement == Object::Arrangement()) return;
    Arrange();
    isDirty = false;
    units.resize(shown.size());
    for (size_t i = 0; i < shown.size(); ++i) {
        Sorted& one = *shown[i];
        const uint64_t place = uint64_t(one.IsOverlay()) << 63 | uint64_t(one.rank) << 59 |
                               InBits(one.order, 23) << 36 | InBits(one.nearness, 16) << 20;
        units[i] = {one.group, place | uint64_t(i), &one};
    }
    if (!std::is_sorted(units.begin(), units.end())) std::sort(units.begin(), units.end());
    starts.assign(groups.size() + 1, int(units.size()));
    for (size_t i = units.size(); i-- > 0;) starts[size_t(units[i].group)] = int(i);
    order.clear();
    masks.clear();
    Write(0);
}

void DrawOrder::Write(int group) {
    for (size_t i = size_t(starts[size_t(group)]); i < units.size() && units[i].group == group; ++i) {
        Sorted& one = *units[i].what;
        if (one.isMask) {
            masks.push_back(static_cast<Renderer*>(&one));
            continue;
        }
        one.place = int(order.size());
        if (one.isGroup)
            Write(one.inside);
        else
            order.push_back(static_cast<Renderer*>(&one));
    }
}

const std::vector<Renderer*>& DrawOrder::All() {
    Refresh();
    return order;
}

const std::vector<Renderer*>& DrawOrder::Masks() {
    Refresh();
    return masks;
}

const std::vector<DrawOrder::InDepth>& DrawOrder::SeenFrom(const Matrix& toEye) {
    static std::vector<InDepth> seen;
    seen.clear();
    for (Renderer* renderer : All()) {
        const Sorted* whole = renderer;
        while (whole->group) whole = groups[size_t(whole->group)];
        const float distance = (toEye * whole->transform->Position()).z;
        seen.push_back({renderer, std::isfinite(distance) ? distance : 0,
                        whole->rank == 0 && !whole->IsOverlay(), whole->order, renderer->place});
    }
    const auto end = std::ranges::find(seen, false, &InDepth::hasDepth);
    std::sort(seen.begin(), end, [](const InDepth& a, const InDepth& b) {
        return std::tie(a.order, b.distance, a.place) < std::tie(b.order, a.distance, b.place);
    });
    return seen;
}

int DrawOrder::PlaceOf(const Renderer& renderer) {
    Refresh();
    return renderer.place;
}

int DrawOrder::PlaceOf(const Object& object) {
    Refresh();
    int place = -1;
    for (const Component* component : object.Components())
        if (const auto* renderer = dynamic_cast<const Renderer*>(component))
            place = std::max(place, renderer->place);
    for (const Object* child : object.Children())
        if (child->IsActive()) place = std::max(place, PlaceOf(*child));
    return place;
}

} // namespace Engine
