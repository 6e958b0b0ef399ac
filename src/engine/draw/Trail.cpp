#include "engine/draw/Trail.h"

#include <ranges>

namespace Engine {

COMPONENT(Trail, Line)

void Trail::StartAt(Vec2 point) {
    marks = {{point}};
    points.clear();
}

void Trail::OnLateFrame() {
    for (Mark& mark : marks) mark.age += Time::Delta();
    std::erase_if(marks, [this](const Mark& mark) { return mark.age > time; });
    const Vec2 here = transform->Position();
    if (marks.empty() || Distance(marks.back().at, here) >= minDistance) marks.push_back({here});

    points.clear();
    if (marks.back().at != here) points.push_back({});
    for (const Mark& mark : marks | std::views::reverse) points.push_back(transform->ToLocal(mark.at));
}

} // namespace Engine
