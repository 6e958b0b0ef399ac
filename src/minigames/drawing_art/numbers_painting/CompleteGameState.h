#pragma once

#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/picture/SnapshotCreator.h"
#include "minigames/drawing_art/numbers_painting/ui/WinPanel.h"

namespace Game::DrawClub::NumbersPainting {

/// Ends the visit: pays for a picture that has just been finished, or offers to begin a finished one anew.
class CompleteGameState : public Engine::Tracked {
public:
    CompleteGameState(IGameCompletionNotifier& notifier, Ref<ICameraHandler> cameraHandler,
                      Ref<WinPanel> winPanel, Ref<Component> runner, Ref<SnapshotCreator> snapshotCreator,
                      std::vector<Ref<IGameCompletion>> completions);

private:
    void Complete(GameCompletionType type);
    void OpenEndPanel();

    Ref<ICameraHandler> cameraHandler;
    Ref<WinPanel> winPanel;
    Ref<Component> runner;
    Ref<SnapshotCreator> snapshotCreator;
    std::vector<Ref<IGameCompletion>> completions;
};

} // namespace Game::DrawClub::NumbersPainting
