#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/TutorialBase.h"

namespace SportClub::Gymnastics {

/// Three lessons of one step with one hand: the apparatus, the tap and the swipe. The last two point at each
/// new element until one of their kind has been caught. Later the hand comes only for who does nothing, or
/// taps what must be dragged.
class GymnasticTutorial : public Component {
public:
    Ref<Game::Tutorial::TutorialBase> spawnItem, clickItem, swipeItem;

    /// This apparatus waits to be given to her.
    void SetOffer(Ref<Transform> apparatus);
    void SetClickItemPosition(Ref<Transform> target);
    void SetSwipeItemPosition(Ref<Transform> first, Ref<Transform> second);
    void ClickStop() { clickItem->Stop(); }
    void SwipeStop() { swipeItem->Stop(); }

    FIELDS(spawnItem, clickItem, swipeItem, hint, doll, finger)

protected:
    void OnCreated() override;
    void OnFrame() override;

private:
    void Ask(Game::Tutorial::IdleHint::Move move);

    Ref<Game::Tutorial::IdleHint> hint;
    Ref<Transform> doll;
    Ref<KOZ_Tutorials::Finger> finger;     ///< none: one from the pool
    Game::Tutorial::IdleHint::Move newest; ///< what she was asked for last; it hides when that is done
};

} // namespace SportClub::Gymnastics
