#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Label.h"
#include "engine/ui/Toggle.h"

namespace KOZ {

/// Builds plain UI in code, for developers' eyes. Controls share a row evenly.
///
///     CanvasConstructor window("Dolls");
///     Object& row = CanvasConstructor::AddHorizontal(*window.baseObject, 70, 0);
///     CanvasConstructor::AddToggle(row, "Debug KOZ", false, &Debug::SetAll);
class CanvasConstructor {
public:
    using Anchors = Engine::Anchors;
    using Rectangle = Engine::Rectangle;

    /// A switch whose flag covers its left half while it is on, and else the right one.
    class ChangeToggle : public Component {
    public:
        Ref<Engine::Image> background; ///< the flag
        Ref<Engine::Label> label;
        Ref<Engine::Toggle> toggle;
        Event<ChangeToggle&, bool> OnChangeEvent;

        void OnChange(bool isOn);
    };

    /// A panel that fills a canvas; without one, the service canvas. It stays until `baseObject` is
    /// destroyed.
    CanvasConstructor(const std::string& name, Rectangle& canvas);
    explicit CanvasConstructor(const std::string& name);

    Ref<Object> baseObject;
    Ref<Rectangle> baseTran;

    // ---- canvases ----

    /// Sees to it that things can be touched.
    static void CreateEventSystemIfNotExist();
    static Engine::Canvas& CreateCanvas(const std::string& name, Engine::Canvas::Mode mode, int order = 0);
    /// Over all cameras, beneath other canvases.
    static Engine::Canvas& CreateSimpleCanvas();

    // ---- room for things ----

    static Rectangle& AddObject(const std::string& name, Object& parent);
    /// `place`: from the anchors to the pivot, and how much larger it is than the room between the anchors.
    static Rectangle& AddObject(const std::string& name, Object& parent, Anchors anchors, Rect place,
                                Vec2 pivot = {0.5f, 0.5f});
    /// A row in a column.
    static Object& AddHorizontal(Object& column);
    /// A row as wide as its parent, `y` below the upper edge.
    static Object& AddHorizontal(Object& parent, float height, float y);
    /// A column that fills its parent.
    static Object& AddVertical(Object& parent);
    /// Fills its parent with a view that scrolls up and down. Gives its content; the view is that one's
    /// parent.
    static Rectangle& AddRectView(Object& parent, float contentHeight);

    // ---- texts: black, centred, as large as fits ----

    static Engine::Label& AddText(Object& parent, Anchors anchors, Rect place, Vec2 pivot = {0.5f, 0.5f});
    static Engine::Label& AddText(Object& parent, Anchors anchors, float height = 0);
    /// As wide as its parent, `y` below the upper edge.
    static Engine::Label& AddText(const std::string& text, Object& parent, float height, float y);

    // ---- controls ----

    static Engine::Button& AddButton(Object& row, const std::string& label, Callback<> click);
    /// `change` hears of changes only.
    static ChangeToggle& AddToggle(Object& row, const std::string& label, bool isOn, Callback<bool> change);
    static Engine::InputField& AddInputField(Object& row);
};

} // namespace KOZ
