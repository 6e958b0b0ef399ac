#pragma once

#include "foundation/spare/pictures/PhotoCamera.h"
#include "foundation/spare/widgets/checks/CheckPanel.h"
#include "foundation/spare/widgets/retractable/RetractableScrollBar.h"

/// What the page of lists and bars adds to them to show them at work.
namespace Showroom {

/// An endless list of toys; the chosen one is shown large.
class ToyPicker : public Additions::RetractableUI::Checks::CheckPanel {
public:
    std::vector<Ref<Engine::Sprite>> toys;
    Ref<Engine::Image> shown;

    void SpawnBox() override;
    FIELDS(toys, shown)

protected:
    std::vector<Ref<Engine::Sprite>> GetIcon() const override { return toys; }
    void GetItemFromIndex(int index) override;
};

/// Shows a photo in the raw image beside it.
class Snapshot : public Component {
public:
    Ref<PhotoCamera> photographer;

    void Take();
    FIELDS(photographer)

protected:
    void OnStarted() override { Take(); }
};

/// What the buttons below the two bars do.
class BarKeys : public Component {
public:
    Ref<Additions::RetractableUI::StepByStepProgrgessBar> stars;
    Ref<Additions::RetractableUI::RetractableScrollBar> drawer;

    void Gain() { stars->ChangeStepProgress(1); }
    /// Fills the drawer's bar a little more; a full one runs empty.
    void Pour();
    void ShowDrawer(bool show);
    FIELDS(stars, drawer)

protected:
    void OnStarted() override;
};

} // namespace Showroom
