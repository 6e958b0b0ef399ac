#pragma once

#include "minigames/water/ice_cream/Annonciators.h"

namespace IceCream {

/// Counts the steps, and knows both recipes.
class AssemblyController : public Component, public IAssemblyAnnonciator {
public:
    void Initialize(IStandAnnonciator& stand, IICeCreamDataGeneratorAnnonciator& generator);
    /// Goes on by one step, whichever was reported.
    void ChangeState(AssemblyState finished);
    void SetToCompareData(const IceCreamData& data) { dataToCompare = data; }
    void SetUsedData(const IceCreamData& userData) { dataUserVariant = userData; }
    /// How many parts are as wished.
    int CompareResult() const;

private:
    size_t stateCounter = 0;
    std::optional<IceCreamData> dataToCompare, dataUserVariant;
};

} // namespace IceCream
