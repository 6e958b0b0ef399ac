/*
 * Turns chance into touches, frame by frame. The thumb and the two hands count down their frames
 * and then change between lying and lifted. The thumb goes its own way, but the hands rest during
 * an errand, because that moves finger 1 too; for the same reason an errand begins only while both
 * are up.
 */
#include "game/AutoPlayer.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/physics/Collider.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScreenPlace.h"

using namespace Engine;

constexpr float cornerSize = 0.22f; // of the screen's height: the top left corner, with the way out
constexpr int cornerOdds = 30;      // one touch in so many that aim there is made
constexpr int errandOdds = 3;       // one errand for so many touches

static bool IsInCorner(Vec2 at) {
    const float size = cornerSize * float(Screen::height);
    // Heights count from the bottom: on a screen 1000 high the corner is x below 220 and y above
    // 780.
    return at.x < size && at.y > float(Screen::height) - size;
}

Vec2 AutoPlayer::SomePlace() {
    const Rect screen{0, 0, float(Screen::width), float(Screen::height)};
    std::vector<Vec2> things;
    auto add = [&](const Component& component) {
        std::optional<Vec2> place = ScreenPlaceOf(*component.object);
        if (place && screen.Contains(*place)) things.push_back(*place);
    };
    // Two times in three a thing is looked for; otherwise, or when none is on the screen, it is a
    // random point.
    if (Between(0, 2) > 0) {
        for (const Ref<Control>& control : World::FindAll<Control>()) add(*control);
        for (const Ref<Collider>& collider : World::FindAll<Collider>()) add(*collider);
    }
    if (!things.empty()) return things[size_t(Between(0, int(things.size()) - 1))];
    return {float(Between(0, Screen::width)), float(Between(0, Screen::height))};
}

void AutoPlayer::Play() {
    HoldTablet();
    if (errands.IsBusy()) return;
    for (Hand& hand : hands) {
        Play(hand);
        // The first hand may just have begun an errand, and the second must not press into it.
        if (errands.IsBusy()) return;
    }
}

void AutoPlayer::HoldTablet() {
    if (--thumb.frames > 0) return;
    if (thumb.isDown) {
        Fingers::Release(thumb.finger, thumb.at);
        thumb.frames = Between(60, 300);
    } else {
        thumb.at = SomePlace();
        // The count stays used up, so another place is tried in the next frame.
        if (IsInCorner(thumb.at) && Between(1, cornerOdds) > 1) return;
        Fingers::Press(thumb.finger, thumb.at);
        thumb.frames = Between(120, 1200);
    }
    thumb.isDown = !thumb.isDown;
}

void AutoPlayer::Play(Hand& hand) {
    if (hand.isDown) {
        hand.at += hand.step;
        if (--hand.frames > 0) return Fingers::Move(hand.finger, hand.at);
        Fingers::Release(hand.finger, hand.at);
        hand.isDown = false;
        hand.frames = Between(1, hand.finger == 1 ? 30 : 240); // the second finger comes now and then
        return;
    }
    if (--hand.frames > 0) return;
    const bool areFree = std::ranges::none_of(hands, &Hand::isDown);
    if (areFree && Between(1, errandOdds) == 1 && errands.Begin()) return;
    if (Between(0, 3) > 0) hand.at = SomePlace(); // else the same place again
    if (IsInCorner(hand.at) && Between(1, cornerOdds) > 1) {
        hand.at = SomePlace();
        return;
    }
    bool isTap = Between(0, 1) == 0;
    hand.frames = isTap ? Between(1, 6) : Between(10, 90);
    // A drag of 300 pixels in 30 frames moves 10 a frame. The last step is taken in the frame that
    // lifts the finger, so it ends on its goal.
    hand.step = isTap ? Vec2{} : (SomePlace() - hand.at) / float(hand.frames);
    hand.isDown = true;
    Fingers::Press(hand.finger, hand.at);
}
