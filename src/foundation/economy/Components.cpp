#include "engine/objects/Class.h"

namespace GameResources {
COMPONENT_LIST(RegisterPrices, ResourceBilling, PriceTextSetter, PurchaseJoy, ResourceView)
}
namespace GameResources::AnimatedAccrualConsumption {
COMPONENT_LIST(RegisterCounter, ResourceViewInteractive, ShowHideState, ResourceItemFactory)
}
namespace GameResources::Other {
COMPONENT_LIST(RegisterPanel, DiamondsAccrual)
}
namespace Game::Scripts::AnimatedObjectsFlightModule {
COMPONENT_LIST(RegisterFlights, CollectorCounterView, CollectorToViewMediator)
}
namespace Common {
COMPONENT_LIST(RegisterContent, ContentItem, CharacterPurchasedData)
}

void RegisterEconomy() {
    GameResources::RegisterPrices();
    GameResources::AnimatedAccrualConsumption::RegisterCounter();
    GameResources::Other::RegisterPanel();
    Game::Scripts::AnimatedObjectsFlightModule::RegisterFlights();
    Common::RegisterContent();
}
