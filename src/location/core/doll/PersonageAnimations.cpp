#include "location/core/doll/PersonageAnimations.h"

#include "location/NotBuilt.h"

namespace Location {

auto PersonageAnimations::Get(MoveKind kind, PersonagePosition position) -> Row { ::Location::NotBuilt(); }
auto PersonageAnimations::Get(MoveKind kind, int index, PersonagePosition position) -> std::string_view {
    ::Location::NotBuilt();
}

} // namespace Location
