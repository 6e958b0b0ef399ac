#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "foundation/Kinds.h"

namespace Controllers {

/// Chooses which kind of things the doll maker offers.
class CategoryButton : public Component {
public:
    Event<ItemType> OnCategoryClick;

    ItemType CategoryToShow() const { return categoryType; }
    /// What a tap does.
    void SetCategoryItems() { OnCategoryClick.Raise(categoryType); }
    void SetSpriteImage(Ref<Engine::Sprite> sprite);

protected:
    void OnCreated() override;

private:
    ItemType categoryType{};
    FIELDS(categoryType, OnCategoryClick)
};

} // namespace Controllers
