#include "engine/ui/Rectangle.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ClipArea.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Veil.h"

namespace Engine {

COMPONENT(Rectangle, Component, SetSize, SetWidth, SetHeight, SetAnchoredPosition, FillParent)

// ---- texts ----

void FieldTraits<Edges>::Read(Edges& field, const Value& from, Reading& reading) {
    float* parts[] = {&field.left, &field.top, &field.right, &field.bottom};
    if (from.Is(Value::Kind::Number)) {
        for (float* part : parts) *part = float(from.number);
    } else if (from.Is(Value::Kind::List) && from.items.size() == 4) {
        for (size_t i = 0; i < 4; ++i) FieldTraits<float>::Read(*parts[i], from.items[i], reading);
    } else
        reading.Problem(from,
                        Text("expected a number or [left, top, right, bottom], found ", from.KindName()));
}

void FieldTraits<Edges>::Write(const Edges& field, std::string& to) {
    to += Text("[", field.left, ",", field.top, ",", field.right, ",", field.bottom, "]");
}

namespace {

constexpr std::pair<std::string_view, Anchors> anchorNames[] = {
    {"TopLeft", {{0, 1}, {0, 1}}},
    {"Top", {{0.5f, 1}, {0.5f, 1}}},
    {"TopRight", {{1, 1}, {1, 1}}},
    {"Left", {{0, 0.5f}, {0, 0.5f}}},
    {"Center", {{0.5f, 0.5f}, {0.5f, 0.5f}}},
    {"Right", {{1, 0.5f}, {1, 0.5f}}},
    {"BottomLeft", {{0, 0}, {0, 0}}},
    {"Bottom", {{0.5f, 0}, {0.5f, 0}}},
    {"BottomRight", {{1, 0}, {1, 0}}},
    {"Fill", {{0, 0}, {1, 1}}},
    {"FillTop", {{0, 1}, {1, 1}}},
    {"FillBottom", {{0, 0}, {1, 0}}},
    {"FillLeft", {{0, 0}, {0, 1}}},
    {"FillRight", {{1, 0}, {1, 1}}},
    {"FillWidth", {{0, 0.5f}, {1, 0.5f}}},
    {"FillHeight", {{0.5f, 0}, {0.5f, 1}}},
};

} // namespace

void FieldTraits<Anchors>::Read(Anchors& field, const Value& from, Reading& reading) {
    if (from.Is(Value::Kind::Text)) {
        std::vector<std::string> names;
        for (const auto& [name, anchors] : anchorNames) {
            if (name == from.text) {
                field = anchors;
                return;
            }
            names.emplace_back(name);
        }
        return reading.Problem(from, Text("no anchors \"", from.text, "\"", DidYouMean(from.text, names)));
    }
    if (!from.Is(Value::Kind::List) || from.items.size() != 4)
        return reading.Problem(
            from, Text("expected a name or [left, bottom, right, top], found ", from.KindName()));
    float* parts[] = {&field.min.x, &field.min.y, &field.max.x, &field.max.y};
    for (size_t i = 0; i < 4; ++i) FieldTraits<float>::Read(*parts[i], from.items[i], reading);
}

void FieldTraits<Anchors>::Write(const Anchors& field, std::string& to) {
    to += Text("[", field.min.x, ",", field.min.y, ",", field.max.x, ",", field.max.y, "]");
}

// ---- size and place ----

Vec2 Rectangle::Size() const {
    const Vec2 span = anchors.max - anchors.min;
    const Links& around = GetLinks();
    if (around.canvas && around.canvas->transform == transform)
        if (Vec2 size; around.canvas->FillsView(size)) return size;
    if (span == Vec2() || !around.parent) return sizeDelta;
    return around.parent->Size() * span + sizeDelta;
}

Vec3 Rectangle::Origin() const {
    const Rectangle* parent = GetLinks().parent;
    if (!parent) return {};
    const Vec2 at = anchors.min + (anchors.max - anchors.min) * pivot;
    return (at - parent->pivot) * parent->Size();
}

bool Rectangle::Place(Vec3& position, Quaternion& turn, Vec3& scale) const {
    const Canvas* canvas = GetLinks().canvas;
    return canvas && canvas->transform == transform && canvas->Place(position, turn, scale);
}

void Rectangle::SetAnchors(const Anchors& to) {
    if (anchors == to) return;
    anchors = to;
    transform->MarkStale();
}

void Rectangle::SetPivot(Vec2 to) {
    if (pivot == to) return;
    pivot = to;
    transform->MarkStale();
}

void Rectangle::SetAnchoredPosition(Vec2 to) {
    const Vec3 origin = Origin();
    transform->SetLocalPosition({origin.x + to.x, origin.y + to.y, transform->LocalPosition().z});
}

void Rectangle::SetSizeDelta(Vec2 to) {
    if (sizeDelta == to) return;
    sizeDelta = to;
    transform->MarkStale();
}

void Rectangle::SetSize(Vec2 to) {
    const Vec2 span = anchors.max - anchors.min;
    const Rectangle* parent = span == Vec2() ? nullptr : GetLinks().parent;
    SetSizeDelta(parent ? to - parent->Size() * span : to);
}

void Rectangle::SetOffsets(Vec2 min, Vec2 max) {
    SetSizeDelta(max - min);
    SetAnchoredPosition(min + (max - min) * pivot);
}

void Rectangle::FillParent() {
    SetAnchors(Anchors::Fill());
    SetOffsets({}, {});
}

std::array<Vec3, 4> Rectangle::WorldCorners() const {
    const Matrix& place = transform->World();
    const Rect area = Area();
    const Vec3 corner = place * Vec3(area.Min()), along = place.right * area.width,
               upwards = place.up * area.height;
    return {corner, corner + upwards, corner + upwards + along, corner + along};
}

Vec2 FlatLocal(const Matrix& place, Vec2 world) {
    const Vec2 from = world - place.at, right = place.right, up = place.up;
    const float area = Cross(right, up);
    if (area == 0) return {1e9f, 1e9f}; // nothing lies inside a thing without a size
    return {Cross(from, up) / area, Cross(right, from) / area};
}

Vec2 Rectangle::ScreenToLocal(Vec2 screen, const Camera* camera) const {
    return FlatLocal(transform->World(),
                     camera ? Vec2(camera->ScreenToPlane(screen, transform->World())) : screen);
}

Vec2 Rectangle::ScreenToLocal(Vec2 screen) const {
    const Canvas* canvas = GetCanvas();
    if (canvas && canvas->IsOverlay()) return ScreenToLocal(screen, nullptr);
    Ref<Camera> camera = canvas ? canvas->ShownBy() : Camera::Main();
    return ScreenToLocal(screen, camera.Get());
}

// ---- life ----

void Rectangle::OnAdded() {
    transform->SetPlacement(this);
    Relink();
}

void Rectangle::OnFieldsSet() { transform->MarkStale(); }

Rectangle::~Rectangle() {
    Relink();
    if (object && object->IsAlive() && transform->GetPlacement() == this) transform->SetPlacement(nullptr);
}

void Rectangle::FindLinks() const {
    links = {};
    const Object* above = object->Parent();
    if (above) links.parent = Of(*above);
    while (above && !Of(*above)) above = above->Parent();
    if (above) {
        const Links& outer = Of(*above)->GetLinks();
        links.canvas = outer.canvas;
        links.veil = outer.veil;
        links.clip = outer.ownClip ? outer.ownClip : outer.clip;
    }
    for (Component* component : object->Components()) {
        const Class& type = component->GetClass();
        if (type.Is(Class::Of<Canvas>())) {
            links.outerCanvas = links.canvas;
            links.canvas = static_cast<Canvas*>(component);
        } else if (type.Is(Class::Of<ClipArea>()))
            links.ownClip = static_cast<ClipArea*>(component);
        else if (type.Is(Class::Of<LayoutItem>()))
            links.item = static_cast<LayoutItem*>(component);
        else if (type.Is(Class::Of<Veil>())) {
            auto* veil = static_cast<Veil*>(component);
            veil->outer = links.veil;
            links.veil = veil;
        }
    }
    links.objects = Object::Arrangement();
    links.parts = parts;
}

} // namespace Engine
