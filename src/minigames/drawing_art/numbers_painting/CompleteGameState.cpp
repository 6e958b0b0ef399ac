/*
 * Reacts to the game's completion event, which comes either while a finished picture is loaded or
 * when the last region is painted. Both ways lead the view back to the whole picture, lock it and
 * inform the `IGameCompletion` objects. Then a picture that was opened finished shows its panel at
 * once, while a fresh one is paid for and gets its end panel after a delay.
 */
#include "minigames/drawing_art/numbers_painting/CompleteGameState.h"

#include "foundation/time/CoroutineExtensions.h"
#include "metagame/Names.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace Game::DrawClub::NumbersPainting {

using ::Game::Scripts::Extensions::CoroutineExtensions;

namespace {

constexpr int reward = 30;      // diamonds
// `Game` asks for 0.5 s of admiring and 2 s of replay, 2.5 s in all; a longer replay there needs a
// longer delay here.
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
        // Paid before the wait, so the diamonds don't depend on the end panel being opened.
        PayReward(reward);
        CoroutineExtensions::DelayedCall(*runner, panelDelay, {this, &CompleteGameState::OpenEndPanel});
        break;
    }
}

void CompleteGameState::OpenEndPanel() {
    // Taken only now, since the replay has made the picture white in between.
    const auto picture = snapshotCreator->CreateSnapshot();
    WinPanelFactory::CreateWinPanel(NumberPaintingWinPanel, Scenes::NumbersPainting_SelectPicture, reward)
        ->ShowWork(picture);
}

} // namespace Game::DrawClub::NumbersPainting
