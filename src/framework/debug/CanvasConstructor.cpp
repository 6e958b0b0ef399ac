#include "framework/debug/CanvasConstructor.h"

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace KOZ {

constexpr Color onColor{150 / 255.f, 220 / 255.f, 160 / 255.f, 1},
    offColor{215 / 255.f, 160 / 255.f, 160 / 255.f, 1};

static Object& Add(Object& parent, const char* path) {
    return *Engine::Copy(*Resources::Load<Object>(path), &parent);
}

Object& CanvasConstructor::AddHorizontal(Object& column) { return Add(column, "Developer/Row"); }

void CanvasConstructor::AddButton(Object& row, const std::string& label, Callback<> click) {
    Object& button = Add(row, "Developer/Button");
    button.Find("Label")->Get<Engine::Label>()->SetText(label);
    button.Get<Engine::Button>()->onClick.Add(std::move(click));
}

/// The flag covers the left half while the toggle is on, and else the right one.
static void ShowFlag(Engine::Image& flag, bool isOn) {
    flag.GetRectangle().SetAnchors({{isOn ? 0 : 0.5f, 0}, {isOn ? 0.5f : 1, 1}});
    flag.SetColor(isOn ? onColor : offColor);
}

void CanvasConstructor::AddToggle(Object& row, const std::string& label, bool isOn, Callback<bool> change) {
    Object& made = Add(row, "Developer/Toggle");
    made.Find("Label")->Get<Engine::Label>()->SetText(label);
    Ref<Engine::Image> flag = made.Find("Flag")->Get<Engine::Image>();
    ShowFlag(*flag, isOn);
    Ref<Engine::Toggle> toggle = made.Get<Engine::Toggle>();
    toggle->SetSilently(isOn);
    toggle->onChanged.Add(flag.Get(), [shown = flag.Get()](bool on) { ShowFlag(*shown, on); });
    toggle->onChanged.Add(std::move(change));
}

} // namespace KOZ
