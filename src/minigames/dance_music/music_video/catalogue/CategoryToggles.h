#pragma once

#include "engine/ui/Toggle.h"
#include "minigames/dance_music/music_video/stage/ElementsData.h"

namespace RurerEdar::MusicVideo {

class MusicVideoTutorial;

/// Stands beside the toggle of one category.
class CategoryToggle : public Component {
public:
    Event<Category> OnSelected;

    Category ItemCategory() const { return itemCategory; }
    bool IsOn() const { return Get<Engine::Toggle>()->IsOn(); }
    void SetIsOn(bool on) { Get<Engine::Toggle>()->Set(on); }
    void SetIsOnWithoutNotify(bool on) { Get<Engine::Toggle>()->SetSilently(on); }
    void Enadled(bool value) { Get<Engine::Toggle>()->SetInteractable(value); }

    void OnCreated() override;

private:
    Category itemCategory = Category::None;
    FIELDS(itemCategory)
};

/// Tells which category the player has chosen. In the lesson only the one that is due counts.
class CategoryTogglesController : public Component {
public:
    Event<Category> OnSelected;

    /// None is chosen.
    void ClearState();
    /// Raises `OnSelected`, in the lesson too.
    void SetIsOn(Category category);

    void OnCreated() override;

private:
    void CategoryToggle_OnSelected(Category category);

    std::vector<Ref<CategoryToggle>> categoryToggles;
    Ref<Engine::ToggleGroup> toggleGroup;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    FIELDS(categoryToggles, toggleGroup, musicVideoTutorial)

    Category currentCategory = Category::None;
};

} // namespace RurerEdar::MusicVideo
