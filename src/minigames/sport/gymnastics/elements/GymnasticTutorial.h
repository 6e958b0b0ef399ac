#pragma once

#include "metagame/tutorials/TutorialBase.h"

namespace SportClub::Gymnastics {

/// Three lessons of one step with one hand: the apparatus, the tap and the swipe. The last two point at each
/// new element until one of their kind has been caught.
class GymnasticTutorial : public Component {
public:
    Ref<Game::Tutorial::TutorialBase> spawnItem, clickItem, swipeItem;

    void SetClickItemPosition(Ref<Transform> target);
    void SetSwipeItemPosition(Ref<Transform> first, Ref<Transform> second);
    void ClickStop() { clickItem->Stop(); }
    void SwipeStop() { swipeItem->Stop(); }

    FIELDS(spawnItem, clickItem, swipeItem, finger)

protected:
    void OnCreated() override;

private:
    Ref<KOZ_Tutorials::Finger> finger; ///< none: one from the pool
};

} // namespace SportClub::Gymnastics
