#pragma once

#include "Play.h"
#include "clubs/sport_water/SportClubTutorial.h"
#include "clubs/sport_water/sport/lesson/SetDollInLocation.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "location/core/scene/ClubLessons.h"

namespace Location::SportClub {

using Engine::Screen, ::Game::Tutorial::Step, ::Game::Tutorial::TutorialBase;
using enum SetDollInLocation::Task;
namespace Preferences = Engine::Preferences;

constexpr int firstSteps = 5, allSteps = firstSteps + StartGame + 1;

/// Takes the sport club's two lessons. She can't read: all she does is what the hand shows her.
class Pupil {
public:
    explicit Pupil(Engine::Play& game) : game(game) {}

    /// How many steps of both lessons lie behind her.
    static int Progress() {
        if (Preferences::Has(ClubLessons::playingWithHer)) return allSteps;
        return Lesson().CurrentStepIndex() + (Preferences::Has(ClubLessons::makingADoll) ? firstSteps : 0);
    }

    /// False when the hand does not come, or doing as it shows leads no further.
    bool Learn(int until = allSteps, const std::function<void()>& betweenSteps = [] {}) {
        for (int tries = 0; Progress() < until; ++tries) {
            if (tries > 3 * allSteps) return false;
            betweenSteps();
            if (!game.RunUntil([&] { return Progress() >= until || Lesson().InStep(); }, 15)) return false;
            const int before = Progress();
            game.Run(1);
            if (Progress() == before && before < until && Lesson().InStep()) DoAsShown();
        }
        return true;
    }

protected:
    static Vec2 Size() { return Vec2(float(Screen::width), float(Screen::height)); }
    static Vec2 Shown(const Transform& point) {
        return Engine::Camera::Main()->WorldToScreen(point.Position());
    }
    /// A hand that leaves the picture is followed as far as the edge.
    static Vec2 OnScreen(Vec2 at) {
        return {std::clamp(at.x, 20.f, Size().x - 20), std::clamp(at.y, 20.f, Size().y - 20)};
    }

private:
    static TutorialBase& Lesson() {
        if (Preferences::Has(ClubLessons::makingADoll)) return *World::Find<SetDollInLocation>();
        return *World::Find<SportClubTutorial>();
    }

    void DoAsShown() {
        const Step step = Lesson().steps.at(size_t(Lesson().CurrentStepIndex()));
        const Vec2 from = Shown(*step.Point);
        if (OnScreen(from) != from) { // only at the last drag may she have pulled the picture away
            EXPECT_EQ(Progress(), firstSteps + PutOnEntrance) << "the hand is out of view";
            return game.Drag({Size().x / 2, Size().y * 0.9f}, {Size().x - OnScreen(from).x, Size().y * 0.9f});
        }
        if (!step.MoveTo) return game.Tap(from);
        game.Press(from);
        for (int frame = 0; frame < 90; ++frame) {
            const Vec2 finger = Engine::Fingers::Find(1)->position;
            game.Move(finger + (OnScreen(Shown(*step.MoveToPoint)) - finger) * 0.15f);
        }
        game.Release();
    }

    Engine::Play& game;
};

} // namespace Location::SportClub
