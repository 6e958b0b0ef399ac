#include "characters/closet/CategoryButton.h"

namespace Controllers {

COMPONENT(CategoryButton, Component)

void CategoryButton::OnCreated() {
    Get<Engine::Button>()->onClick.Add(this, [this] { OnCategoryClick.Raise(categoryType); });
}

void CategoryButton::SetSpriteImage(Ref<Engine::Sprite> sprite) { Get<Engine::Image>()->SetSprite(sprite); }

} // namespace Controllers
