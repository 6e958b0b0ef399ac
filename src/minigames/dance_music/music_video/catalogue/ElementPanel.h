#pragma once

#include "foundation/widgets/PanelMover.h"
#include "metagame/tutorials/ActionByTime.h"
#include "minigames/dance_music/music_video/catalogue/CategoryToggles.h"
#include "minigames/dance_music/music_video/stage/ElementsInScene.h"

namespace RurerEdar::MusicVideo {

/// The catalogue at the lower edge. It makes the things that are dragged out of it onto their places.
class ElementPanel : public Component {
public:
    /// Opens it for a new stage.
    void Init();
    /// Every cell is back.
    void ResetState();
    /// One doll's is.
    void ResetSate(Character character);
    void ShowBottomPanel();
    /// Takes back a picture that is held; nothing can be placed until it is shown again.
    void HideBottomPanel();

    /// None while another category is chosen.
    Ref<Transform> FirstDollInView() const;
    /// A card that was only tapped, while the places are shown to which it may go.
    Ref<Transform> TappedCard() const { return placesAreShown ? Ref(held->transform) : nullptr; }

    void CreateElement(const Element& element, Vec3 position);
    void CreateDoll(const Doll& doll, Vec3 position, int order);

    void OnCreated() override;

private:
    void CreateCells();
    void TutorialSteps();
    void ElementSelect(UIElement& cell);
    void ElementOutSelect();
    void DollSelect(UIDoll& cell);
    void DollOutSelect();
    void DollChange(UIDoll& cell) { sceneElements->RemoveDoll(cell.GetDoll().character); }
    void Lift(UIBase& cell);
    /// To a child who only taps: where a picture may go.
    void PointOutPlaces(Ref<UIElement> element, Ref<UIDoll> doll);
    Steps HidePlacesLater();
    void HidePlaces();
    /// True when each place for it is taken: it is shown what stands in the way.
    bool IsRefused(const UIElement& cell) const;
    void ShowWhatHasPlace();
    void ShowPlaces(Ref<UIElement> element, Ref<UIDoll> doll);
    void TogglesController_OnSelected(Category category);
    Engine::ScrollView& List() const { return *parentUI->GetAbove<Engine::ScrollView>(true); }

    Ref<ElementsData> data;
    Ref<ElementsInScene> sceneElements;
    Ref<PanelMover> panel;
    Ref<Object> parentUI; ///< of the cells
    Ref<UIElement> elementUI;
    Ref<UIDoll> dollUI;
    Ref<::Game::Tutorial::ActionByTime> showCompleteButton; ///< started by the first doll
    Ref<CategoryTogglesController> togglesController;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    Ref<Object> selected; ///< carries a picture while it is held
    FIELDS(data, sceneElements, panel, parentUI, elementUI, dollUI, showCompleteButton, togglesController,
           musicVideoTutorial, selected)

    std::vector<Ref<UIElement>> elementsUI;
    std::vector<Ref<UIDoll>> dollsUI;
    Ref<UIBase> held; ///< whose picture was taken out last, or tapped
    Running placesAreShown;
    bool isActivateButton = false;
};

} // namespace RurerEdar::MusicVideo
