#include "metagame/tutorials/IdleHint.h"

#include "engine/input/PointerDispatcher.h"
#include "foundation/widgets/AskPanel.h"
#include "metagame/finger_hints/FingerManager.h"

namespace Game::Tutorial {

using KOZ_Tutorials::FingerManager;

COMPONENT(IdleHint, Component)

constexpr float dragTime = 1.5f; // s
constexpr int patientTries = 2;
constexpr float timeAlone = 15; // s; who plays a puzzle by herself may think so long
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

float IdleHint::Patience() const {
    if (IsFollowed()) return followerPatience;
    return isPuzzle && follower.PlaysAlone() ? timeAlone : patience;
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
    follower.ForgetOwn();
    if (++vainTries >= patientTries) insists = true;
}

void IdleHint::OnShown() {
    Restart();
    playing.clear();
    heard = {};
}

void IdleHint::OnFrame() {
    const bool isAsked = RurerEdar::MusicVideo::AskPanel::IsAnyShowing();
    if (shown.point) Follower::See(*shown.point, object->layer);
    follower.Watch();
    Heard().Listen(patience);
    if (IsPlaying() || isAsked) {
        idle = untouched = 0;
        if (std::ranges::any_of(Engine::Fingers::All(), HasTaken)) follower.CountOwn();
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
