#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "foundation/spare/widgets/checks/CheckBoxButtonPanel.h"
#include "foundation/spare/widgets/checks/CheckPanel.h"

// The least that a check panel of one's own needs. These only write to the log what was chosen.
namespace Additions::RetractableUI::Checks {

class ExampleItem : public Component {
public:
    Ref<Engine::SpriteRenderer> SpriteRenderer() const { return spriteRenderer; }
    FIELDS(spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

/// Has a box for each of its items.
class ExampleItemPanel : public CheckPanel {
public:
    /// For a panel that does not make its boxes by itself.
    void Init() { SpawnBox(); }
    FIELDS(exampleItems)

protected:
    std::vector<Ref<Engine::Sprite>> GetIcon() const override;
    void GetItemFromIndex(int index) override;

private:
    std::vector<Ref<ExampleItem>> exampleItems;
};

class ExampleBoxButton : public CheckBoxButton {
public:
    void SampleMethod() { Log::Message("Your Method"); }
};

/// Begins with its first button chosen.
class ExampleCheckBoxButtonPanel : public CheckBoxButtonPanel {
public:
    FIELDS(boxButtons)

protected:
    void OnShown() override { OnButtonClick.Add(this, &ExampleCheckBoxButtonPanel::Answer); }
    void OnHidden() override { OnButtonClick.Remove(this, &ExampleCheckBoxButtonPanel::Answer); }
    void OnStarted() override;

private:
    void Answer(CheckBoxButton& button);

    std::vector<Ref<CheckBoxButton>> boxButtons;
};

} // namespace Additions::RetractableUI::Checks
