#pragma once

#include "metagame/Names.h"
#include "minigames/dance_music/music_video/catalogue/ElementPanel.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"
#include "minigames/dance_music/music_video/panels/AnimatePanel.h"
#include "minigames/dance_music/music_video/recording/PlayVideoController.h"
#include "minigames/dance_music/music_video/recording/RecordingVideoController.h"

namespace RurerEdar::MusicVideo {

/// What the hand shows to a child who does nothing: the way from an empty stage to a finished clip. Who only
/// taps a card is shown at once how to drag it. The lesson has a hand of its own.
class MakerHints : public Component {
public:
    void OnCreated() override;
    void OnFrame() override { place->Insist(bool(elementPanel->TappedCard())); }

private:
    /// Lets it point at `point` whenever `isDue`.
    void Tap(IdleHint& hint, const Ref<Transform>& point, std::function<bool()> isDue);
    IdleHint::Move FillTheStage() const;
    IdleHint::Move LetHerDance() const;

    // each watches only while its own panel is open
    Ref<IdleHint> place, record, dance, stop, watch;
    Ref<ElementPanel> elementPanel;
    Ref<ElementsInScene> elementsInScene;
    Ref<AnimatePanel> animatePanel;
    Ref<RecordingVideoController> recordingController;
    Ref<PlayVideoController> playController;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    Ref<Object> covers; ///< the page that hides the player
    Ref<Transform> dollsTab, recordButton, stopButton, playButton;
    FIELDS(place, record, dance, stop, watch, elementPanel, elementsInScene, animatePanel,
           recordingController, playController, musicVideoTutorial, covers, dollsTab, recordButton,
           stopButton, playButton)
};

} // namespace RurerEdar::MusicVideo
