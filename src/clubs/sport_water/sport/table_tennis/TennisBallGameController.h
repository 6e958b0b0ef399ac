#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location::SportClub {

/// The ball of a rally. Each stroke is a clip for each end of the table, and the clips make its sounds.
/// `player` is the index of the slot from which it is hit.
class TennisBallGameController : public Component {
public:
    void SetTriggerAnimation(int player) { Strike("Play", player); } ///< the serve
    void SetTriggerAttackAnimation(int player) { Strike("Attack", player); }
    void SetTriggerAnimationHard(int player) { Strike("PlayHard", player); } ///< nobody gets it
    void SetTriggerAnimationLong(int player) { Strike("PlayLong", player); } ///< it misses the table
    /// The stroke that has just begun takes so long.
    void ArriveIn(float seconds) { anim->speed = anim->ClipLength(anim->Current()) / seconds; }
    void Show(bool show) { object->Children().front()->SetActive(show); }

    void PlayHitRacket();
    void PlayHitTable();
    void ChangeOrderInLayer(int order) { sortingGroup->SetOrder(order); }
    void SetBallImage(Ref<Engine::Sprite> sprite) { spriteRenderer->SetSprite(std::move(sprite)); }

    FIELDS(spriteRenderer, anim, sortingGroup)

private:
    void Strike(std::string_view stroke, int player);

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Animator> anim;
    Ref<Engine::SortingGroup> sortingGroup;
};

} // namespace Location::SportClub
