#include "clubs/dance_draw/draw/places/States.h"
#include "engine/objects/Class.h"

namespace Location::DrawClub {

COMPONENT_LIST(RegisterPlaceParts, DrawingPlaceTaker, BrushDrawingPlaceController,
               PencilDrawingPlaceController, SprayDrawingPlaceController)

void RegisterPlaces() {
    RegisterPlaceParts();
    AddDrawingStates();
}

} // namespace Location::DrawClub
