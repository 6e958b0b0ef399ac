#include "engine/objects/Class.h"

namespace Location {

COMPONENT_LIST(RegisterOutfits, OutfitVariantGetter, OutfitVariantController, OutfitVariantActivity)

/// What every club has.
void RegisterClubThings() { RegisterOutfits(); }

} // namespace Location
