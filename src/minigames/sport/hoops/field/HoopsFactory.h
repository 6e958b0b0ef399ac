#pragma once

#include "minigames/sport/hoops/field/ColorData.h"
#include "minigames/sport/hoops/field/Hoop.h"

#include <deque>

namespace Game::SportClub::Hoops::Scripts {

constexpr int playersRow = 0;

/// Lays the endless field: columns of one colour, with a hoop in each row. It starts with one column for each
/// template, in their order.
class HoopsFactory : public Component {
public:
    void Initialize(ColorData colors, Ref<Transform> playersDoll);
    /// The next one to jump into.
    Ref<Hoop> GetCurrentHoop(int row) const { return hoopsGrid.at(row).front(); }
    /// Also adds a column at the far end, to all rows.
    void RemoveFirstHoopFromQueue(int row);
    void CreateNewColumn(int hoopID);
    /// One for each row: such as the player has left behind and out of sight, or else new ones.
    std::vector<Ref<Hoop>> GetHoops(int hoopID);

protected:
    void OnStarted() override;

private:
    Vec3 PlaceOfNextColumn(Vec2 hoopSize) const;

    std::vector<Ref<Hoop>> prefabs;
    Vec3 scale{1, 1, 1}, rowsStep{0, 3, 0}; ///< from one row to the next
    int rows = 1;
    Ref<Transform> leftBorder, topBorder, botBorder;
    float xSpacing = 1; ///< between the rims of two columns
    Ref<TimerBonusFactory> timerBonusFactory;

    int column = 0;
    std::map<int, std::deque<Ref<Hoop>>> hoopsGrid; ///< by row: those that are still to pass
    std::vector<Ref<Hoop>> hoops;
    Ref<Hoop> lastPlaced;
    ColorData colorData;
    Ref<Transform> player;
    FIELDS(prefabs, scale, rowsStep, rows, leftBorder, topBorder, botBorder, xSpacing, timerBonusFactory)
};

} // namespace Game::SportClub::Hoops::Scripts
