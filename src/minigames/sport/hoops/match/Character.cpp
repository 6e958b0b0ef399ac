#include "minigames/sport/hoops/match/Character.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "metagame/Names.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(Character, Component)

void Character::Initialize(const Contestant& who, Entities entity, bool withJumpSound) {
    contestant = who;
    contestant.Dress(*skeletonAnimation->object);
    fliper->Flip(*contestant.skin);
    skeletonAnimation->Play("idle_1", true);
    identifier = entity;
    isPlayJumpSound = withJumpSound;
}

void Character::MoveTo(Vec3 position, float speed, Callback<> callback) {
    skeletonAnimation->Play("walk", true);
    Tween::Move(transform, position, speed).BySpeed().Ease(Ease::Linear).Then(this, [this, callback] {
        skeletonAnimation->Play("idle_1", true);
        if (callback) callback();
    });
}

void Character::JumpTo(Ref<Hoop> hoop, Callback<> callback) {
    jumps.push_back({std::move(hoop), std::move(callback)});
    if (jumps.size() == 1) Start(JumpRoutine(jumps.front()));
}

Steps Character::JumpRoutine(Jump jump) {
    if (isPlayJumpSound) AudioController::PlaySound(EnumerableExtensions::GetRandomElement(jumpSounds));
    const JumpAnimationData moves = EnumerableExtensions::GetRandomElement(jumpAnimationData);
    co_await PlayJumpMove(moves.JumpStart)->Ended();

    const auto flight = PlayJumpMove(moves.JumpFly);
    Tween::Move(transform, jump.hoop->transform->Position(), flight->Duration() / jumpTimeScale)
        .Ease(Ease::Linear);
    co_await flight->Ended();
    co_await PlayJumpMove(moves.JumpEnd)->Ended();

    jump.hoop->HandleOnJumpCompleted(*this);
    skeletonAnimation->Play(animationAfterJump, true);
    ++score;
    jumps.pop_front();
    if (!jumps.empty()) Start(JumpRoutine(jumps.front()));
    if (jump.callback) jump.callback();
}

Ref<Engine::TrackEntry> Character::PlayJumpMove(const std::string& name) {
    const auto entry = skeletonAnimation->Play(name, false);
    entry->timeScale = jumpTimeScale;
    return entry;
}

void Character::ActivateNextAnimation(const std::string& animationName) {
    if (jumps.empty()) {
        skeletonAnimation->Play(animationName, true);
        return;
    }
    animationAfterJump = animationName;
    jumps.resize(1);
}

} // namespace Game::SportClub::Hoops::Scripts
