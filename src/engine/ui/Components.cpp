#include "engine/scene/Builder.h"
#include "engine/ui/Canvas.h"

namespace Engine {

COMPONENT_LIST(RegisterUiParts, Rectangle, Canvas, Veil, Group, ClipArea, Graphic, Image, RawImage, Label,
               LayoutItem, Arranging, Layout, RowLayout, HorizontalLayout, VerticalLayout, GridLayout,
               FitContent, Control, Button, Toggle, ToggleGroup, Slider, Joystick, ScrollView, ScrollBar,
               CircularListBank, CircularListBox, CircularList, InputField, UiParticles)

void RegisterUi() {
    RegisterUiParts();
    ObjectWords::Add("anchors", {"Rectangle"}, "anchors");
    ObjectWords::Add("pivot", {"Rectangle"}, "pivot");
    ObjectWords::Add("size", {"Rectangle"}, "size");
    ObjectWords::Add("image", {"Image"}, "sprite");
    ObjectWords::Add("label", {"Label"}, "text");
    ObjectWords::Add("picture", {"Image"}, "sprite");
    ObjectWords::Add("text", {"Label"}, "text");
    ObjectWords::Add("color", {"Graphic"}, "color");
    World::onInput.Add(Callback<>(Canvas::UpdateAll)); // so that fingers meet what stands there now
    World::onLayout.Add(Callback<>(Canvas::UpdateAll));
}

} // namespace Engine
