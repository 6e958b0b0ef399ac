#pragma once

#include "engine/Engine.h"

namespace Showroom {

/// A sheet with a tile for each end panel. A tap ends that game with made-up results; the panel's button then
/// leads back to the sheet.
class PanelSheet : public Component {
protected:
    void OnStarted() override;

private:
    void Show(const std::string& key);

    Ref<Object> tile; ///< a template with a `Button` and the pictures "Frame", "Sign" and "Cup"
    FIELDS(tile)

    size_t nextName = 0;
};

} // namespace Showroom
