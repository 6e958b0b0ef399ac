#pragma once

#include "engine/skeleton/UiSkeleton.h"
#include "foundation/Kinds.h"

namespace Game::Scripts::CharactersModule {

/// Scales and moves a skeleton so that all that is seen of it fills the rectangle of the object above. What
/// is lower than `lowest`, in its own space, hangs out.
void FillWith(Engine::UiSkeleton& skeleton, float largestScale,
              float lowest = std::numeric_limits<float>::lowest());

/// Shows a thing to wear without its doll, as large as its own rectangle allows. It starts with `skin`, or
/// else with what the `SkinItemButton` above it puts on. Of a pair of eyes it shows one, and a ClipArea on
/// its own object cuts the other off.
class SkinIcon : public Component {
public:
    void Show(const std::string& skin, ItemType itemType);

protected:
    void OnStarted() override;

private:
    Ref<Engine::UiSkeleton> skeleton; ///< right below
    Ref<Object> nothing;              ///< is seen for what takes off
    Ref<Object> velvet;               ///< is seen below jewellery, of which some is white
    std::string skin;
    ItemType itemType{};
    FIELDS(skeleton, nothing, velvet, skin, itemType)
};

} // namespace Game::Scripts::CharactersModule
