#include "minigames/drawing_art/poster/flow/ComplitedPosterMissions.h"

#include "engine/tween/Timeline.h"
#include "foundation/pictures/DrawnPicture.h"
#include "foundation/pictures/PostersHolder.h"
#include "metagame/Names.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace Game::Poster {

using ::Poster::Game::Scripts::Game::Poster::PostersHolder;

COMPONENT(PosterCapture, Component)
COMPONENT(ComplitedPosterMissions, Additions::Missions::MissionBase)

constexpr int reward = 30;
constexpr float moveTime = 0.5f;   // s in which the panels leave; the poster grows as long, and shrinks again
constexpr float proudScale = 1.2f; // of the poster
constexpr float admireTime = 1;    // s after that, until the end panel

Ref<Engine::Texture> PosterCapture::Capture() const { return TakeDrawnPicture(*camera, size); }

void ComplitedPosterMissions::Mission() {
    SavePoster();
    itemsPanelRaycaster->isTouched = false;
    categoryPanelRaycaster->isTouched = false;
    AudioController::PlaySound("SFX_panel_2_whoosh");
    VoicePlayer::PlayVoiceAsSolo("variduv_21");
    diamondPanelVisible->Hide();
    PayReward(reward);
    PlayClosing();
}

void ComplitedPosterMissions::SavePoster() {
    picture = posterCapture->Capture();
    if (!picture) return Engine::Log::Warning("The poster is not kept: no picture of it could be taken.");
    PostersHolder::AddPosterToHolder(*picture);
    PostersHolder::UnloadPostersFromMemory();
}

void ComplitedPosterMissions::PlayClosing() {
    Engine::Timeline(this)
        .Add(LookTween::MoveAnchored(itemsPanel, itemsPanelHiddenPosition, moveTime))
        .With(LookTween::MoveAnchored(categoryPanel, categoryPanelHiddenPosition, moveTime))
        .With(Tween::Scale(poster, proudScale, moveTime).BackAndForth(2))
        .Gap(admireTime)
        .Then(this, [this] {
            WinPanelFactory::CreateWinPanel(ScrapbookingWinPanel, Scenes::DrawClubLocation, reward)
                ->ShowWork(picture);
        });
}

} // namespace Game::Poster
