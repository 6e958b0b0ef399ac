#include "minigames/drawing_art/numbers_painting/CompleteGameState.h"

#include "foundation/time/CoroutineExtensions.h"
#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"

namespace Game::DrawClub::NumbersPainting {

using ::Game::Scripts::Extensions::CoroutineExtensions;
using ::Game::WinPanelModule::Scripts::WinPanelFactory;

namespace {

constexpr int reward = 30;      // diamonds
constexpr float panelDelay = 3; // s; the replay is over by then

} // namespace

CompleteGameState::CompleteGameState(IGameCompletionNotifier& notifier, Ref<ICameraHandler> cameraHandler,
                                     Ref<WinPanel> winPanel, Ref<Component> runner,
                                     Ref<SnapshotCreator> snapshotCreator,
                                     std::vector<Ref<IGameCompletion>> completions)
    : cameraHandler(std::move(cameraHandler)), winPanel(std::move(winPanel)), runner(std::move(runner)),
      snapshotCreator(std::move(snapshotCreator)), completions(std::move(completions)) {
    notifier.OnCompleted.Add(this, &CompleteGameState::Complete);
}

void CompleteGameState::Complete(GameCompletionType type) {
    cameraHandler->ReScale();
    cameraHandler->InputsEnabled = false;
    for (const auto& completion : completions) completion->OnComplete();

    switch (type) {
    case GameCompletionType::FromInitialization:
        winPanel->Activate();
        break;
    case GameCompletionType::FromGameProcess:
        MiniGames::PayReward(reward);
        CoroutineExtensions::DelayedCall(*runner, panelDelay, {this, &CompleteGameState::OpenEndPanel});
        break;
    }
}

void CompleteGameState::OpenEndPanel() {
    const auto picture = snapshotCreator->CreateSnapshot();
    WinPanelFactory::CreateWinPanel(NumberPaintingWinPanel, KOZ::Scenes::NumbersPainting_SelectPicture,
                                    reward)
        ->ShowWork(picture);
}

} // namespace Game::DrawClub::NumbersPainting
