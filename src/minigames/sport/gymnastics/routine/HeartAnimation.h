#pragma once

#include "foundation/economy/ResourceItemFactory.h"
#include "minigames/sport/gymnastics/elements/CreateMovementItemsHandler.h"

namespace SportClub::Gymnastics {

class UISlider;

/// Hearts spring from each caught element and fly to the bar.
class HeartAnimation : public Component {
public:
    Event<> OnAnimationStart, OnAnimationComplete;

    void OnAnimate(Vec3 position, int count);
    void ActivateAnimation(int count, Vec3 start, Vec3 finish);

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<CreateMovementItemsHandler> createMovementItemsHandler;
    Ref<GameResources::AnimatedAccrualConsumption::ResourceItemFactory> resourceItemFactory;
    Ref<UISlider> slider;
    float delayBetweenItems = 0.05f; ///< s before they set out, all together
    float dropRadius = 1.2f;
    float dropDuration = 0.5f, scaleDuration = 0.2f, pathDuration = 0.5f; ///< s
    Connections links;
    FIELDS(createMovementItemsHandler, resourceItemFactory, slider, delayBetweenItems, dropRadius,
           dropDuration, scaleDuration, pathDuration)
};

} // namespace SportClub::Gymnastics
