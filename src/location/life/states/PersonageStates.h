#pragma once

#include "location/life/states/ATakerState.h"

namespace Location {

/// Makes a state of that class for each doll anew, with these values after the doll.
template <class State, class... Values> auto StateOf(Values... values) {
    return [=](PersonageController& doll) { return std::make_shared<State>(doll, values...); };
}

/// A table from kinds to the states that dolls take on for them. Each club enters its own rows when the game
/// starts; a kind that is entered again gets the new ones.
template <class Kind, class State> class StateTable {
public:
    using Maker = std::function<std::shared_ptr<State>(PersonageController& doll)>;
    struct Makers {
        Maker action, breakAction;
    };

    void Add(std::initializer_list<Kind> kinds, Maker action, Maker breakAction) {
        for (Kind kind : kinds) rows[kind] = {action, breakAction};
    }
    template <class Action, class BreakAction> void Add(std::initializer_list<Kind> kinds) {
        Add(kinds, StateOf<Action>(), StateOf<BreakAction>());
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
///     auto& places = PersonageTakersStateController::table;
///     places.Add({STEP}, Stand({.move = Move::Loop, .stay = {10, 3}}), Leave({.way = Way::Walk}));
///     places.Add({TENNIS_PLACE}, StateOf<TennisTableTakerState>(), Leave({.way = Way::InPlace}));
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
