#pragma once

#include "engine/objects/Layers.h"
#include "minigames/drawing_art/find_the_doll/doll/DollController.h"

namespace ArtClub::FindTheDoll {

/// Finds the doll under a finger that is lifted, wherever it came down.
class DollColliderHandler : public Component {
public:
    /// Adds them to those that it knows.
    void SetDolls(const std::vector<Ref<DollController>>& dolls);
    void ForgetDolls() { dollClickHandlers.clear(); }
    /// The dolls with these heads are sought.
    void Init(const std::vector<Looks>& heads);

protected:
    void OnFrame() override;

private:
    Engine::LayerMask tapped; ///< props stay out of it, or they would hide dolls from the finger
    std::vector<Ref<DollClickHandler>> dollClickHandlers;
    FIELDS(tapped)
};

} // namespace ArtClub::FindTheDoll
