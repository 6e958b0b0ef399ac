#include "metagame/tutorials/HandWay.h"

#include "engine/draw/Camera.h"
#include "location/core/Aim.h"
#include "location/core/LocationController.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"

namespace Game::Tutorial {

using Engine::Camera;
namespace Aim = Location::Aim;

constexpr float pullLength = 7, pullHeight = 1.8f; // units; of the view's lower edge
constexpr float asShown = 0.5f;                    // of that length: a pull in which she follows the hand
constexpr float fromEnd = 1;                       // units; no doll comes so near to a club's end
constexpr float border = 3;                        // units; what is held there pulls the view along
constexpr float atEnd = 0.1f;                      // units that it can go on: it stands still there
constexpr Vec3 head{0, 5}, feet{0, 0.9f};          // in a doll's own measure
constexpr float drift = 1.5f;    // units that the river carries her on until a small finger comes
constexpr float shortest = 1.7f; // units that it leads her: less does not look like a way

float HandWay::Away(const Component& place) {
    return place.transform->Position().x - Camera::Main()->View().Center().x;
}

bool HandWay::IsNear(const Component& thing) { return std::abs(Away(thing)) < Camera::Main()->View().width; }

/// So far can the view go on of these units.
static float Possible(float way) {
    const Vec3 at = Camera::Main()->transform->LocalPosition();
    return Location::LocationController::CameraArea().Clamp(at + Vec3{way, 0}).x - at.x;
}

bool HandWay::IsInView(const Component& thing) {
    const float away = Away(thing), beyond = std::abs(away) - (Camera::Main()->View().width / 2 - border);
    if (beyond <= 0) return true;
    return std::abs(Possible(std::copysign(border, away))) < atEnd && beyond < border - fromEnd;
}

// ---- pulling the view ----

std::optional<HandWay> HandWay::Pull(float length) {
    const Camera& camera = *Camera::Main();
    const Rect view = camera.View();
    const Vec3 way{std::clamp(length, -pullLength, pullLength), 0};
    const auto start =
        Aim::AtNothing(camera.WorldToScreen(Vec3{view.Center().x, view.Min().y + pullHeight} + way / 2));
    if (!start) return std::nullopt;
    const Vec3 from = camera.ScreenToWorld(*start);
    return HandWay{.from = from, .to = from - way, .pull = way.x, .view = view.Center().x};
}

std::optional<HandWay> HandWay::Tap(const Transform& button) {
    return Camera::Main()->View().Contains(button.Position()) ? HandWay() : Pull(Away(button));
}

bool HandWay::IsPulled() const {
    return pull != 0 && (Camera::Main()->View().Center().x - view) / pull > asShown;
}

// ---- carrying something ----

/// Where the hand may take it, the best first; none: in its middle. A doll who stands right before the place
/// is taken by her head or feet, or there is no way to be seen. A small child's finger lands beside that, and
/// shall not tear away what she holds.
static std::vector<std::optional<Vec2>> GripsOn(const Location::Activity& carried) {
    const auto doll = carried.Get<Location::PersonageController>();
    if (!doll) return {std::nullopt};
    std::array ends{doll->transform->ToWorld(head), doll->transform->ToWorld(feet)};
    const auto held = doll->takerComponent->TryToFindActivity();
    if (!held) return {std::nullopt, ends[0], ends[1]};
    std::ranges::sort(ends, std::greater(),
                      [&](Vec3 end) { return Distance(end, held->transform->Position()); });
    return {ends[0], ends[1]};
}

static bool IsAfloat(const Location::Activity& carried) {
    const auto doll = carried.Get<Location::PersonageActivity>();
    return doll && doll->currentTaker && doll->currentTaker->takerType == TakerType::WATER_LONG_POOL;
}

static std::optional<HandWay> Carry(const Location::Activity& carried, const Location::ActivityTaker& place) {
    const Camera& camera = *Camera::Main();
    auto end = Aim::ToDrop(carried, place);
    const bool isTaken = bool(end);
    if (!end && !HandWay::IsInView(place))
        end = Aim::ToTravel(place.transform->Position()); // there it takes the view along
    if (!end) return std::nullopt;
    const Vec3 to = camera.ScreenToWorld(*end);
    std::optional<HandWay> shortWay;
    for (const auto& grip : GripsOn(carried)) {
        const auto start = Aim::At(*carried.object, grip);
        if (!start) break;
        Vec3 from = camera.ScreenToWorld(*start);
        const bool isAfloat = IsAfloat(carried);
        if (isAfloat) from.x += drift;
        const HandWay way{.from = from,
                          .to = to,
                          .carried = &carried,
                          .place = isTaken ? &place : nullptr,
                          .isAfloat = isAfloat};
        if (Distance(from, to) > shortest) return way;
        if (!shortWay) shortWay = way;
    }
    const auto doll = carried.Get<Location::PersonageController>();
    return doll && doll->StandsWithThing() ? shortWay : std::nullopt; // better than none for good
}

bool HandWay::IsMissed() const {
    if (!carried || Location::TouchChecker::touchedObject == carried->object) return false; // she does it
    const auto touches = World::Find<Location::TouchChecker>();
    if (place && touches->PlaceAt(to, *carried) != place) return true;
    if (!isAfloat) return touches->ThingAt(from) != carried->object;
    const float past = carried->transform->Position().x - from.x;
    return past > drift || past < -2 * drift; // at its end, the river takes her back to its beginning
}

std::optional<HandWay> HandWay::InView(const Activity& carried, const Place& place) {
    return IsInView(place) ? Along(carried, place) : std::nullopt;
}

std::optional<HandWay> HandWay::Along(const Activity& carried, const Place& place) {
    return IsInView(carried) ? Carry(carried, place) : std::nullopt;
}

std::optional<HandWay> HandWay::FromAfar(const Activity& carried, const Place& place) {
    const float width = Camera::Main()->View().width, start = Away(carried), end = Away(place);
    if (IsInView(carried) && IsInView(place)) return std::nullopt;
    if (std::abs(end - start) > width) return IsInView(carried) ? Carry(carried, place) : Pull(start);
    // The place comes as near as what is carried there stays in view.
    const float room = width / 2 - border - atEnd; // no pull is quite exact
    const float way = Possible(std::clamp((start + end) / 2, start - room, start + room));
    return std::abs(way) > shortest ? Pull(way) : Carry(carried, place);
}

} // namespace Game::Tutorial
