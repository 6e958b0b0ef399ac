#pragma once

#include "characters/looks/Fliper.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/sport/hoops/field/Hoop.h"

#include <deque>

namespace Game::SportClub::Hoops::Scripts {

/// The three moves of one kind of jump.
struct JumpAnimationData {
    std::string JumpStart, JumpFly, JumpEnd;
    FIELDS(JumpStart, JumpFly, JumpEnd)
};

/// A doll in the race, the player's or the opponent.
class Character : public Component, public IEntity {
public:
    void Initialize(const MiniGames::Contestant& who, Entities entity, bool withJumpSound);
    /// She walks there; `speed` in units/s.
    void MoveTo(Vec3 position, float speed, Callback<> callback);
    /// After the jumps that she has still to do. `callback` comes when she has landed.
    void JumpTo(Ref<Hoop> hoop, Callback<> callback = {});
    void ActivateFunAnimation() { ActivateNextAnimation(funAnimationName); }
    void ActivateSadAnimation() { ActivateNextAnimation(sadAnimationName); }
    /// Loops it from now on. A jump that is under way ends first, and counts; those that wait are dropped.
    void ActivateNextAnimation(const std::string& animationName);

    /// Hoops that she has landed in.
    int Score() const { return score; }
    /// With those that she is still to land in.
    int ScoreToCome() const { return score + int(jumps.size()); }
    Entities Identifier() const override { return identifier; }
    std::string Name() const { return contestant.Name(); }

private:
    struct Jump {
        Ref<Hoop> hoop;
        Callback<> callback;
    };

    Steps JumpRoutine(Jump jump);
    Ref<Engine::TrackEntry> PlayJumpMove(const std::string& name);

    std::string sadAnimationName = "sad", funAnimationName = "joy_1", animationAfterJump = "idle_1";
    Ref<Engine::WorldSkeleton> skeletonAnimation;
    Ref<::Game::Scripts::CharactersModule::Fliper> fliper;
    float jumpTimeScale = 2;
    std::vector<JumpAnimationData> jumpAnimationData;
    std::vector<std::string> jumpSounds{"SFX_color_jump_1", "SFX_color_jump_2", "SFX_color_jump_3"};

    MiniGames::Contestant contestant;
    Entities identifier = Entities::Player;
    bool isPlayJumpSound = false;
    std::deque<Jump> jumps; ///< the first is under way
    int score = 0;
    FIELDS(sadAnimationName, funAnimationName, skeletonAnimation, fliper, jumpTimeScale, jumpAnimationData,
           jumpSounds)
};

} // namespace Game::SportClub::Hoops::Scripts
