/*
 * Dresses a snake, starts its steering and takes it out of the game. `PlayerCollisions` sorts
 * contacts by tag and passes them to its snake: an active lifebuoy joins the tail, while an edge,
 * or a tail that cuts the snake, leads to `Hide`. That hides the tail with `GameOver` as its
 * callback, which raises `Finish`.
 */
#include "minigames/water/snake/snakes/BasePlayer.h"

#include "engine/physics/Body.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace ZudoZizo::Snake {

using Game::MiniGames::Contestant;

COMPONENT(BasePlayer, Component)
COMPONENT(PlayerCollisions, Component)

void BasePlayer::Initialize(Character who) {
    ActivateTail();
    ActivateSkin(who);
    ActivateMoving();
}

void BasePlayer::ActivateSkin(Character who) {
    character = who;
    const bool isAvatar = who == Character::Avatar;
    const Contestant contestant = isAvatar ? Contestant::Player() : Contestant::Master(who);
    contestant.Dress(*doll);
    name = isAvatar ? contestant.Name() : Engine::EnumName(who);
}

void BasePlayer::ActivateMoving() {
    // `movable` is empty until this runs, and `Stop` then has nothing to stop, so it may be called
    // on a snake that does not swim yet.
    movable = Get<IMoveble>();
    if (movable) movable->Init();
}

void BasePlayer::Stop() {
    if (movable) movable->Stop();
}

void BasePlayer::AddObjectToTail(Ref<Lifebuoy> lifebuoy) {
    tail->AddToTail(std::move(lifebuoy));
    AddtoTail.Raise();
}

void BasePlayer::Hide() {
    // A snake can touch an edge and a tail in the same step; without the flag its tail would be
    // hidden twice.
    if (std::exchange(isLoose, true)) return;
    Stop();
    ActivateCollider(false);
    tail->HideTail({this, &BasePlayer::GameOver});
}

void PlayerCollisions::OnPhysicsStep() { Get<Engine::Body>()->Halt(); }

void PlayerCollisions::OnContactEnter(const Engine::Contact& contact) {
    const Object& other = contact.object;
    if (other.tag == objects) {
        const auto lifebuoy = other.Get<Lifebuoy>();
        if (!lifebuoy || !lifebuoy->IsActive()) return; // another snake took it in the same step
        lifebuoy->Selected(player->GetCharacter());
        player->AddObjectToTail(lifebuoy);
    } else if (other.tag == borders) {
        player->Hide();
    } else if (other.tag == playersTag) {
        Log::Message("+");
        if (const auto tail = other.Get<SnakeTail>(); tail && tail->Cuts(*player)) player->Hide();
    }
}

} // namespace ZudoZizo::Snake
