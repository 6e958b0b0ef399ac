#include "framework/screen/Alignment.h"

#include "engine/device/Screen.h"
#include "engine/ui/Rectangle.h"
#include "framework/screen/GetScreen.h"

namespace KOZ {

using Engine::Screen;
using Utility::SafeAreaAlignment;
using Utility::SafeAreaContainer;
COMPONENT(Alignment, Component, Apply)
COMPONENT(SafeAreaAlignment, Alignment)
COMPONENT(SafeAreaContainer, Component)

Rect Alignment::Area() const { return GetScreen::FindCamera()->View(); }

void Alignment::Apply() {
    const Rect area = Area();
    const Vec2 middle = area.Center();
    Vec3 place = transform->Position();

    switch (relative ? hAlignment::centerRelative : hAlign) {
    case hAlignment::none:
        break;
    case hAlignment::left:
        place.x = area.x + xOffset;
        break;
    case hAlignment::center:
        place.x = middle.x + xOffset;
        break;
    case hAlignment::right:
        place.x = area.Max().x + xOffset;
        break;
    case hAlignment::centerRelative:
        place.x = middle.x + area.width / 2 * xOffset;
        break;
    }
    switch (relative ? vAlignment::centerRelative : vAlign) {
    case vAlignment::none:
        break;
    case vAlignment::top:
        place.y = area.Max().y + yOffset;
        break;
    case vAlignment::center:
        place.y = middle.y + yOffset;
        break;
    case vAlignment::bottom:
        place.y = area.y + yOffset;
        break;
    case vAlignment::centerRelative:
        place.y = middle.y + area.height / 2 * yOffset;
        break;
    }
    transform->SetPosition(place);
}

Rect SafeAreaAlignment::Area() const {
    if (!relativeSafeArea) return Alignment::Area();
    const Vec2 min = GetScreen::ScreenToWorldPoint(Vec2(Screen::safeArea.x, Screen::safeArea.y));
    const Vec2 max = GetScreen::ScreenToWorldPoint(Screen::safeArea.Max());
    return {min.x, min.y, max.x - min.x, max.y - min.y};
}

void SafeAreaContainer::Refresh() {
    const Vec2 screen{float(Screen::width), float(Screen::height)};
    Rect area = Screen::safeArea;
    if (area == lastSafeArea || screen.x < 1 || screen.y < 1) return;
    lastSafeArea = area;
    if (ignoreX) area = {0, area.y, screen.x, area.height};
    if (ignoreY) area = {area.x, 0, area.width, screen.y};
    if (auto container = Get<Engine::Rectangle>())
        container->SetAnchors(
            {{area.x / screen.x, area.y / screen.y}, {area.Max().x / screen.x, area.Max().y / screen.y}});
    else
        Log::Error("Cannot apply safe area - no RectTransform found on " + object->name);
}

} // namespace KOZ
