#pragma once

namespace Location {

/// Makes known what dolls do at places and with things that every club has.
void AddGenericStates();

} // namespace Location
