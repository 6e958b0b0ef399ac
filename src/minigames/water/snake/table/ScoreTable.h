#pragma once

#include "engine/ui/Label.h"
#include "minigames/water/snake/game/SaveResult.h"
#include "minigames/water/snake/snakes/BasePlayer.h"

namespace ZudoZizo::Snake {

/// A snake's row of the table: name and length, in its colour.
class Score : public Component {
public:
    void Initialize(Ref<BasePlayer> snake);
    void ChangeColor(Color color) { nameText->color = scoreText->color = color; }
    void RefreshScore() { scoreText->SetText(Text(Scores())); }
    void SetNewSiblingIndex(int index);

    /// The snake's own, which the row may not show yet.
    int Scores() const { return basePlayer->Scores(); }
    Character GetCharacter() const { return basePlayer->GetCharacter(); }
    const Ref<BasePlayer>& GetPlayer() const { return basePlayer; }

private:
    Ref<Engine::Label> nameText, scoreText;
    Ref<BasePlayer> basePlayer;
    FIELDS(Engine::As(nameText, "_nameText"), Engine::As(scoreText, "_scoreText"))
};

/// The snakes that are still in, the longest first. It is refreshed when a lifebuoy is taken, which is before
/// that one counts.
class ScoreTable : public Component {
public:
    void Init(const std::vector<Ref<BasePlayer>>& players);

private:
    void OnCreated() override { scoreObject->SetActive(false); }
    void RefreshScore();
    void RemoveFromScoreList(Ref<BasePlayer> snake);
    void RefreshSize();

    Ref<Object> scoreObject, parent;
    Ref<Score> prefab;
    float textOffset = 16.5f; ///< the height of a row
    std::vector<Ref<Score>> scores;
    FIELDS(Engine::As(scoreObject, "_scoreObject"), Engine::As(parent, "_parent"),
           Engine::As(prefab, "_prefab"), Engine::As(textOffset, "_textOffset"))
};

/// A row for the result of a finished game; its place is the one among its siblings.
class ResultVisualizer : public Component {
public:
    void SetResult(const Result& result);

private:
    Ref<Engine::Label> ID, name, score, time;
    FIELDS(Engine::As(ID, "_ID"), Engine::As(name, "_name"), Engine::As(score, "_score"),
           Engine::As(time, "_time"))
};

} // namespace ZudoZizo::Snake
