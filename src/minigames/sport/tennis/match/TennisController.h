#pragma once

#include "foundation/sounds/BackgroundSound.h"
#include "metagame/Names.h"
#include "minigames/sport/tennis/match/RacketHint.h"
#include "minigames/sport/tennis/match/Rules.h"
#include "minigames/sport/tennis/match/TennisScoreManager.h"
#include "minigames/sport/tennis/match/TennisSetManager.h"

namespace Game::Tennis {

/// The hint of the first match.
class TennisTutorial : public Component {
public:
    TutorialBase& Tutorial() const { return *tutorial; }

private:
    Ref<TutorialBase> tutorial;
    FIELDS(tutorial)
};

/// The whole visit: preview, countdown, point after point, reward.
class TennisController : public Component {
public:
    Event<> onWin; ///< the player has won; for the scenery

    /// The player has hit last.
    bool IsPlayer() const { return isPlayer; }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override;

private:
    void Init();
    void Teach();
    void CheckRules(const Engine::Collider3D& touched);
    void ResetRuleState();
    void AddScore(int score, bool toPlayer);
    void Finish();

    Ref<CharactersPreview> charactersPreview;
    Ref<Countdown> countdown;
    Ref<TennisScoreManager> scoreManager;
    Ref<TennisSetManager> tennisSetManager;
    Ref<TennisTutorial> tennisTutorial;
    Ref<RacketHint> racketHint;
    Ref<Engine::Canvas> canvas;
    Ref<Scripts::BackgroundSound> backgroundSound;
    std::vector<Ref<RuleBase>> rules; ///< tried in this order
    bool isPlayer = false;            ///< in the scene file: she serves first
    bool isRuleActive = false;        ///< from the ball's placement until a rule fires
    int youScore = 0, botScore = 0, scoreToWin = 0;
    Connections links;
    FIELDS(charactersPreview, countdown, scoreManager, tennisSetManager, tennisTutorial, racketHint, canvas,
           backgroundSound, rules, isPlayer, onWin)
};

} // namespace Game::Tennis
