#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Particles.h"
#include "metagame/Names.h"
#include "minigames/sport/hoops/controls/UI.h"
#include "minigames/sport/hoops/match/EnemyGameProcess.h"
#include "minigames/sport/hoops/match/RaceView.h"

namespace Game::SportClub::Hoops::Scripts {

/// Diamonds for so many hoops.
int RewardFor(int score);

/// The race: preview, walk to the start, countdown, jumps until the time is up, result, reward.
class GameProcess : public Component, public ICurrentID {
public:
    /// Begins with the preview, which shows `enemyType`.
    void Initialize(Ref<Character> playersDoll, Ref<Character> opponent, const UI& ui,
                    Ref<FixedUpdateTimer> matchTimer, Contestant::Character enemyType);
    int CurrentID() const override { return hoopsFactory->GetCurrentHoop(playersRow)->ID; }

protected:
    void OnCreated() override;

private:
    void WalkToStart();
    void GetReady();
    void Begin();
    void Judge(int id);
    void UpdateScore() { scoreView->SetScore(player->Score()); }
    Steps Finish();
    void ShowResult(bool isWin);
    Steps Reward(bool isWin);

    Ref<CharactersPreview> charactersPreview;
    Ref<Engine::Camera> camera;
    Ref<Engine::SpriteRenderer> fitSprite; ///< the race's view is as high as this
    Ref<RaceView> view;
    Ref<HoopsFactory> hoopsFactory;
    Ref<Transform> playerStartPoint;
    Ref<EnemyGameProcess> enemyGameProcess;
    Ref<Engine::Particles> completeParticle;
    Vec3 characterParticleDiff; ///< from the winner's feet
    Ref<VoiceReaction> reaction;
    std::vector<std::string> correctSounds{"variduv_17", "variduv_20", "variduv_21"};
    std::vector<std::string> wrongSounds{"variduv_9", "variduv_10", "variduv_11", "variduv_12"};

    Ref<Character> player, enemy;
    Ref<UiInputsSystem> inputSystem;
    Ref<FixedUpdateTimer> timer;
    Ref<InputPanel> inputPanel;
    Ref<Countdown> countdown;
    Ref<ScoreView> scoreView;
    FIELDS(charactersPreview, camera, fitSprite, view, hoopsFactory, playerStartPoint, enemyGameProcess,
           completeParticle, characterParticleDiff, reaction, correctSounds, wrongSounds)
};

} // namespace Game::SportClub::Hoops::Scripts
