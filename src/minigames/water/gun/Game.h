#pragma once

#include "metagame/Names.h"
#include "minigames/water/gun/Gun.h"
#include "minigames/water/gun/Levels.h"
#include "minigames/water/gun/Views.h"

namespace Game::WaterClub::WaterGun::Scripts {

/// Plays the levels round and round until the bar is empty. It drains ever faster; targets fill it, bombs
/// empty it.
class Game : public Component, public IHittableDestroyHandler {
public:
    static constexpr const char* scoreKey = "WaterGun_Score";

    /// All stands still until `Begin`. There must be a level.
    void Initialize(const UI& ui, Ref<Gun> waterGun, std::vector<Ref<TargetsLevel>> levels);
    void Begin();
    void Handle(Vec3 position, TargetType targetType) override;
    void OnPhysicsStep() override;

    int Score() const { return score; }
    float Progress() const { return progress; }

private:
    void SetPlaying(bool plays);
    /// What the hand shows goes on being shown while it can be hit.
    IdleHint::Move ChooseTarget() const;
    void ActivateLevel();
    void Level_OnCompleted();
    Steps Finish();

    float progress = 1;                        ///< the bar, 0 to 1
    float progressDecreaseSpeed = 0;           ///< of the bar, each second
    float progressDecreaseSpeedAdditional = 0; ///< added to that in each physics step
    float targetProgressValue = 0.05f;         ///< of the bar, for each hit
    Ref<TargetsFactory> targetsFactory;
    Ref<Hitter> hitter;
    Ref<IdleHint> hint;
    Ref<VoiceReaction> voiceReaction;
    std::vector<std::string> bombSpeaker{"variduv_10", "variduv_11", "variduv_74", "variduv_75"};
    std::vector<std::string> correctTargetSpeaker{"variduv_20", "variduv_22"};
    std::vector<std::string> winnerSounds{"variduv_21", "variduv_23", "variduv_24"};
    Event<> onPoint; ///< for those who watch; again and again at the end
    FIELDS(progress, progressDecreaseSpeed, progressDecreaseSpeedAdditional, targetProgressValue,
           targetsFactory, hitter, hint, voiceReaction, bombSpeaker, correctTargetSpeaker, winnerSounds,
           onPoint)

    Ref<ProgressBar> progressBar;
    Ref<ScoreHitEffector> scoreHitEffector;
    Ref<ScoreView> scoreView;
    Ref<Gun> gun;
    std::vector<Ref<TargetsLevel>> targetsLevels;
    size_t index = 0; ///< of the level that is played
    int score = 0;
};

} // namespace Game::WaterClub::WaterGun::Scripts
