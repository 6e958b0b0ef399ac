#include "engine/ui/Graphic.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ClipArea.h"
#include "engine/ui/Veil.h"

namespace Engine {

COMPONENT(Graphic, Renderer, SetColor, FitSize)

namespace {

std::vector<Graphic*> shownGraphics;

} // namespace

const std::vector<Graphic*>& Graphic::AllShown() { return shownGraphics; }

void Graphic::FitSize() { GetRectangle().SetSize(NaturalSize(0)); }

Rect Graphic::Bounds() const { return BoundsOf(GetRectangle().Area(), transform->World()); }

bool Graphic::IsOverlay() const {
    const Canvas* canvas = GetRectangle().GetCanvas();
    return canvas && canvas->IsOverlay();
}

bool Graphic::IsDrawnBy(const Camera& camera) const {
    const Canvas* canvas = GetRectangle().GetCanvas();
    return !canvas || canvas->IsDrawnBy(camera);
}

void Graphic::Draw(DrawList& list) {
    const Rectangle& rectangle = GetRectangle();
    const Rectangle::Links& around = rectangle.GetLinks();
    if (around.canvas && !around.canvas->IsShown()) return;
    Matrix place = DrawnPlace(*transform);
    Color shown = color;
    if (around.veil) Veils(rectangle).Apply(place, shown);
    if (!(shown.a > 0)) return;
    const Rect area = rectangle.Area();
    int clips = 0;
    if (isClipped && around.clip) {
        clips = around.clip->Clip(list, BoundsOf(Painted(area), place));
        if (clips < 0) return;
    }
    Paint(list, place, area, shown);
    for (; clips > 0; --clips) list.Unclip();
}

Rect Graphic::Painted(const Rect& area) const {
    return Edges{overhang, overhang, overhang, overhang}.Grow(area);
}

bool Graphic::IsHit(Vec2 world) const {
    if (!touchMargin.Grow(GetRectangle().Area()).Contains(FlatLocal(transform->World(), world))) return false;
    const ClipArea* clip = GetRectangle().GetLinks().clip;
    return !clip || !isClipped || clip->Shows(world);
}

void Graphic::OnShown() {
    Renderer::OnShown();
    shownGraphics.push_back(this);
}

void Graphic::OnHidden() {
    std::erase(shownGraphics, this);
    Renderer::OnHidden();
}

} // namespace Engine
