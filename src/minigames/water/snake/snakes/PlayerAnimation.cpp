#include "minigames/water/snake/snakes/PlayerAnimation.h"

namespace ZudoZizo::Snake {

COMPONENT(PlayerAnimation, Component)

float PlayerAnimation::SetAnimation(const std::string& name, bool loop) {
    if (currentAnimation.find(name) != std::string::npos) return 0;
    currentAnimation = name;
    return skeletonAnimation->Play(name, loop)->Duration();
}

void PlayerAnimation::SetLifebuoyProps() {
    skinVariantSetter->SetSkinVariant(skinVariantSetter->Character(), skinVariantSetter->CharacterSkin(),
                                      {lifebuoyProps});
}

} // namespace ZudoZizo::Snake
