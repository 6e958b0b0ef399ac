#pragma once

#include "engine/ui/Label.h"
#include "location/core/panel/LoadDollManager.h"
#include "location/core/panel/Panel.h"

namespace Location {
class CreatePersonController;
}

namespace Game::BottomPanel {

/// Opens the avatar creator, and takes the new doll into the panel.
class CreateDollHandler : public Component {
public:
    Ref<Location::CreatePersonController> create;

    void Initialize(LocationType club);
    void OpenPanel();
    void ClosePanel();

private:
    Ref<Characters_UI::Scripts::Panel> panel;
    Ref<LoadDollManager> manager;
    Ref<Object> createPersonage; ///< the creator
    Ref<Transform> button;       ///< its done button, which pulses after a while
    Running pulseStart;
    Engine::Tween buttonScale;
    FIELDS(panel, Engine::As(manager, "_manager"), Engine::As(createPersonage, "_createPersonage"),
           Engine::As(create, "_create"), Engine::As(button, "_button"))
};

/// Two arrows that lead the camera from doll to doll.
class ChangeDoll : public Component {
public:
    static inline Event<Location::PersonageController&> dollChanged;

    void LeftButton() { Step(-1); }
    void RightButton() { Step(1); }

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnStarted() override;

private:
    void Step(int by);
    void ShowNewest();
    void Show();

    Ref<Engine::Label> visualText;        ///< "2/5"
    Ref<Engine::UiSkeleton> avatarVisual; ///< her head
    int index = 0;
    FIELDS(visualText, avatarVisual)
};

} // namespace Game::BottomPanel

namespace Game::Characters_UI::Scripts {

/// The root of a club's UI for its dolls.
class CharactersUI : public Component {
public:
    Ref<Panel> CharactersPanel;
    Ref<BottomPanel::LoadDollManager> LoadDollManager;
    Ref<BottomPanel::CreateDollHandler> CreateDollHandler;
    Ref<BottomPanel::ChangeDoll> ChangeDoll;

    void Initialize(Ref<Engine::Camera> canvasCamera, LocationType club);

private:
    std::vector<Ref<Engine::Canvas>> canvases;
    FIELDS(Engine::As(canvases, "_canvases"), CharactersPanel, LoadDollManager, CreateDollHandler, ChangeDoll)
};

} // namespace Game::Characters_UI::Scripts
