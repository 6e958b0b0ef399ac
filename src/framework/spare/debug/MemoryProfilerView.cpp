#include "framework/spare/debug/MemoryProfilerView.h"

#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/ui/Canvas.h"
#include "framework/debug/TestHelper.h"

namespace DevOverlay::UI {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(MemoryProfilerView, Component)

constexpr const char* counters[] = {"Total Used Memory", "Total Reserved Memory", "GC Reserved Memory",
                                    "System Used Memory"};
constexpr float letterWidth = 0.52f; // of the font's size
constexpr float holdToDrag = 0.5f;   // s

static Vec2 ScreenSize() { return {float(Engine::Screen::width), float(Engine::Screen::height)}; }

// ---- the text ----

std::string MemoryProfilerView::FormatMemory(std::int64_t totalBytes) {
    std::string text = std::to_string(totalBytes);
    int place = int(text.size());
    for (const char* unit : {"B", "KB ", "MB ", "GB "}) {
        if (place > 0) text.insert(size_t(place), unit);
        place -= 3;
    }
    return text;
}

int MemoryProfilerView::GetNextLineCount(std::string_view text) {
    return int(std::count(text.begin(), text.end(), '\n'));
}

int MemoryProfilerView::GetMaxLineLength(std::string_view text) {
    int longest = 0, length = 0;
    for (char letter : text) {
        length = letter == '\n' ? 0 : length + 1;
        longest = std::max(longest, length);
    }
    return longest;
}

void MemoryProfilerView::Refresh() {
    nextUpdateTime = Time::Real() + m_updatePeriod;
    label->text.clear();
    for (const char* counter : counters)
        if (const auto bytes = Engine::Device::MemoryCounter(counter))
            label->text += Text(counter, ": ", FormatMemory(*bytes), '\n');
}

// ---- its moments ----

void MemoryProfilerView::OnCreated() {
    const Vec2 screen = ScreenSize();
    m_screenPositionOffset -=
        Vec2{screen.x * screen.x / screen.y, screen.y} * m_pivot * m_screenNormalizedSize;
    Engine::Scene::onLoaded.Add(this, &MemoryProfilerView::OnSceneLoaded);
    OnSceneLoaded();
}

void MemoryProfilerView::OnSceneLoaded() { SetEnabled(bool(KOZ::TestHelper::Instance())); }

void MemoryProfilerView::OnFrame() {
    if (Time::Real() >= nextUpdateTime) Refresh();
    FollowFinger();
    Place();
}

// ---- the box ----

float MemoryProfilerView::FontSize() const {
    const float rows = m_nextRowNormalizedSpacing * float(GetNextLineCount(label->text)) + 4;
    return std::floor(m_screenNormalizedSize * ScreenSize().y / rows);
}

Rect MemoryProfilerView::Box() const {
    const Vec2 screen = ScreenSize();
    const Vec2 size{float(GetMaxLineLength(label->text)) * FontSize() * letterWidth,
                    m_screenNormalizedSize * screen.y};
    const Vec2 wanted = m_screenNormalizedPosition * screen + m_screenPositionOffset, last = screen - size;
    return {std::max(0.f, std::min(wanted.x, last.x)), std::max(0.f, std::min(wanted.y, last.y)), size.x,
            size.y};
}

void MemoryProfilerView::FollowFinger() {
    const Vec2 finger{FirstFinger::Position().x, ScreenSize().y - FirstFinger::Position().y};
    if (FirstFinger::IsPressed()) {
        isSelected = Box().Contains(finger);
        holdTime = 0;
    } else if (isSelected && FirstFinger::IsHeld()) {
        holdTime += Time::RealDelta();
        if (holdTime > holdToDrag)
            m_screenPositionOffset += finger - lastFinger;
        else
            isSelected = Box().Contains(finger);
    }
    lastFinger = finger;
}

void MemoryProfilerView::Place() {
    Engine::Rectangle& rectangle = label->GetRectangle();
    const float pixelsPerUnit = rectangle.GetCanvas()->Scale();
    const Rect box = Box();
    rectangle.SetAnchoredPosition(Vec2{box.x, -box.y} / pixelsPerUnit);
    rectangle.SetSize(box.Size() / pixelsPerUnit);
    label->style.size = FontSize() / pixelsPerUnit;
}

} // namespace DevOverlay::UI
