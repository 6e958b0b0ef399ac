#include "minigames/water/ice_cream/recipe/IceCreamGenerator.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace IceCream {

COMPONENT(IceCreamGenerator, Component, GenerateData, FillDataVariants)

void IceCreamGenerator::Initialize(IGameStateAnnonciator& gameState) {
    gameState.gameStarted.Add(this, &IceCreamGenerator::GenerateData);
}

void IceCreamGenerator::GenerateData() {
    const auto draw = [](const auto& variants) { return EnumerableExtensions::GetRandomElement(variants); };
    // One after the other, so that a seed gives the same wish with every compiler.
    const auto ball1 = draw(ballVariants), ball2 = draw(ballVariants), ball3 = draw(ballVariants);
    const auto corn = draw(cornVariants), topping = draw(toppingVariants), sprinkle = draw(sprinkleVariants);
    newData.SetData(ball1, ball2, ball3, corn, topping, sprinkle);
    dataGenerated.Raise(newData);
}

void IceCreamGenerator::FillDataVariants() {
    for (const auto& part : Resources::LoadAll<AssemblyPartData>("IceCream")) {
        switch (part->stateType) {
        case AssemblyState::CORN_STATE:
            cornVariants.push_back(part);
            break;
        case AssemblyState::BALLS_STATE:
            ballVariants.push_back(part);
            break;
        case AssemblyState::TOPPING_STATE:
            toppingVariants.push_back(part);
            break;
        case AssemblyState::SPRINKLE_STATE:
            sprinkleVariants.push_back(part);
            break;
        case AssemblyState::FINISH_STATE:
            break;
        }
    }
}

} // namespace IceCream
