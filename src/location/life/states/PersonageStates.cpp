/*
 * Looks up the row of a kind and has its maker build a fresh state for the doll. The two tables
 * differ for a kind without a row: a place yields null, which callers must expect, while a thing
 * falls back to another row.
 */
#include "location/life/states/PersonageStates.h"

namespace Location {

using Takers = PersonageTakersStateController;
using Activities = PersonageActivitiesSatesController;

std::shared_ptr<ATakerState> Takers::GetCurrentActionState(TakerType kind, PersonageController& doll) {
    const auto* row = table.Find(kind);
    return row ? row->action(doll) : nullptr;
}

std::shared_ptr<ATakerState> Takers::GetCurrentBreakActionState(TakerType kind, PersonageController& doll) {
    const auto* row = table.Find(kind);
    return row ? row->breakAction(doll) : nullptr;
}

// BACKGROUND_ITEM must have been entered, as AddItemStates does, before an unknown kind is asked
// for.
static const auto& RowOf(ActivityType kind) {
    const auto* row = Activities::table.Find(kind);
    return row ? *row : *Activities::table.Find(ActivityType::BACKGROUND_ITEM);
}

std::shared_ptr<AActivityState> Activities::GetCurrentActionState(ActivityType kind,
                                                                  PersonageController& doll) {
    return RowOf(kind).action(doll);
}

std::shared_ptr<AActivityState> Activities::GetCurrentBreakActionState(ActivityType kind,
                                                                       PersonageController& doll) {
    return RowOf(kind).breakAction(doll);
}

} // namespace Location
