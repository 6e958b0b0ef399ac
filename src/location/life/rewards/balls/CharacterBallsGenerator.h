#pragma once

#include "engine/Engine.h"

namespace Location {

/// Lays out balls with a surprise in them, anew at each visit, while the club has enough left to win. There
/// is at least one then. The points are the children of `positionsHolder`.
class CharacterBallsGenerator : public Component {
public:
    /// There are none until this lesson is over.
    static constexpr const char* lessonKey = "WaterClubLocationTutorial";

    void Initialization(Vec3 ballScale);

private:
    void GenerateBalls(std::vector<Vec3> points, Vec3 ballScale);
    void GenerateBall(Vec3 point, Vec3 ballScale);

    int maxPyedAndFreeContentPercent = 100;   ///< who has so much of the club's things finds no more balls
    int percentGenerationBallInPosition = 50; ///< chance of each point
    std::vector<Ref<Object>> ballsPrefabs;
    Ref<Transform> positionsHolder;
    FIELDS(maxPyedAndFreeContentPercent, percentGenerationBallInPosition, ballsPrefabs, positionsHolder)
};

} // namespace Location
