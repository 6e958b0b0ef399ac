#include "engine/input/Fingers.h"

#include "engine/device/Screen.h"

#include <deque>
#include <set>

namespace Engine {

constexpr float wobble = 2.5f;      // mm
constexpr float slip = 8;           // mm; so far the hand that holds the tablet moves without meaning it
constexpr float restingTime = 0.5f; // s without a move; from then on it may be the hand that holds the tablet
constexpr float holdingTime = 4;    // s without a move; then it was that hand
constexpr float pullingSpeed = 50;  // mm/s; a finger that only presses slides more slowly
constexpr float speedMemory = 0.07f; // s over which the speed is taken
constexpr double atOnce = 0.05;      // s in which the fingers of a flat hand come
constexpr float fingertips = 13;     // mm; two that tap one thing lie closer than a flat hand's
constexpr float handSpan = 75;       // mm, of a small child

namespace {

struct Report {
    int id;
    Finger::Phase phase;
    Vec2 position;
    bool isLost = false, isSlap = false; // when it leaves
};

/// A finger that has just come down, perhaps with others of its hand.
struct Newcomer {
    int finger;
    Vec2 place;
    bool isBeside; // another one, as when two tap together
    double came = Time::Real();
};

/// Where a finger lies, and for how long it has been there.
struct Place {
    Vec2 lying;
    double came = Time::Real(), moved = 0; // the latter once it has
    float seconds = 0;
    bool hasPaused = false; // it was set aside, but had moved before: no thumb, but one that plays
    Vec2 velocity;          // pixels/s
    bool hasPulled = false;
};

std::vector<Finger> fingers, acting;
std::map<int, Place> places; // by finger
bool makesRoom = false;      // somebody was set aside in this frame; who comes down waits for the next one
bool firstLeaves = false;    // in this frame; the same
std::deque<Report> reports;
bool isAnyWaiting = false; // to come down
std::vector<Newcomer> newcomers;
std::set<int> lost, slapping; // whose leaving is about to be reported
Finger first;
bool hasFirst = false; // also in the frame in which it leaves
bool takesSeveral = true;
Vec2 mousePosition{-1, -1};
float wheel = 0, wheelReported = 0;

std::vector<Finger>::iterator Seek(std::vector<Finger>& list, int id) {
    return std::ranges::find(list, id, &Finger::id);
}

/// What it lies on is nothing that it has tapped. A mouse holds no tablet.
bool HasHeldTheTablet(const Finger& finger) {
    return !finger.isMouse && places[finger.id].seconds > holdingTime;
}

/// Whoever only lies there makes room for a finger that comes.
void SetRestingAside() {
    for (Finger& finger : fingers) {
        if (finger.isResting || finger.IsOver() || places[finger.id].seconds < restingTime) continue;
        finger.isResting = makesRoom = true;
        places[finger.id].seconds = 0;
        places[finger.id].hasPaused = finger.hasMoved;
    }
}

/// Whether it has pulled since the last frame, on its way to where it leaves. That is a step like its others:
/// on a slow tablet it may be most of a quick pull.
bool StillPulls(const Finger& finger, Vec2 end) {
    const bool hasStepped = finger.delta != Vec2() || finger.position != end;
    return hasStepped && Distance(end, finger.pressed) > Fingers::Slip();
}

/// False when the report must wait for the next frame.
bool Take(const Report& report, std::set<int>& changed) {
    auto finger = Seek(fingers, report.id);
    bool isThere = finger != fingers.end() && !finger->IsOver();
    if (report.phase == Finger::Phase::Moved) {
        if (!isThere) return true;
        if (changed.contains(report.id) && finger->phase == Finger::Phase::Down) return false;
        finger->delta += report.position - finger->position;
        finger->position = report.position;
        finger->phase = Finger::Phase::Moved;
        return true;
    }
    if (isThere == (report.phase == Finger::Phase::Down)) return true; // down twice, or up without down
    if (report.phase == Finger::Phase::Up && StillPulls(*finger, report.position)) {
        finger->isLeaving = Take({report.id, Finger::Phase::Moved, report.position}, changed);
        return false;
    }
    if (!changed.insert(report.id).second) return false;
    if (report.phase == Finger::Phase::Down) {
        if (finger != fingers.end()) return false;
        SetRestingAside();
        if (makesRoom || firstLeaves) return false;
        if (!takesSeveral &&
            std::ranges::any_of(fingers, [](const Finger& f) { return !f.IsOver() && !f.isResting; }))
            return true;
        fingers.push_back({report.id, report.phase, report.position, {}, report.id == Fingers::mouse});
        fingers.back().pressed = report.position;
        places[report.id] = {report.position};
    } else {
        finger->delta += report.position - finger->position;
        finger->position = report.position;
        finger->phase = report.phase;
        finger->isResting |= report.isLost || HasHeldTheTablet(*finger);
        finger->isSlap = report.isSlap;
    }
    return true;
}

void FollowPull(Finger& finger, Place& place) {
    const float seconds = Time::RealDelta();
    if (seconds > 0)
        place.velocity = Mix(place.velocity, finger.delta / seconds, 1 - std::exp(-seconds / speedMemory));
    finger.farthest = std::max(finger.farthest, finger.Way());
    place.hasPulled = place.hasPulled || finger.farthest > Fingers::Slip() ||
                      place.velocity.Length() > pullingSpeed * Screen::pixelsPerMillimetre;
}

void FollowMoves() {
    for (Finger& finger : fingers) {
        Place& place = places[finger.id];
        FollowPull(finger, place);
        if (finger.phase != Finger::Phase::Down) place.seconds += Time::RealDelta();
        if (!finger.hasMoved && finger.Way() > Fingers::Wobble()) {
            finger.hasMoved = true;
            place.moved = Time::Real();
        }
        const bool isHolding = finger.isResting && place.seconds > restingTime; // else the two may yet pinch
        const float still = isHolding ? Fingers::Slip() : Fingers::Wobble();
        if (Distance(finger.position, place.lying) <= still) continue;
        place.lying = finger.position;
        place.seconds = 0;
        finger.isResting = false;
    }
}

/// Who came while another one played, and has only lain there since, does not hold that one up. A button
/// below it can still be clicked, so only `acting` leaves it out.
bool LiesBesideAPlayer(const Finger& finger) {
    const Place& place = places[finger.id];
    const auto playedBefore = [&](const Finger& other) {
        return other.hasMoved && !other.isResting && places[other.id].moved < place.came;
    };
    return place.seconds >= restingTime && finger.Way() <= Fingers::Slip() &&
           std::ranges::any_of(fingers, playedBefore);
}

void FollowActing() {
    static std::vector<Finger> before;
    before.swap(acting);
    acting.clear();
    for (Finger finger : fingers) {
        finger.isResting |= LiesBesideAPlayer(finger);
        const auto last = Seek(before, finger.id);
        if (finger.isResting && (last == before.end() || last->IsOver())) continue;
        if (finger.isResting) finger.phase = Finger::Phase::Up;
        acting.push_back(finger);
    }
}

/// It paused while a thumb came down, and plays on now that this one has made room; or it belongs to another
/// child, who plays already. A thumb that has slipped a little does neither.
bool PlaysOn(const Finger& finger) {
    const Place& place = places[finger.id];
    const bool isPulling = finger.farthest > Fingers::Slip() && place.seconds < restingTime;
    return !finger.IsOver() && (place.hasPaused || isPulling);
}

void FollowFirst() {
    const bool isFree = !hasFirst || first.IsOver();
    auto finger =
        isFree ? std::ranges::find(acting, Finger::Phase::Down, &Finger::phase) : Seek(acting, first.id);
    if (isFree && finger == acting.end()) finger = std::ranges::find_if(acting, PlaysOn);
    hasFirst = finger != acting.end();
    if (hasFirst) first = *finger;
}

void TakeReports() {
    std::set<int> changed, waiting;
    std::deque<Report> later;
    firstLeaves = hasFirst && !first.IsOver() && std::ranges::any_of(reports, [](const Report& report) {
                      return report.id == first.id && report.phase == Finger::Phase::Up;
                  });
    for (const Report& report : std::exchange(reports, {})) {
        if (waiting.contains(report.id) || !Take(report, changed)) {
            waiting.insert(report.id);
            later.push_back(report);
        }
    }
    reports = std::move(later);
}

/// Small children slap the glass. That presses no button, but paints and plays chords.
void FindFlatHand(int finger, Vec2 place) {
    const double earliest = Time::Real() - Time::RealDelta() - atOnce; // a frame may divide them
    std::erase_if(newcomers, [=](const Newcomer& one) { return one.came < earliest; });
    const auto isWithin = [=](float millimetres) {
        return [=](const Newcomer& one) {
            return Distance(one.place, place) <= millimetres * Screen::pixelsPerMillimetre;
        };
    };
    newcomers.push_back({finger, place, std::ranges::any_of(newcomers, isWithin(fingertips))});
    const auto count = std::ranges::count(newcomers, false, &Newcomer::isBeside);
    if (count < 3 || !std::ranges::all_of(newcomers, isWithin(handSpan))) return;
    for (const Newcomer& one : newcomers) slapping.insert(one.finger);
}

} // namespace

const std::vector<Finger>& Fingers::All() { return fingers; }
const std::vector<Finger>& Fingers::Acting() { return acting; }

const Finger* Fingers::Find(int id) {
    const auto finger = Seek(fingers, id);
    return finger == fingers.end() ? nullptr : &*finger;
}

bool Fingers::Holds(int id) {
    const Finger* finger = Find(id);
    return finger && !finger->isResting;
}

bool Fingers::IsAlone(int id) {
    return std::ranges::all_of(acting, [=](const Finger& finger) { return finger.id == id; });
}

bool Fingers::HasPulled(int id) {
    const auto place = places.find(id);
    return place != places.end() && place->second.hasPulled;
}

void Fingers::Carry(int id) {
    const Finger* finger = Find(id);
    if (finger && finger->farthest > Slip()) places[id].seconds = 0;
}

float Fingers::Wobble() { return wobble * Screen::pixelsPerMillimetre; }
float Fingers::Slip() { return slip * Screen::pixelsPerMillimetre; }

void Fingers::Press(int id, Vec2 position) {
    reports.push_back({id, Finger::Phase::Down, position});
    FindFlatHand(id, position);
}
void Fingers::Move(int id, Vec2 position) { reports.push_back({id, Finger::Phase::Moved, position}); }
void Fingers::Release(int id, Vec2 position) {
    reports.push_back({id, Finger::Phase::Up, position, lost.erase(id) > 0, slapping.erase(id) > 0});
    std::erase_if(newcomers, [=](const Newcomer& one) { return one.finger == id; });
}
void Fingers::Lose(int id) { lost.insert(id); }
void Fingers::ReleaseAll() {
    reports.clear(); // who is only about to come stays away
    lost.clear();
    slapping.clear();
    for (const Finger& finger : fingers) {
        Lose(finger.id);
        Release(finger.id, finger.position);
    }
}

void Fingers::TakeSeveral(bool on) { takesSeveral = on; }

Vec2 Fingers::MousePosition() { return mousePosition; }
void Fingers::SetMousePosition(Vec2 position) { mousePosition = position; }
float Fingers::Wheel() { return wheel; }
void Fingers::TurnWheel(float notches) { wheelReported += notches; }

void Fingers::BeginFrame() {
    wheel = std::exchange(wheelReported, 0.f);
    std::erase_if(fingers, [](const Finger& finger) { return finger.IsOver(); });
    std::erase_if(places, [](const auto& place) { return !Fingers::Find(place.first); });
    for (Finger& finger : fingers) {
        finger.phase = Finger::Phase::Still;
        finger.delta = {};
    }
    makesRoom = false;
    if (!reports.empty()) TakeReports();
    isAnyWaiting = std::ranges::count(reports, Finger::Phase::Down, &Report::phase) > 0;
    FollowMoves();
    FollowActing();
    FollowFirst();
}

bool Fingers::IsAnyWaiting() { return isAnyWaiting; }

void Fingers::Reset() {
    fingers.clear();
    acting.clear();
    places.clear();
    reports.clear();
    newcomers.clear();
    lost.clear();
    slapping.clear();
    isAnyWaiting = hasFirst = false;
    takesSeveral = true;
    mousePosition = {-1, -1};
    wheel = wheelReported = 0;
}

bool FirstFinger::IsPressed() { return hasFirst && first.phase == Finger::Phase::Down; }
bool FirstFinger::IsHeld() { return hasFirst && !first.IsOver(); }
bool FirstFinger::IsReleased() { return hasFirst && first.IsOver(); }
bool FirstFinger::IsLifted() { return IsReleased() && first.MayClick(); }
bool FirstFinger::IsTap() { return hasFirst && first.IsTap(); }
bool FirstFinger::IsLeaving() { return hasFirst && first.isLeaving && !first.IsOver(); }
bool FirstFinger::HasMoved() { return hasFirst && first.hasMoved; }
bool FirstFinger::HasSlipped() { return hasFirst && first.Way() > Fingers::Slip(); }
bool FirstFinger::HasPulled() { return hasFirst && Fingers::HasPulled(first.id); }
void FirstFinger::Carry(float way) {
    if (hasFirst && way > Fingers::Slip()) places[first.id].seconds = 0;
}
Vec2 FirstFinger::Position() { return first.position; }

namespace {
std::set<int> pressed, held, pressedReported, releasedReported;
std::string typed, typedReported;
bool isTextWanted = false;
Vec2 textPlace;
} // namespace

bool Keys::IsPressed(int key) { return pressed.contains(key); }
bool Keys::IsHeld(int key) { return held.contains(key); }
bool Keys::IsAnyHeld() { return !held.empty(); }

Vec2 Keys::Direction() {
    auto axis = [](int lower, int lowerLetter, int upper, int upperLetter) {
        return float(IsHeld(upper) || IsHeld(upperLetter)) - float(IsHeld(lower) || IsHeld(lowerLetter));
    };
    return {axis(left, 'a', right, 'd'), axis(down, 's', up, 'w')};
}

const std::string& Keys::Typed() { return typed; }
void Keys::Type(std::string_view text) { typedReported += text; }
void Keys::WantText(bool on, Vec2 place) {
    isTextWanted = on;
    textPlace = place;
}
bool Keys::IsTextWanted() { return isTextWanted; }
Vec2 Keys::TextPlace() { return textPlace; }

void Keys::Press(int key) { pressedReported.insert(key); }
void Keys::Release(int key) { releasedReported.insert(key); }

void Keys::Reset() {
    for (std::set<int>* keys : {&pressed, &held, &pressedReported, &releasedReported}) keys->clear();
    typed.clear();
    typedReported.clear();
    isTextWanted = false;
}

void Keys::BeginFrame() {
    typed.swap(typedReported);
    typedReported.clear();
    pressed.clear();
    for (int key : std::exchange(pressedReported, {}))
        if (held.insert(key).second) pressed.insert(key);
    for (int key : std::exchange(releasedReported, {})) {
        if (pressed.contains(key))
            releasedReported.insert(key); // a short press is still seen for a frame
        else
            held.erase(key);
    }
}

} // namespace Engine
