#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// Knows in which zone of the club the doll is, and whether a finger holds her down where the panel of dolls
/// lies. She gets there only by a pull downwards: a finger that takes her by the shoes is that low already.
class CabinetsPositionChecker : public Component {
public:
    struct CabinetData {
        CabinetType cabinetType = CabinetType::NONE;
        float posxMax = 0, posxMin = 0;
        FIELDS(cabinetType, posxMax, posxMin)
    };

    static inline Event<> onEnterDownPosition, onExitDownPosition;
    Event<CabinetType> cabinetChanged; ///< she has walked or been carried into another zone

    Ref<PersonageController> personageController;
    CabinetType cabinetTypeIn = CabinetType::NONE;
    bool inDownPosition = false;
    bool isForCards = false; ///< she was taken while the panel was up: a finger may aim at its cards

    /// For a doll that was put somewhere: no news.
    void CheckFirstCabinetByPosition(Vec3 position);
    CabinetType ZoneAt(float x) const;

    FIELDS(offsetYTolerance, sceneCabinetsData)

protected:
    void OnFrame() override;

private:
    const CabinetData* Find(float x) const;
    void CheckPosition(float y);
    bool IsPulledDown() const;
    bool IsOverHerGoal() const;

    float offsetYTolerance = 0; ///< how far above the lowest ground the panel begins
    std::vector<CabinetData> sceneCabinetsData;
    float highestFinger = 0; ///< pixels; since it came down on her
};

} // namespace Location
