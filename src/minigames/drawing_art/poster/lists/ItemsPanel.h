#pragma once

#include "engine/ui/Canvas.h"
#include "minigames/drawing_art/poster/lists/ContentButtons.h"

namespace Game::Poster {

/// Holds the buttons of the chosen theme, and shows those of one category.
class ItemsPanel : public Component {
public:
    using Templates = std::vector<Ref<ContentButton>>;

    void InitializeElements(const Templates& plain, const Templates& elementCreating);
    void Show() { canvas->SetEnabled(true); }
    void Hide() { canvas->SetEnabled(false); }
    void SwitchCategory(PosterElementType type);
    /// Of the category that is shown, the first of those that she has taken least.
    Ref<ContentButton> NextButton() const;

private:
    ContentButton& AddButton(const ContentButton& original);

    Ref<Engine::Canvas> canvas;
    Ref<Transform> contentButtonParent;
    Ref<Additions::Utils::MultiTouchController> multiTouchController;
    Ref<Poster> poster;
    std::vector<Ref<ContentButton>> contentButtons;
    FIELDS(canvas, contentButtonParent, multiTouchController, poster)
};

} // namespace Game::Poster
