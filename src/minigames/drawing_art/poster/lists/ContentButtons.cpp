#include "minigames/drawing_art/poster/lists/ContentButtons.h"

#include "foundation/economy/ResourceBilling.h"

namespace Game::Poster {

COMPONENT(ContentButton, Component)
COMPONENT(BackgroundButton, Scripts::Common::SelectableButton)
COMPONENT(ScrapbookingElementPriceSetter, Component)

constexpr int elementPrice = 10; // diamonds

void ScrapbookingElementPriceSetter::OnCreated() {
    Get<GameResources::ResourceBilling>()->SetPrice(elementPrice);
}

} // namespace Game::Poster
