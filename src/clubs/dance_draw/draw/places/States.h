#pragma once

namespace Location::DrawClub {

/// Makes known what dolls do at the three drawing places, and with their tools.
void AddDrawingStates();

} // namespace Location::DrawClub
