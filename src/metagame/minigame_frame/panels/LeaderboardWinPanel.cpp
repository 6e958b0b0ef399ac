#include "metagame/minigame_frame/panels/LeaderboardWinPanel.h"

#include "engine/tween/Timeline.h"
#include "foundation/time/ClockText.h"

namespace Game::WinPanelModule::Scripts {

using namespace Engine;

COMPONENT(LeaderboardWinPanel, WinPanelBase)

constexpr float rest = 0.5f;     // s before the first row, and after the last
constexpr float rowTime = 0.25f; // s for each row to come
constexpr float swellScale = 1.08f;
constexpr float swellTime = 0.2f; // s each way

void LeaderboardWinPanel::OnCreated() {
    WinPanelBase::OnCreated();
    if (!newRecord) newRecord = object->FindBelow("NewRecord");
    if (scoreContainers.empty()) scoreContainers = object->GetAllBelow<ScoreContainer>();
}

void LeaderboardWinPanel::Initialize(const ScoreService& service, const Score& score) {
    scoreService = service;
    currentScore = score;
}

std::string LeaderboardWinPanel::HandleResult(int result) const {
    return isTime ? ClockText(result) : Text(result);
}

void LeaderboardWinPanel::Execute() {
    const std::vector<Score> scores = scoreService ? scoreService->ProvideScore() : std::vector<Score>();
    const bool isBest = !scores.empty() && scores.front().GUID == currentScore->GUID;
    newRecord->SetActive(isBest && currentScore->Result > 0);

    Timeline listing(this);
    listing.Gap(rest);
    std::optional<int> ownPosition;
    for (int position = 0; position < std::ssize(scoreContainers); ++position) {
        ScoreContainer& row = *scoreContainers[size_t(position)];
        row.transform->SetScale(0);
        listing.Add(Tween::Scale(row.transform, 1, rowTime).Ease(Ease::OutBack));
        if (position >= std::ssize(scores)) {
            row.AsNotSelected("-----", position, "--");
            continue;
        }
        const Score& score = scores[size_t(position)];
        row.AsNotSelected(score.OwnerName, position, HandleResult(score.Result));
        if (score.GUID == currentScore->GUID) ownPosition = position;
    }
    listing.Gap(rest);
    if (ownPosition) listing.Add(Highlight(*ownPosition));
    listing.Then(this, [this] { OnCompleted.Raise(); });
}

Tween LeaderboardWinPanel::Highlight(int position) {
    const Ref<ScoreContainer> row = scoreContainers[size_t(position)];
    const auto light = [this, row, position] {
        row->AsSelected(currentScore->OwnerName, position, HandleResult(currentScore->Result));
    };
    return Timeline(this)
        .Call(this, light)
        .Add(Tween::Scale(row->transform, swellScale, swellTime).BackAndForth(2));
}

} // namespace Game::WinPanelModule::Scripts
