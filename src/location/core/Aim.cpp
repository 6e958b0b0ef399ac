#include "location/core/Aim.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/input/PointerHits.h"
#include "engine/physics/Physics.h"
#include "location/core/LocationController.h"
#include "location/core/TouchChecker.h"

namespace Location::Aim {

using Engine::Camera;
using Engine::Screen;

namespace {

constexpr float fineGrid = 0.25f, coarseGrid = 1; // units between the points that are tried
constexpr float reach = 8;                        // units about a thing within which it is looked for
constexpr float square = 2;                       // units; where nothing of it is, no point is tried
constexpr float overPanel = 1.8f; // units over the lowest ground; a doll let go below goes into the panel
constexpr Vec2 wellInView{5, 3};  // units from the edges of the view
constexpr Vec2 travelHold{0.47f, 0.2f}; // parts of the screen from its middle

using Test = std::function<bool(Vec2 point)>;

/// Those of a grid over this part of the world that are in view and pass the test.
std::vector<Vec2> Points(Rect part, float grid, const Test& isGood) {
    const Rect view = Camera::Main()->View();
    std::vector<Vec2> points;
    for (float y = std::max(part.y, view.y) + grid / 2; y < std::min(part.Max().y, view.Max().y); y += grid)
        for (float x = std::max(part.x, view.x) + grid / 2; x < std::min(part.Max().x, view.Max().x);
             x += grid)
            if (isGood({x, y})) points.push_back({x, y});
    return points;
}

std::optional<Vec2> NearestClearOfUi(std::vector<Vec2> points, Vec2 to) {
    std::ranges::stable_sort(points, {}, [&](Vec2 point) { return Distance(point, to); });
    for (Vec2 point : points) {
        const Vec2 screen = Camera::Main()->WorldToScreen(point);
        if (std::ranges::none_of(Engine::HitsAt(screen, Engine::Reach::Raycasters),
                                 &Engine::PointerHit::isUi))
            return screen;
    }
    return std::nullopt;
}

std::optional<Vec2> MiddleOf(const Object& thing, const Test& isOnIt, std::optional<Vec2> wanted = {}) {
    const Vec2 at = thing.transform->Position(), around{reach, reach};
    std::map<std::pair<int, int>, bool> squares;
    const auto isNear = [&](Vec2 point) {
        const Vec2 place{std::floor(point.x / square), std::floor(point.y / square)};
        const auto [found, isNew] = squares.try_emplace({int(place.x), int(place.y)});
        if (isNew)
            found->second = std::ranges::any_of(
                Engine::Physics::InBox((place + Vec2{0.5f, 0.5f}) * square, {square, square}),
                [&](const auto& part) { return &*part->object == &thing; });
        return found->second;
    };
    const std::vector<Vec2> points = Points(Rect::Between(at - around, at + around), fineGrid,
                                            [&](Vec2 point) { return isNear(point) && isOnIt(point); });
    Vec2 middle;
    for (Vec2 point : points) middle += point / float(points.size());
    return NearestClearOfUi(points, wanted.value_or(middle));
}

} // namespace

std::optional<Vec2> At(const Object& thing, std::optional<Vec2> wanted) {
    const auto touches = World::Find<TouchChecker>();
    return MiddleOf(thing, [&](Vec2 point) { return touches->ThingAt(point).Get() == &thing; }, wanted);
}

std::optional<Vec2> ToDrop(const Activity& carried, const ActivityTaker& place) {
    const auto touches = World::Find<TouchChecker>();
    const bool isDoll = carried.activityType == ActivityType::PERSONAGE;
    const float lowest = LocationController::PersonageArea().yMIN + overPanel;
    return MiddleOf(*place.object, [&](Vec2 point) {
        return (!isDoll || point.y > lowest) && touches->PlaceAt(point, carried).Get() == &place;
    });
}

std::optional<Vec2> AtNothing(Vec2 wanted) {
    const auto touches = World::Find<TouchChecker>();
    const Camera& camera = *Camera::Main();
    return NearestClearOfUi(
        Points(camera.View(), coarseGrid, [&](Vec2 point) { return !touches->ThingAt(point); }),
        camera.ScreenToWorld(wanted));
}

std::optional<Vec2> ToTravel(Vec2 point) {
    const Camera& camera = *Camera::Main();
    const Vec2 away = point - camera.View().Center(), near = camera.Size() / 2 - wellInView;
    const Vec2 room = LocationController::CameraArea().Clamp(point) - camera.transform->LocalPosition();
    const auto side = [](float away, float near, float room) {
        return std::abs(away) > near && std::abs(room) > fineGrid ? std::copysign(1.f, room) : 0.f;
    };
    const Vec2 way{side(away.x, near.x, room.x), side(away.y, near.y, room.y)};
    if (way == Vec2()) return std::nullopt;
    return Vec2((0.5f + way.x * travelHold.x) * float(Screen::width),
                (0.5f + way.y * travelHold.y) * float(Screen::height));
}

} // namespace Location::Aim
