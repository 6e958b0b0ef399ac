#pragma once

#include "characters/looks/SkinVariantSetter.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/sport/gymnastics/GymnasticType.h"

namespace SportClub::Gymnastics {

using Game::MiniGames::Contestant;

/// What the doll does with one apparatus.
struct GymnasticAnimations {
    GymnasticType type = GymnasticType::Hoop;
    std::vector<std::string> animations;
    std::string props; ///< a skin
};

/// The doll stands with empty hands, or repeats the exercise of a step.
class SkeletonAnimationHandler : public Component {
public:
    void Initialize(std::vector<GymnasticAnimations> exercises) { animations = std::move(exercises); }
    void Initialize(Contestant doll) { gymnast = std::move(doll); }
    void SetIdleAnimation() { PutDownAnd(idleAnimation); }
    /// She has finished, and is glad of it until the scene ends.
    void SetCheerAnimation() { PutDownAnd(cheerAnimation); }
    void SetAnimation(GymnasticType type);
    std::shared_ptr<const Engine::Skin> GetSkin(std::string_view name) const {
        return skeletonAnimation->GetRig().FindSkin(name);
    }

protected:
    void OnStarted() override { SetIdleAnimation(); }

private:
    /// Empties her hands.
    void PutDownAnd(std::string_view animation);
    void SetAnimations();
    void CompleteAnimation();

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<Game::Scripts::CharactersModule::SkinVariantSetter> skinVariantSetter;
    std::string idleAnimation = "idle_1", cheerAnimation = "happy_finish_1";
    Contestant gymnast;
    std::vector<GymnasticAnimations> animations;
    std::vector<std::string> animationsNames; ///< of the exercise that plays
    size_t indexAnimation = 0;
    FIELDS(skeletonAnimation, skinVariantSetter, idleAnimation, cheerAnimation)
};

} // namespace SportClub::Gymnastics
