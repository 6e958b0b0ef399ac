/*
 * Passes the button's click on as OnCategoryClick with its own kind, and lets others change its
 * picture.
 */
#include "characters/closet/CategoryButton.h"

namespace Controllers {

COMPONENT(CategoryButton, Component)

void CategoryButton::OnCreated() {
    Get<Engine::Button>()->onClick.Add(this, &CategoryButton::SetCategoryItems);
}

void CategoryButton::SetSpriteImage(Ref<Engine::Sprite> sprite) { Get<Engine::Image>()->SetSprite(sprite); }

} // namespace Controllers
