#pragma once

#include "engine/draw/TextRenderer.h"
#include "engine/ui/Label.h"
#include "foundation/economy/ResourceBilling.h"

namespace GameResources {

/// Writes a price into texts, and keeps them right when it changes.
class PriceTextSetter : public Component {
public:
    void SetPriceToText();

protected:
    void OnCreated() override { resourceBilling->OnPriceChanged.Add(this, &PriceTextSetter::SetPriceToText); }
    void OnStarted() override {
        if (isSetPriceOnStart) SetPriceToText();
    }

private:
    Ref<ResourceBilling> resourceBilling;
    Ref<Engine::Label> text;
    Ref<Engine::TextRenderer> meshText; ///< the same in the world
    bool isSetPriceOnStart = true;
    FIELDS(resourceBilling, text, meshText, isSetPriceOnStart)
};

} // namespace GameResources
