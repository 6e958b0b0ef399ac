#pragma once

#include "foundation/Kinds.h"

#include <span>
#include <variant>

namespace Location {

/// What a doll moves for: a thing in her hands, a place, or an action.
using MoveKind = std::variant<ActivityType, TakerType, ActionsTypes>;

/// The names of the dolls' movements, in rows by kind. Callers name them by their place in the row, so the
/// order stays; names that a doll lacks are harmless.
class PersonageAnimations {
public:
    using Row = std::span<const std::string_view>;

    static constexpr std::string_view dragToLeft = "moveVUB_Lf", dragToRight = "moveVUB_Rt",
                                      dragStay = "moveVUB_idle";

    /// Empty when there is none. Things that dolls don't use on seats have one row for both.
    static Row Get(MoveKind kind, PersonagePosition position = PersonagePosition::STAY);
    /// The name at that place; empty past the row's end.
    static std::string_view Get(MoveKind kind, int index,
                                PersonagePosition position = PersonagePosition::STAY);
};

} // namespace Location
