#pragma once

#include "minigames/water/snake/snakes/SnakeTail.h"

namespace ZudoZizo::Snake {

/// What steers a snake; it stands on the snake's object.
class IMoveble {
public:
    virtual ~IMoveble() = default;
    virtual void Init() = 0;
    virtual void Stop() = 0;
};

/// A snake: a doll in a lifebuoy, and her tail.
class BasePlayer : public Component {
public:
    Event<Ref<BasePlayer>> Finish; ///< it is out, and its tail has been let go
    Event<> AddtoTail;             ///< it has taken a lifebuoy, which does not count yet
    bool isFailByHitTail = false;  ///< its own tail puts it out too

    /// Dresses her and lets her swim.
    virtual void Initialize(Character who);
    virtual void AddObjectToTail(Ref<Lifebuoy> lifebuoy);
    virtual void CheckPosition() { tail->UpdateTail(); }
    /// It is out. Only the first call counts.
    virtual void Hide();
    bool IsOut() const { return isLoose; }
    virtual void GameOver() { Finish.Raise(this); }

    void ActivateMoving();
    void ActivateCollider(bool on) { Get<Engine::Collider>()->SetEnabled(on); }
    /// Stays where it is, and in the game.
    virtual void Stop();

    Character GetCharacter() const { return character; }
    /// For the table and for score lists.
    const std::string& Name() const { return name; }
    int Scores() const { return tail->TailObjects(); }
    Color GetColor() const { return tail->GetColor(); }
    void SetColor(Color to) { tail->SetColor(to); }

protected:
    void ActivateTail() { tail->Init(); }
    /// `Character::Avatar` is the doll who came from the club.
    void ActivateSkin(Character who);

private:
    Ref<Object> doll;
    Ref<SnakeTail> tail;
    Ref<IMoveble> movable;
    Character character = Character::NONE;
    std::string name;
    bool isLoose = false;
    FIELDS(doll, tail)
};

/// Tells its snake what it has bumped into.
class PlayerCollisions : public Component {
    /// Bumps must not leave it drifting: only steering moves it.
    void OnPhysicsStep() override;
    void OnContactEnter(const Engine::Contact& contact) override;

    Ref<BasePlayer> player;
    std::string objects, borders, playersTag; ///< the tags of lifebuoys, of the pool's edges and of tails
    FIELDS(player, objects, borders, playersTag)
};

} // namespace ZudoZizo::Snake
