#pragma once

#include "engine/input/Pointer.h"

namespace KOZ::Utility {

/// Covers what needs the internet while there is none.
class NoInternetPlug : public Component, public Engine::IPointerDown {
public:
    Ref<Object> plug;                 ///< the cover
    bool forAssetBundlesOnly = false; ///< only when content has to be downloaded

    FIELDS(plug, forAssetBundlesOnly)

protected:
    void OnShown() override;
    void OnHidden() override { CancelCalls(); }
    /// Takes the touch, so that nothing behind it does.
    void OnPointerDown(Engine::PointerEvent&) override {}

private:
    void Refresh();
};

} // namespace KOZ::Utility
