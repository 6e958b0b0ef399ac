#pragma once

#include "Hand.h"
#include "clubs/sport_water/SportClubTutorial.h"
#include "clubs/sport_water/sport/lesson/SetDollInLocation.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "framework/audio/AudioController.h"
#include "location/core/scene/ClubLessons.h"
#include "metagame/map/MapFinger.h"
#include "metagame/tutorials/IdleHint.h"

namespace Location::SportClub {

using Engine::Screen, ::Game::Tutorial::Step, ::Game::Tutorial::TutorialBase;
using enum SetDollInLocation::Task;
namespace Preferences = Engine::Preferences;

constexpr int firstSteps = 5, allSteps = firstSteps + StartGame + 1;

/// Takes the map's lesson and those of the sport club. She can't read: all she does is what the hand shows
/// her.
class Pupil {
public:
    explicit Pupil(Engine::Play& game) : Pupil(game, Engine::Hand(game)) {}
    Pupil(Engine::Play& game, Engine::Hand hand) : game(game), hand(std::move(hand)) {}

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

    /// Follows the hand once.
    void DoAsShown() {
        const Step step = CurrentStep();
        const Vec2 from = Shown(*step.Point);
        if (OnScreen(from) != from) { // only at the last drag may she have pulled the picture away
            EXPECT_EQ(Progress(), firstSteps + PutOnEntrance) << "the hand is out of view";
            return game.Drag({Size().x / 2, Size().y * 0.9f}, {Size().x - OnScreen(from).x, Size().y * 0.9f});
        }
        step.MoveTo ? CarryAsShown(from, *step.MoveToPoint) : hand.Tap(from);
    }

    /// What a hand shows who does nothing, whichever it is.
    static ::Game::Tutorial::IdleHint::Move Hint() {
        for (const auto& hint : World::FindAll<::Game::Tutorial::IdleHint>())
            if (hint->Shown().point) return hint->Shown();
        return {};
    }

    /// After the lessons she does nothing until a hand comes, and follows it, until `isTrue`.
    bool FollowHints(const std::function<bool()>& isTrue, double longest) {
        const double end = game.Played() + longest;
        while (game.RunUntil([&] { return isTrue() || Hint().point; }, end - game.Played())) {
            if (isTrue()) return true;
            game.Run(1);
            if (const auto way = Hint(); way.point) Follow(way);
        }
        return false;
    }

    void Follow(const ::Game::Tutorial::IdleHint::Move& way) {
        const Vec2 from = Engine::Spot(*way.point->object).screen;
        way.to ? CarryAsShown(from, *way.to) : hand.Tap(from);
    }

    static bool IsHeard(const std::string& line) {
        return KOZ::AudioController::IsSoundPlaying(line, KOZ::StreamGroup::VOICE);
    }

    /// She waits until she has been told and shown what to do, and first tries something else. Once a step.
    void LookForHelp() {
        if (!game.RunUntil([] { return Lesson().InStep(); }, 15)) return;
        const Step step = CurrentStep();
        if (std::exchange(lastLine, step.Line) == step.Line) return;
        SCOPED_TRACE(step.Line);
        EXPECT_TRUE(game.RunUntil([&] { return IsHeard(step.Line); }, 15)) << "nobody says what to do";
        EXPECT_TRUE(game.RunUntil([] { return Lesson().GetFinger()->IsShown(); }, 25)) << "no hand";
        game.Run(0.6);
        if (step.NeedFade || Progress() >= firstSteps) EXPECT_TRUE(IsAnsweredBeside(*step.Point));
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
    void CarryAsShown(Vec2 from, const Transform& to) {
        hand.Press(from);
        Vec2 finger = from;
        for (int frame = 0; frame < 90; ++frame) hand.Steer(finger += (OnScreen(Shown(to)) - finger) * 0.15f);
        hand.Release();
    }

    static TutorialBase& Lesson() {
        if (const auto map = World::Find<Map::MapFinger>()) return *map;
        if (Preferences::Has(ClubLessons::makingADoll)) return *World::Find<SetDollInLocation>();
        return *World::Find<SportClubTutorial>();
    }

    static Step CurrentStep() { return Lesson().steps.at(size_t(Lesson().CurrentStepIndex())); }

    /// Taps in the other half of the screen: what is wanted hops, and the hand begins its move anew.
    bool IsAnsweredBeside(const Transform& wanted) {
        const auto move = [] { return Lesson().GetFinger()->skeleton->GetAnimations().Current(0); };
        const auto before = move();
        game.Tap({Size().x * (Shown(wanted).x < Size().x / 2 ? 0.8f : 0.2f), Size().y * 0.45f});
        const bool beginsAnew = move() != before;
        const float size = wanted.WorldScale().x;
        return game.RunUntil([&] { return std::abs(wanted.WorldScale().x / size - 1) > 0.04f; }, 0.4) &&
               beginsAnew;
    }

    Engine::Play& game;
    Engine::Hand hand;
    std::string lastLine;
};

} // namespace Location::SportClub
