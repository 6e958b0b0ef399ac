#pragma once

#include "minigames/sport/gymnastics/apparatus/MovableItem.h"

namespace SportClub::Gymnastics {

/// One step that a routine may have. They stand in content/settings/Gymnastics.
class StepBase : public SettingsAsset {
public:
    GymnasticType type = GymnasticType::Hoop;
    Ref<Engine::Sprite> defaultSprite, activeSprite; ///< its icon before and after it is done
    Ref<Engine::Sprite> image;                       ///< what is handed to the doll
    std::vector<std::string> animationNames;         ///< played in order, again and again
    std::string propsSkin;

    GymnasticItem Item() const { return {type, image}; }

    FIELDS(type, defaultSprite, activeSprite, image, animationNames, propsSkin)
};

} // namespace SportClub::Gymnastics
