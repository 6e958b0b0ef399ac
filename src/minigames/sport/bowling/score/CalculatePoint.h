#pragma once

#include "minigames/sport/bowling/score/MainTable.h"
#include "minigames/sport/bowling/score/UIClickTable.h"

namespace Game::Bowling {

/// Keeps all bowlers' frames, and writes each ball on the sheets.
class CalculatePoint : public Component {
public:
    void SetGameSettings(int sets, int players, int pins);
    void SetPointToSet(BowlerType type, int set, int points);
    int GetScore(BowlerType type) const { return bowlers.at(size_t(type)).CalculateTotal(); }
    void ShowHitPoints(int points) { mainTable->WritePoint(points); }
    /// The frame of the last ball.
    int CurrentSet() const { return currentSet; }

private:
    std::string TextOf(Mark mark, int points) const;

    Ref<MainTable> mainTable;
    std::vector<Ref<UIClickTable>> uiClickTable;
    std::string missMark = "-", strikeMark = "X", spareMark = "/";
    std::vector<Bowler> bowlers;
    int currentSet = 0;
    int maxCount = 0; ///< pins
    FIELDS(mainTable, uiClickTable, missMark, strikeMark, spareMark)
};

} // namespace Game::Bowling
