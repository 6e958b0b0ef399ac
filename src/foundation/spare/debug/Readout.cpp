#include "foundation/spare/debug/Readout.h"

namespace Game::Scripts::DebugScripts {

COMPONENT(Readout, Component)

void Readout::OnShown() {
    canvas = Engine::Copy(*Resources::Load<Engine::Canvas>("Developer/Readout"));
    canvas->object->KeepAcrossScenes(); // its owner may be
    label = canvas->GetBelow<Engine::Label>();
}

void Readout::OnHidden() {
    if (canvas) Engine::Destroy(canvas->object);
}

void Readout::Write(const std::string& text, const Rect& pixels, float letters, Color color) {
    const float unit = canvas->Scale();
    Engine::Rectangle& box = *label->GetRectangle().Parent();
    box.SetAnchoredPosition(Vec2(pixels.x, -pixels.y) / unit);
    box.SetSize(pixels.Size() / unit);
    label->style.size = letters / unit;
    label->SetText(text);
    label->SetColor(color);
}

} // namespace Game::Scripts::DebugScripts
