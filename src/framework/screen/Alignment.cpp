#include "framework/screen/Alignment.h"

#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "framework/screen/GetScreen.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ {

using Engine::Screen;
using Utility::SafeAreaAlignment;
using Utility::SafeAreaContainer;
COMPONENT(Alignment, Component, Apply)
COMPONENT(SafeAreaAlignment, Alignment)
COMPONENT(SafeAreaContainer, Component)

void Alignment::OnCreated() {
    if (awakeApply) Apply();
    // a frame later the camera has been fitted, too
    Engine::Display::onResized.Add(this, [this](int, int) { NextFrameCall::Add({this, &Alignment::Apply}); });
}

Rect Alignment::Area() const { return GetScreen::FindCamera()->View(); }

Alignment::Scale Alignment::Horizontal() const {
    const Rect area = Area();
    switch (relative ? hAlignment::centerRelative : hAlign) {
    case hAlignment::none:
        break;
    case hAlignment::left:
        return {area.x, 1};
    case hAlignment::center:
        return {area.Center().x, 1};
    case hAlignment::right:
        return {area.Max().x, 1};
    case hAlignment::centerRelative:
        return {area.Center().x, area.width / 2};
    }
    return {};
}

Alignment::Scale Alignment::Vertical() const {
    const Rect area = Area();
    switch (relative ? vAlignment::centerRelative : vAlign) {
    case vAlignment::none:
        break;
    case vAlignment::top:
        return {area.Max().y, 1};
    case vAlignment::center:
        return {area.Center().y, 1};
    case vAlignment::bottom:
        return {area.y, 1};
    case vAlignment::centerRelative:
        return {area.Center().y, area.height / 2};
    }
    return {};
}

Vec3 Alignment::CalculatePosition() const {
    Vec3 place = transform->Position();
    if (const Scale x = Horizontal(); x.unit != 0) place.x = x.zero + x.unit * xOffset;
    if (const Scale y = Vertical(); y.unit != 0) place.y = y.zero + y.unit * yOffset;
    return place;
}

Vec2 Alignment::CalculateOffsetForPosition(Vec3 position) const {
    const auto offset = [](Scale scale, float at) {
        return scale.unit == 0 ? 0 : (at - scale.zero) / scale.unit;
    };
    return {offset(Horizontal(), position.x), offset(Vertical(), position.y)};
}

void Alignment::Apply() { transform->SetPosition(CalculatePosition()); }

void Alignment::GetRelativePosition() {
    hAlign = hAlignment::centerRelative;
    vAlign = vAlignment::centerRelative;
    const Vec2 offset = CalculateOffsetForPosition(transform->Position());
    xOffset = offset.x;
    yOffset = offset.y;
}

Rect SafeAreaAlignment::Area() const {
    if (!relativeSafeArea) return Alignment::Area();
    const Vec2 min = GetScreen::ScreenToWorldPoint(Vec2(Screen::safeArea.x, Screen::safeArea.y));
    const Vec2 max = GetScreen::ScreenToWorldPoint(Screen::safeArea.Max());
    return {min.x, min.y, max.x - min.x, max.y - min.y};
}

void SafeAreaContainer::OnCreated() {
    if (const auto container = Get<Engine::Rectangle>(); container && !fills) own = container->GetAnchors();
    Refresh();
}

void SafeAreaContainer::ApplySafeArea(Ref<Engine::Rectangle> container, bool ignoreX, bool ignoreY,
                                      const Engine::Anchors& own) {
    const Vec2 screen{float(Screen::width), float(Screen::height)};
    if (screen.x < 1 || screen.y < 1)
        return NextFrameCall::Add(
            {container.Get(), [=] { ApplySafeArea(container, ignoreX, ignoreY, own); }});
    Rect area = Screen::safeArea;
    if (ignoreX) area = {0, area.y, screen.x, area.height};
    if (ignoreY) area = {area.x, 0, area.width, screen.y};
    const auto clear = [&](Vec2 anchor) {
        return Vec2(std::clamp(anchor.x, area.x / screen.x, area.Max().x / screen.x),
                    std::clamp(anchor.y, area.y / screen.y, area.Max().y / screen.y));
    };
    container->SetAnchors({clear(own.min), clear(own.max)});
}

void SafeAreaContainer::Refresh() {
    if (std::exchange(lastSafeArea, Screen::safeArea) == Screen::safeArea) return;
    if (const auto container = Get<Engine::Rectangle>())
        ApplySafeArea(container, ignoreX, ignoreY, own);
    else
        Log::Error("Cannot apply safe area - no RectTransform found on " + object->name);
}

} // namespace KOZ
