#pragma once

#include "engine/physics/Colliders.h"
#include "engine/sound/SoundClip.h"
#include "minigames/water/snake/pool/Lifebuoy.h"

namespace ZudoZizo::Snake {

class BasePlayer;

/// A chain of lifebuoys behind a snake's head marker, with an edge along them that puts out who swims into
/// it. Its object needs a body of its own, or its own snake would never meet it.
class SnakeTail : public Component {
public:
    /// Once: the head marker is shown, and becomes the first entry.
    void Init();
    /// It joins, and counts, once a wave has run down the tail.
    void AddToTail(Ref<Lifebuoy> lifebuoy) { Start(AnimateAddToTail(std::move(lifebuoy))); }
    /// Pulls each entry after the one before.
    void UpdateTail();
    /// Lets the lifebuoys go one by one, and then calls.
    void HideTail(Callback<> done);

    /// The head marker included.
    int TailObjects() const { return int(tailObjects.size()); }
    Color GetColor() const { return tailColor; }
    void SetColor(Color to) { tailColor = startPoint->color = to; }
    /// The snake that it belongs to.
    const Ref<BasePlayer>& GetPlayer() const { return player; }
    bool HitYourTail(const BasePlayer& snake) const;
    /// True for a snake that is NOT its own.
    bool CompareCharacter(const BasePlayer& snake) const { return !HitYourTail(snake); }
    /// Touching this tail is the end of that snake.
    bool Cuts(const BasePlayer& snake) const;

private:
    void OnContactEnter(const Engine::Contact& contact) override;
    Steps AnimateAddToTail(Ref<Lifebuoy> lifebuoy);
    Steps HideAnimation(Callback<> done);

    Ref<Engine::SpriteRenderer> startPoint;
    std::string playerTag;
    Ref<Engine::EdgeCollider> edgeCollider;
    float tailDistance = 1; ///< more than the snake's radius, or it cuts itself
    Ref<Engine::SoundClip> pickSound;
    Ref<BasePlayer> player;
    std::vector<Ref<Transform>> tailObjects;
    Color tailColor;
    Vec2 lastHead; ///< where the marker was at the last update
    FIELDS(startPoint, playerTag, edgeCollider, tailDistance, pickSound, player)
};

} // namespace ZudoZizo::Snake
