/*
 * Builds simple UI out of rectangles made in code and controls copied from resources. An instance
 * only makes a named panel that fills a canvas; the static methods then add rows, columns, texts
 * and controls beneath any object they are given. Positions pass through one helper that applies
 * pivot, anchors, size and offset. Most methods return what they made, so the caller can fill or
 * adjust it further.
 */
#include "framework/debug/CanvasConstructor.h"

#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/ui/ClipArea.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "framework/services/ServiceContainer.h"

namespace KOZ {

using Engine::Anchors;
using Engine::Canvas;
using Engine::Label;
using Engine::Rectangle;

constexpr Color onColor{150 / 255.f, 220 / 255.f, 160 / 255.f, 1},
    offColor{215 / 255.f, 160 / 255.f, 160 / 255.f, 1};
constexpr Color viewColor{0.8f, 0.8f, 0.8f, 0.3f};
constexpr float largestLetters = 40, smallestLetters = 10; // units
constexpr int simpleCanvasOrder = -500;
// From the left to the right end of the parent's upper edge. The width follows the parent, while
// the height is given by the size alone.
constexpr Anchors alongTop{{0, 1}, {1, 1}};
constexpr Vec2 topMiddle{0.5f, 1};

// The resource must exist under this path, as the result of loading is used unchecked. The copy
// becomes a child of the parent.
static Object& Add(Object& parent, const char* path) {
    return *Engine::Copy(*Resources::Load<Object>(path), &parent);
}

// Width and height are added to the room between the anchors, so with anchors that fill the
// parent, a place of all zeros covers it exactly.
static Rectangle& Place(Rectangle& rectangle, Anchors anchors, Rect place, Vec2 pivot) {
    rectangle.SetPivot(pivot);
    rectangle.SetAnchors(anchors);
    rectangle.SetSizeDelta({place.width, place.height});
    rectangle.SetAnchoredPosition({place.x, place.y});
    return rectangle;
}

CanvasConstructor::CanvasConstructor(const std::string& name, Rectangle& canvas) {
    baseTran = &AddObject(name, *canvas.object, Anchors::Fill(), {0, 0, 0, 0});
    baseObject = baseTran->object;
}

// Uses the service canvas, so that one has to be available before this is called.
CanvasConstructor::CanvasConstructor(const std::string& name)
    : CanvasConstructor(name, ServiceContainer::Canvas()) {}

// ---- canvases ----

void CanvasConstructor::CreateEventSystemIfNotExist() { Engine::PointerDispatcher::Ensure(); }

Canvas& CanvasConstructor::CreateCanvas(const std::string& name, Canvas::Mode mode, int order) {
    Canvas& canvas = *Object::New<Canvas>(name);
    canvas.SetMode(mode);
    canvas.SetOrder(order);
    // A canvas alone does not receive touches, so the dispatcher is made sure of here and callers
    // need not think of it.
    CreateEventSystemIfNotExist();
    return canvas;
}

Canvas& CanvasConstructor::CreateSimpleCanvas() {
    return CreateCanvas("SimpleCanvas", Canvas::Mode::Overlay, simpleCanvasOrder);
}

// ---- room for things ----

Rectangle& CanvasConstructor::AddObject(const std::string& name, Object& parent) {
    return *Object::New<Rectangle>(name, &parent);
}

Rectangle& CanvasConstructor::AddObject(const std::string& name, Object& parent, Anchors anchors, Rect place,
                                        Vec2 pivot) {
    return Place(AddObject(name, parent), anchors, place, pivot);
}

Object& CanvasConstructor::AddHorizontal(Object& column) { return Add(column, "Developer/Row"); }

Object& CanvasConstructor::AddHorizontal(Object& parent, float height, float y) {
    Object& row = AddHorizontal(parent);
    // Up is positive, hence the minus. With y 70 and height 50 the row begins 70 below the
    // parent's upper edge and ends at 120; the width of 0 adds nothing to the parent's width.
    Place(*row.Get<Rectangle>(), alongTop, {0, -y, 0, height}, topMiddle);
    return row;
}

Object& CanvasConstructor::AddVertical(Object& parent) {
    Object& column = *AddObject("Vertical", parent, Anchors::Fill(), {0, 0, 0, 0}).object;
    column.Add<Engine::VerticalLayout>()->fillsAcross = true;
    return column;
}

Rectangle& CanvasConstructor::AddRectView(Object& parent, float contentHeight) {
    Object& view = *AddObject("RectView", parent, Anchors::Fill(), {0, 0, 0, 0}, topMiddle).object;
    // Hung from the top, so a changed height grows downwards and the beginning stays in place.
    // Content 600 high in a view of 400 leaves 200 to scroll. The height is fixed here and does
    // not follow what is added later.
    Rectangle& content = AddObject("Content", view, alongTop, {0, 0, 0, contentHeight}, topMiddle);
    view.Add<Engine::Image>()->SetColor(viewColor);
    view.Add<Engine::ClipArea>();
    Engine::ScrollView& scroll = *view.Add<Engine::ScrollView>();
    // The scroll view moves this rectangle, so things must be added to the returned content, not
    // to the view, to scroll along.
    scroll.content = &content;
    scroll.horizontal = false;
    return content;
}

// ---- texts ----

Label& CanvasConstructor::AddText(Object& parent, Anchors anchors, Rect place, Vec2 pivot) {
    Label& label = *AddObject("Text", parent, anchors, place, pivot).object->Add<Label>();
    // Letters are fitted to the room between the two limits: 40 at most, and no smaller than 10
    // however long the text is.
    label.style = {
        .size = largestLetters, .bestFit = true, .smallest = smallestLetters, .color = {0, 0, 0, 1}};
    return label;
}

Label& CanvasConstructor::AddText(Object& parent, Anchors anchors, float height) {
    // With the default height of 0 the text takes exactly the room between its anchors.
    return AddText(parent, anchors, Rect{0, 0, 0, height});
}

Label& CanvasConstructor::AddText(const std::string& text, Object& parent, float height, float y) {
    Label& label = AddText(parent, alongTop, {0, -y, 0, height}, topMiddle);
    label.SetText(text);
    return label;
}

// ---- controls ----

Engine::Button& CanvasConstructor::AddButton(Object& row, const std::string& label, Callback<> click) {
    Engine::Button& button = *Add(row, "Developer/Button").Get<Engine::Button>();
    // The button's resource must have a label somewhere beneath it.
    button.GetBelow<Label>(true)->SetText(label);
    button.onClick.Add(std::move(click));
    return button;
}

void CanvasConstructor::ChangeToggle::OnChange(bool isOn) {
    // On, the flag spans 0 to 0.5 of the width; off, 0.5 to 1. Only the anchors move, so it stays
    // half as wide as the toggle at any size.
    background->GetRectangle().SetAnchors({{isOn ? 0 : 0.5f, 0}, {isOn ? 0.5f : 1, 1}});
    background->SetColor(isOn ? onColor : offColor);
    OnChangeEvent.Raise(*this, isOn);
}

CanvasConstructor::ChangeToggle& CanvasConstructor::AddToggle(Object& row, const std::string& label,
                                                              bool isOn, Callback<bool> change) {
    Object& made = Add(row, "Developer/Toggle");
    ChangeToggle& parts = *made.Add<ChangeToggle>();
    // The children are found by name, so "Flag" and "Label" must keep these names in the resource.
    parts.background = made.Find("Flag")->Get<Engine::Image>();
    parts.label = made.Find("Label")->Get<Label>();
    parts.toggle = made.Get<Engine::Toggle>();

    parts.label->SetText(label);
    // The first state is set without an event and then painted by a direct call. No listener is
    // attached yet, so the caller's callback does not hear of it.
    parts.toggle->SetSilently(isOn);
    parts.OnChange(isOn);
    // The flag's own handler is added before the caller's, and both only after the first state is
    // in place.
    parts.toggle->onChanged.Add(&parts, &ChangeToggle::OnChange);
    parts.toggle->onChanged.Add(std::move(change));
    return parts;
}

Engine::InputField& CanvasConstructor::AddInputField(Object& row) {
    Engine::InputField& field = *Add(row, "UI/InputField").Get<Engine::InputField>();
    field.longest = 0;
    return field;
}

} // namespace KOZ
