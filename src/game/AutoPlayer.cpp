#include "game/AutoPlayer.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"

using namespace Engine;

Vec2 AutoPlayer::SomePlace() { return {float(Between(0, Screen::width)), float(Between(0, Screen::height))}; }

void AutoPlayer::Play() {
    for (Hand& hand : hands) Play(hand);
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
    if (Between(0, 3) > 0) hand.at = SomePlace(); // else the same place again
    bool isTap = Between(0, 1) == 0;
    hand.frames = isTap ? Between(1, 6) : Between(10, 90);
    hand.step = isTap ? Vec2{} : (SomePlace() - hand.at) / float(hand.frames);
    hand.isDown = true;
    Fingers::Press(hand.finger, hand.at);
}
