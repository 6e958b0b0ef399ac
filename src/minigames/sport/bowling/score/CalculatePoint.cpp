#include "minigames/sport/bowling/score/CalculatePoint.h"

namespace Game::Bowling {

COMPONENT(MainTable, Component)
COMPONENT(CalculatePoint, Component)

void CalculatePoint::SetGameSettings(int sets, int players, int pins) {
    bowlers.clear();
    for (int id = 0; id < std::max(players, 1); ++id) bowlers.emplace_back(id, sets);
    maxCount = pins;
}

void CalculatePoint::SetPointToSet(BowlerType type, int set, int points) {
    currentSet = set;
    Bowler& bowler = bowlers.at(size_t(type));
    const bool isFirstBall = bowler.Sets.at(set).Points.empty();
    const std::string mark = TextOf(bowler.Record(set, points, maxCount), points);
    mainTable->WritePoint(mark);

    const auto table =
        std::ranges::find_if(uiClickTable, [&](const auto& one) { return one->GetBowler() == type; });
    if (table == uiClickTable.end()) return;
    (*table)->ResetTable(bowler);
    (*table)->WriteToTable(set, isFirstBall, mark, bowler.CalculateTotal(set), bowler.CalculateTotal());
}

std::string CalculatePoint::TextOf(Mark mark, int points) const {
    switch (mark) {
    case Mark::Miss:
        return missMark;
    case Mark::Spare:
        return spareMark;
    case Mark::Strike:
        return strikeMark;
    case Mark::Number:
        break;
    }
    return std::to_string(points);
}

} // namespace Game::Bowling
