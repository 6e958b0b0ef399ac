#include "metagame/tutorials/IdleHint.h"

#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "foundation/widgets/AskPanel.h"
#include "metagame/finger_hints/FingerManager.h"

namespace Game::Tutorial {

using KOZ_Tutorials::FingerManager;

COMPONENT(IdleHint, Component)

constexpr float dragTime = 1.5f; // s
constexpr int patientTries = 2;
constexpr int playsAlone = 6;   // touches of her own, after which she is left alone with a puzzle
constexpr float timeAlone = 15; // s that she may think then
constexpr int takenBack = 2;    // of them by one that follows the hand: who thinks may come to the same
constexpr float lateness = 1;   // s; a small child still goes where the hand was so long ago
constexpr float aside = 0.12f;  // of the screen's height; so far from there she may touch
constexpr float offItsWay = 2;  // times its scale, in units; a thing that only hops stays nearer

/// A thumb that holds the tablet stirs a little, too.
static bool IsTouch(const Engine::Finger& finger) {
    using enum Engine::Finger::Phase;
    return finger.phase == Down || finger.phase == Up || (finger.phase == Moved && finger.hasMoved);
}

bool IdleHint::IsTouched() { return std::ranges::any_of(Engine::Fingers::All(), IsTouch); }

/// Small children also tap between the things, and a thumb of theirs may lie on one.
static bool HasTaken(const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    return IsTouch(finger) && event && (event->pressed || event->dragged);
}

static bool IsNear(const Engine::Finger& finger, const Transform& point, int layer) {
    return std::ranges::any_of(Engine::Camera::All(), [&](const Engine::Camera* camera) {
        const float way = Distance(finger.position, Vec2(camera->WorldToScreen(point.Position())));
        return camera->sees.Has(layer) && way <= aside * camera->PixelHeight();
    });
}

/// Also what is in vain so far: a drag begins like a tap.
void IdleHint::CountTouches() {
    const bool isRecent = pointing && pointing->lastPoint && Time::Now() - pointing->lastSeen <= lateness;
    for (const Engine::Finger& finger : Engine::Fingers::All()) {
        if (finger.phase != Engine::Finger::Phase::Down) continue;
        if (isVainSoFar) ownTouches = 0; // so it was to its end
        isVainSoFar = false;
        if (!isRecent || !IsNear(finger, *pointing->lastPoint, pointing->object->layer)) {
            followed = 0;
            // Who tries colours and tools has not used any yet.
            isVainSoFar = !Engine::PointerDispatcher::IsFingerOverUi(finger.id);
        } else if (std::exchange(followedAt, pointing->lastSeen) != pointing->lastSeen) {
            ++followed; // once: small hands tap twice
            ownTouches = std::max(ownTouches - takenBack, 0);
        }
    }
}

void IdleHint::CountOwn() {
    if (std::exchange(isVainSoFar, false)) ownTouches = std::min(ownTouches + 1, playsAlone);
}

float IdleHint::Patience() const {
    if (IsFollowed()) return followerPatience;
    return isPuzzle && ownTouches == playsAlone && !isVainSoFar ? timeAlone : patience;
}

bool IdleHint::Counts(const Engine::Finger& finger) const {
    if (!IsInVain) return IsTouch(finger);
    return finger.IsOver() ? playing.contains(finger.id) : IsTouch(finger) && !IsInVain(finger);
}

bool IdleHint::IsPlaying() {
    bool isPlaying = hasKeys && Engine::Keys::IsAnyHeld();
    for (const Engine::Finger& finger : Engine::Fingers::All()) {
        const bool counts = Counts(finger);
        isPlaying |= counts;
        if (finger.IsOver())
            playing.erase(finger.id);
        else if (counts)
            playing.insert(finger.id);
    }
    return isPlaying;
}

void IdleHint::Insist(bool does) {
    insists = does;
    vainTries = 0;
}

void IdleHint::CountVainTry() {
    if (!IsShown() || !wish.Take()) return;
    ownTouches = 0;
    if (++vainTries >= patientTries) insists = true;
}

void IdleHint::OnShown() {
    Restart();
    playing.clear();
    heard = {};
}

void IdleHint::OnFrame() {
    const bool isAsked = RurerEdar::MusicVideo::AskPanel::IsAnyShowing();
    if (shown.point) lastPoint = shown.point, lastSeen = Time::Now();
    CountTouches();
    Heard().Listen(patience);
    if (IsPlaying() || isAsked) {
        idle = untouched = 0;
        if (std::ranges::any_of(Engine::Fingers::All(), HasTaken)) CountOwn();
    }
    untouched += Time::Delta();
    idle += Time::Delta();
    const bool isOtherHint = pointing && pointing.Get() != this && pointing->hand;
    const bool isAnotherPointing =
        isOtherHint || FingerManager::IsAnyShown(hand ? hand->GetFinger() : nullptr);
    if (isAnotherPointing) {
        idle = 0;
        if (speaksForOthers && untouched >= patience) Speak(Choose ? Choose() : move);
    }
    const bool givesWay = isOtherHint ? pointing->insists : isAnotherPointing; // to a lesson
    if (isAsked || (insists ? givesWay : idle < Patience())) return Hide();
    Show(Choose ? Choose() : move);
    if (shown.point) Speak(shown);
}

void IdleHint::Show(Move wanted) {
    if (wanted.point && !wanted.point->object->IsShown()) wanted = {};
    if (wanted == shown && !IsOffItsWay()) return;
    shown = wanted;
    if (!shown.point) return hand.reset();
    if (shown.to) {
        way = {shown.point->Position(), shown.to->Position()};
        hand.emplace(KOZ_Tutorials::DragNDrop(way[0], way[1], dragTime).SetLoops(-1)).Play();
    } else {
        KOZ_Tutorials::KeepTapping(hand, shown.point);
    }
    pointing = this;
    hand->GetFinger()->SetScale(fingerScale);
    hand->GetFinger()->SetFingerLayer(object->layer);
}

bool IdleHint::IsOffItsWay() const {
    const auto isOff = [this](Vec3 end, const Transform& thing) {
        return Distance(end, thing.Position()) > offItsWay * fingerScale;
    };
    return shown.point && shown.to && (isOff(way[0], *shown.point) || isOff(way[1], *shown.to));
}

void IdleHint::Speak(const Move& due) {
    const std::string& wanted = due.line.empty() ? line : due.line;
    if (!wanted.empty()) Heard().Say(wanted, patience);
}

} // namespace Game::Tutorial
