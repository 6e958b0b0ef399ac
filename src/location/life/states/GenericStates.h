#pragma once

namespace Location {

// Each makes known what dolls do at places, or with things, that are no club's own.

void AddPlaceStates();
void AddTrampolineStates();
void AddRideStates();
void AddItemStates();
void AddClothesStates();

/// All of them, and the components that they read.
void RegisterGenericStates();

} // namespace Location
