#include "minigames/water/ice_cream/steps/AssemblyController.h"

namespace IceCream {

using enum AssemblyState;

COMPONENT(AssemblyController, Component)

constexpr std::array stateList{CORN_STATE, BALLS_STATE, TOPPING_STATE, SPRINKLE_STATE};

void AssemblyController::Initialize(IStandAnnonciator& stand, IICeCreamDataGeneratorAnnonciator& generator) {
    stand.partStanded.Add(this, &AssemblyController::ChangeState);
    stand.userDataChanged.Add(this, &AssemblyController::SetUsedData);
    generator.dataGenerated.Add(this, &AssemblyController::SetToCompareData);
}

void AssemblyController::ChangeState(AssemblyState) {
    ++stateCounter;
    stateChanged.Raise(stateCounter < stateList.size() ? stateList[stateCounter] : FINISH_STATE);
}

int AssemblyController::CompareResult() const {
    return dataToCompare && dataUserVariant ? dataToCompare->Compare(&*dataUserVariant) : 0;
}

} // namespace IceCream
