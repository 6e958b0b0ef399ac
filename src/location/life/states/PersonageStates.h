#pragma once

#include "location/life/states/ATakerState.h"

namespace Location {

/// A table from kinds to the states that dolls take on for them. Each club enters its own rows when the game
/// starts; a kind that is entered again gets the new ones.
template <class Kind, class State> class StateTable {
public:
    using Maker = std::function<std::shared_ptr<State>(PersonageController& doll)>;
    struct Makers {
        Maker action, breakAction;
    };

    void Add(std::initializer_list<Kind> kinds, const Makers& makers) {
        for (Kind kind : kinds) rows[kind] = makers;
    }
    template <class Action, class BreakAction> void Add(std::initializer_list<Kind> kinds) {
        Add(kinds, {[](PersonageController& doll) { return std::make_shared<Action>(doll); },
                    [](PersonageController& doll) { return std::make_shared<BreakAction>(doll); }});
    }
    /// None for kinds without a row.
    const Makers* Find(Kind kind) const {
        auto row = rows.find(kind);
        return row == rows.end() ? nullptr : &row->second;
    }

private:
    std::map<Kind, Makers> rows;
};

/// What dolls do at places. At kinds without a row they do nothing.
///
///     PersonageTakersStateController::table.Add<ChairTakerState, ChairBreakTakerState>({TakerType::CHAIR});
class PersonageTakersStateController {
public:
    static inline StateTable<TakerType, ATakerState> table;

    static std::shared_ptr<ATakerState> GetCurrentActionState(TakerType kind, PersonageController& doll);
    static std::shared_ptr<ATakerState> GetCurrentBreakActionState(TakerType kind, PersonageController& doll);
};

/// What dolls do with things. Those of kinds without a row they just hold, as BACKGROUND_ITEM.
class PersonageActivitiesSatesController {
public:
    static inline StateTable<ActivityType, AActivityState> table;

    static std::shared_ptr<AActivityState> GetCurrentActionState(ActivityType kind,
                                                                 PersonageController& doll);
    static std::shared_ptr<AActivityState> GetCurrentBreakActionState(ActivityType kind,
                                                                      PersonageController& doll);
};

} // namespace Location
