#pragma once

#include "minigames/dance_music/connect_pair/remote/InputButton.h"
#include "minigames/dance_music/connect_pair/remote/VolumeFader.h"

namespace Game::RurerEdar::ConnectPair {

/// A switch for one of the stage's effects. It shows its state by the `ISelectable` on its object.
class ActivityButton : public Component, public Engine::IPointerClick {
public:
    int ActivityID = 0; ///< its place in the list of the `ActivitiesInvoker`
    Event<ActivityButton&> OnClicked;

    void Select();
    void Deselect();
    void OnPointerClick(Engine::PointerEvent&) override { OnClicked.Raise(*this); }
    FIELDS(ActivityID)

protected:
    void OnCreated() override { selectable = Get<ISelectable>(); }

private:
    Ref<ISelectable> selectable;
};

/// The DJ's desk, on which all is played.
class RemoteControl : public Component {
public:
    InputButtons MainInputButtons;
    std::vector<Ref<ActivityButton>> ActivityButtons;

    void Initialize(std::shared_ptr<IPositionConversion> conversion, Vec3 position);
    Ref<Scripts::Observable::IObservableValue<float>> GetVolumeFader() const { return volumeFader; }
    void ActivateBlocker() { blocker->SetActive(true); }
    void DeactivateBlocker() { blocker->SetActive(false); }

private:
    Ref<VolumeFader> volumeFader;
    Ref<Object> blocker; ///< lies over all, and takes the touches
    FIELDS(MainInputButtons, ActivityButtons, volumeFader, blocker)
};

} // namespace Game::RurerEdar::ConnectPair
