#include "engine/ui/Layout.h"

#include "engine/ui/Axis.h"
#include "engine/ui/Graphic.h"

#include <bit>

namespace Engine {

COMPONENT(LayoutItem, Component)
COMPONENT(Arranging, Component)
COMPONENT(Layout, Arranging, Rebuild)
COMPONENT(RowLayout, Layout)
COMPONENT(HorizontalLayout, RowLayout)
COMPONENT(VerticalLayout, RowLayout)
COMPONENT(GridLayout, Layout)
COMPONENT(FitContent, Arranging)

namespace {

std::vector<Arranging*> arranging; // in the order of the hierarchy
unsigned sortedAt = 0;
bool hasNew = false;

} // namespace

void Arranging::OnShown() {
    arranging.push_back(this);
    hasNew = true;
}

void Arranging::OnHidden() { std::erase(arranging, this); }

// ---- all layouts ----

void Layout::UpdateAll() {
    if (arranging.empty()) return;
    if (hasNew || sortedAt != Object::Arrangement()) {
        std::sort(arranging.begin(), arranging.end(), [](const Arranging* a, const Arranging* b) {
            return a->object == b->object ? a < b : a->object->Sequence() < b->object->Sequence();
        });
        hasNew = false;
        sortedAt = Object::Arrangement();
    }
    // Heights may depend on widths, as those of texts do.
    for (int axis = 0; axis < 2; ++axis) {
        for (size_t i = arranging.size(); i-- > 0;) arranging[i]->Fit(axis);
        for (Arranging* one : arranging) one->Arrange(axis);
    }
}

void Layout::Rebuild() {
    for (Arranging* one : arranging)
        if (one->object == object || one->object->IsBelow(*object)) one->Forget();
    UpdateAll();
}

// ---- for layouts ----

const std::vector<Layout::Child>& Layout::Children(int axis) const {
    static std::vector<Child> children;
    children.clear();
    for (const Object* child : object->Children()) {
        Rectangle* rectangle = child->IsActive() ? Rectangle::Of(*child) : nullptr;
        if (!rectangle) continue;
        const LayoutItem* item = rectangle->GetLinks().item;
        if (item && item->isIgnored) continue;
        const bool isGiven = item && Part(item->size, axis) >= 0;
        children.push_back({rectangle, isGiven ? Part(item->size, axis) : Part(rectangle->Size(), axis),
                            item ? item->share : 1});
    }
    return children;
}

bool Layout::IsDone(int axis, const std::vector<Child>& children, std::initializer_list<float> values) {
    uint64_t sum = 14695981039346656037ull;
    auto add = [&](uint64_t value) { sum = (sum ^ value) * 1099511628211ull; };
    auto addSize = [&](float value) { add(std::bit_cast<uint32_t>(value)); };
    addSize(Part(Rectangle::Of(*object)->Size(), axis));
    addSize(padding.left + 3 * padding.top);
    addSize(padding.right + 3 * padding.bottom);
    addSize(spacing);
    add(uint64_t(align));
    for (float value : values) addSize(value);
    for (const Child& child : children) {
        add(reinterpret_cast<uintptr_t>(child.rectangle));
        addSize(child.size);
        addSize(child.share);
        addSize(Part(child.rectangle->Pivot(), axis));
    }
    return std::exchange(done[axis], sum) == sum;
}

float Layout::Start(int axis, float needed) const {
    const float room = Part(Rectangle::Of(*object)->Size(), axis) - padding.Along(axis);
    const int place = axis ? 2 - int(align) / 3 : int(align) % 3;
    return (axis ? padding.bottom : padding.left) +
           (room - (needed - padding.Along(axis))) * float(place) / 2;
}

void Layout::Put(Rectangle& child, int axis, float start, float size) {
    Vec2 whole = child.Size();
    if (std::abs(Part(whole, axis) - size) > 1e-4f) {
        Part(whole, axis) = size;
        child.SetSize(whole);
    }
    const Rectangle& parent = *child.Parent();
    const float at =
        start + Part(child.Pivot(), axis) * size - Part(parent.Pivot(), axis) * Part(parent.Size(), axis);
    if (axis)
        child.transform->SetLocalY(at);
    else
        child.transform->SetLocalX(at);
}

// ---- rows and columns ----

float RowLayout::NeededSize(int axis) const {
    const std::vector<Child>& children = Children(axis);
    float needed = 0;
    for (const Child& child : children)
        needed = axis == Along() ? needed + child.size : std::max(needed, child.size);
    if (axis == Along() && !children.empty()) needed += spacing * float(children.size() - 1);
    return needed + padding.Along(axis);
}

void RowLayout::Arrange(int axis) {
    const float needed = NeededSize(axis);
    const std::vector<Child>& children = Children(axis);
    if (children.empty() || IsDone(axis, children, {float(fillsAlong), float(fillsAcross)})) return;
    const float room = Part(Rectangle::Of(*object)->Size(), axis) - padding.Along(axis);
    if (axis != Along()) {
        for (const Child& child : children) {
            const float size = fillsAcross ? room : child.size;
            Put(*child.rectangle, axis, Start(axis, size + padding.Along(axis)), size);
        }
        return;
    }
    float shares = 0, free = room - spacing * float(children.size() - 1);
    for (const Child& child : children) {
        if (fillsAlong && child.share > 0)
            shares += child.share;
        else
            free -= child.size;
    }
    const bool isDown = axis == 1; // the first child of a column is the uppermost
    float at = shares > 0 ? (axis ? padding.bottom : padding.left) : Start(axis, needed);
    if (isDown) at += shares > 0 ? room : needed - padding.Along(axis);
    for (const Child& child : children) {
        const float size =
            fillsAlong && child.share > 0 ? std::max(0.f, free * child.share / shares) : child.size;
        Put(*child.rectangle, axis, isDown ? at - size : at, size);
        at += (size + spacing) * (isDown ? -1.f : 1.f);
    }
}

// ---- grids ----

int GridLayout::Columns() const {
    if (columns > 0) return columns;
    const float room = Rectangle::Of(*object)->Size().x - padding.Along(0);
    const float fit = (room + spacing + 0.01f) / std::max(cell.x + spacing, 1.f);
    return fit > 1 ? int(std::min(fit, 1000.f)) : 1;
}

float GridLayout::NeededSize(int axis) const {
    const int count = int(Children(axis).size()), across = std::min(Columns(), std::max(count, 1));
    const int cells = axis ? (count + across - 1) / across : across;
    return padding.Along(axis) + float(cells) * Part(cell, axis) + float(std::max(cells - 1, 0)) * spacing;
}

void GridLayout::Arrange(int axis) {
    const float needed = NeededSize(axis), step = Part(cell, axis) + spacing;
    const int across = Columns();
    const std::vector<Child>& children = Children(axis);
    if (IsDone(axis, children, {cell.x, cell.y, float(across)})) return;
    const float first =
        axis ? Start(axis, needed) + needed - padding.Along(axis) - cell.y : Start(axis, needed);
    for (int i = 0; i < int(children.size()); ++i)
        Put(*children[size_t(i)].rectangle, axis,
            axis ? first - step * float(i / across) : first + step * float(i % across), Part(cell, axis));
}

// ---- fitting ----

void FitContent::Fit(int axis) {
    if (!(axis ? height : width)) return;
    Rectangle& rectangle = *Rectangle::Of(*object);
    float needed = Part(smallest, axis);
    if (Ref<Layout> layout = object->Get<Layout>())
        needed = std::max(needed, layout->NeededSize(axis));
    else if (Ref<Graphic> graphic = object->Get<Graphic>())
        needed = std::max(needed, Part(graphic->NaturalSize(axis && !width ? rectangle.Size().x : 0), axis));
    Vec2 size = rectangle.Size();
    if (std::abs(Part(size, axis) - needed) < 1e-3f) return;
    Part(size, axis) = needed;
    rectangle.SetSize(size);
}

} // namespace Engine
