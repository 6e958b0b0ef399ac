#include "minigames/water/snake/table/ScoreTable.h"

#include "metagame/minigame_frame/frame/Contestant.h"

namespace ZudoZizo::Snake {

using Game::MiniGames::Contestant;

COMPONENT(Score, Component)
COMPONENT(ScoreTable, Component)
COMPONENT(ResultVisualizer, Component)

void Score::Initialize(Ref<BasePlayer> snake) {
    basePlayer = std::move(snake);
    head->SetParams(GetCharacter(), Contestant::Player().skin); // the looks count for a doll of her own
    nameText->SetText(basePlayer->Name());
    ChangeColor(basePlayer->GetColor());
    RefreshScore();
}

void Score::SetNewSiblingIndex(int index) {
    RefreshScore();
    object->SetSiblingIndex(index);
}

void ScoreTable::Init(const std::vector<Ref<BasePlayer>>& players) {
    scoreObject->SetActive(true);
    for (const auto& snake : players) {
        const auto row = Engine::Copy(*prefab, parent.Get());
        row->Initialize(snake);
        snake->AddtoTail.Add(this, &ScoreTable::RefreshScore);
        snake->Finish.Add(this, &ScoreTable::RemoveFromScoreList);
        scores.push_back(row);
    }
    RefreshSize();
}

void ScoreTable::RefreshScore() {
    std::stable_sort(scores.begin(), scores.end(),
                     [](const auto& a, const auto& b) { return a->Scores() > b->Scores(); });
    for (int place = 0; const auto& row : scores) row->SetNewSiblingIndex(place++);
}

void ScoreTable::RemoveFromScoreList(Ref<BasePlayer> snake) {
    for (const auto& row : scores)
        if (row->GetPlayer() == snake) row->object->SetActive(false);
    RefreshSize();
}

void ScoreTable::RefreshSize() {
    const auto shown = std::ranges::count_if(scores, [](const auto& row) { return row->object->IsActive(); });
    scoreObject->Get<Engine::Rectangle>()->SetHeight(textOffset * float(shown));
}

void ResultVisualizer::SetResult(const Result& result) {
    ID->SetText(Text(object->SiblingIndex() + 1));
    name->SetText(result.name);
    score->SetText(Text(result.score));
    time->SetText(Text(result.time));
}

} // namespace ZudoZizo::Snake
