#pragma once

#include "Play.h"
#include "minigames/water/slide/race/Character.h"

namespace Game::WaterSlide {

/// Open water that flows to the right, with two racers whom the test steers. "Player" is at 0, 0 and on her
/// way; "Rival" waits far below. `things` are further objects of the scene.
class Lane : public Engine::Play {
public:
    struct Input : Engine::Tracked, IInputSystem {
        Vec2 direction;
        Vec2 Direction() const override { return direction; }
    };
    Input playerInput, rivalInput;

    explicit Lane(std::string_view things = R"("Nothing": {})")
        : Play(Text(R"({ "namespace": "Game.WaterSlide", "Ear": { "FxSoundPlayer": {} },
                         "Player": { "template": "WaterSlide/Racer" },
                         "Rival": { "template": "WaterSlide/Racer", "at": [0, -30] }, )",
                    things, "}")) {
        const auto doll = MiniGames::Contestant::Master(Scripts::CharactersModule::Character::Lina);
        const auto right = std::make_shared<ConstantMovementDirectionCalculation>(Vec2(1, 0));
        Her<Character>().Initialize(
            {Entity::Player, doll, &playerInput, right, true, true, Layers::Player()});
        Get<Character>("Rival").Initialize(
            {Entity::Enemy, doll, &rivalInput, right, false, false, Layers::Enemy()});
        Her<Character>().BeginMovement();
    }

    template <class T> T& Her() const { return Get<T>("Player"); }
    Vec2 At(const char* name) const { return (*this)[name].transform->Position(); }
    Vec2 Velocity() const { return Her<Engine::Body>().Velocity(); }
    template <class State> bool IsIn() const { return Her<AnimationStateMachine>().IsIn<State>(); }
    bool RunTo(float x) {
        return RunUntil([&] { return At("Player").x >= x; });
    }
    /// The rival goes her way instead.
    void SwapRacers() {
        Her<Rigidbody2DVelocityMovement>().isMovementAllowed = false;
        Her<Transform>().SetPosition({0, -30});
        Get<Transform>("Rival").SetPosition({});
        Get<Character>("Rival").BeginMovement();
    }
};

} // namespace Game::WaterSlide
