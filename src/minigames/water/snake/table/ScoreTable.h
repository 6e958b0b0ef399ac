#pragma once

#include "characters/looks/ChangeAvatarVisualComponent.h"
#include "engine/ui/Label.h"
#include "minigames/water/snake/game/SaveResult.h"
#include "minigames/water/snake/snakes/BasePlayer.h"

namespace ZudoZizo::Snake {

/// A snake's row of the table: her head for those who can't read yet, name and length, in its colour.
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
    Ref<Game::Scripts::CharactersModule::ChangeAvatarVisualComponent> head;
    Ref<Engine::Label> nameText, scoreText;
    Ref<BasePlayer> basePlayer;
    FIELDS(head, nameText, scoreText)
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
    FIELDS(scoreObject, parent, prefab, textOffset)
};

/// A row for the result of a finished game; its place is the one among its siblings.
class ResultVisualizer : public Component {
public:
    void SetResult(const Result& result);

private:
    Ref<Engine::Label> ID, name, score, time;
    FIELDS(ID, name, score, time)
};

} // namespace ZudoZizo::Snake
