#include "foundation/economy/PriceTextSetter.h"

namespace GameResources {

void PriceTextSetter::SetPriceToText() {
    const std::string price = Text(resourceBilling->Price());
    if (text) text->SetText(price);
    if (meshText) meshText->SetText(price);
}

COMPONENT(PriceTextSetter, Component, SetPriceToText)

} // namespace GameResources
