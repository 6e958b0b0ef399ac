#include "Hand.h"

#include "engine/device/Screen.h"

namespace Engine {

Hand Hand::Clumsy(Play& game, int seed) {
    Hand hand(game);
    hand.late = 0.5;
    hand.off = 40;
    hand.chance.seed(seed);
    return hand;
}

void Hand::Tap(Spot at) {
    Hesitate();
    game.Tap(Beside(at));
}

void Hand::Drag(Spot from, Spot to) {
    Hesitate();
    const Vec2 start = Beside(from);
    ChooseSlip();
    game.Drag(start, Beside(to));
}

void Hand::Press(Spot at) {
    Hesitate();
    game.Press(Beside(at));
}

void Hand::Release() {
    game.Run(late - double(toSteer.size()) / game.StepsPerSecond());
    for (Vec2 to : std::exchange(toSteer, {})) game.Move(to);
    game.Release();
}

void Hand::Steer(Spot to) {
    toSteer.push_back(Beside(to));
    if (double(toSteer.size()) <= late * game.StepsPerSecond()) return game.Frame();
    game.Move(toSteer.front());
    toSteer.pop_front();
}

void Hand::Hesitate() {
    game.Run(late);
    ChooseSlip();
}

void Hand::ChooseSlip() {
    const float angle = Radians(std::uniform_real_distribution<float>(0, 360)(chance));
    slip = Vec2(std::cos(angle), std::sin(angle)) * off;
}

/// It stays on the screen.
Vec2 Hand::Beside(Spot meant) const {
    const Vec2 at = meant.screen + slip;
    return {std::clamp(at.x, 0.f, float(Screen::width - 1)),
            std::clamp(at.y, 0.f, float(Screen::height - 1))};
}

} // namespace Engine
