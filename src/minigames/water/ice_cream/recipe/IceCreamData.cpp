#include "minigames/water/ice_cream/recipe/IceCreamData.h"

namespace IceCream {

SETTINGS(AssemblyPartData, SettingsAsset)

namespace {

IceCreamData::Part Unset(AssemblyState state, AssemblyPart part) {
    auto* data = new AssemblyPartData;
    Resources::Adopt(*data);
    data->Initialize(state, part, 0, nullptr);
    return data;
}

} // namespace

void AssemblyPartData::Initialize(AssemblyState state, AssemblyPart part, int newId,
                                  Ref<Engine::Sprite> picture) {
    stateType = state;
    partType = part;
    id = newId;
    sprite = std::move(picture);
}

void IceCreamData::Initialize() {
    using enum AssemblyState;
    using enum AssemblyPart;
    SetData(Unset(BALLS_STATE, BALL1), Unset(BALLS_STATE, BALL2), Unset(BALLS_STATE, BALL3),
            Unset(CORN_STATE, CORN), Unset(TOPPING_STATE, TOPPING), Unset(SPRINKLE_STATE, SPRINKLE));
}

void IceCreamData::SetData(Part ball1, Part ball2, Part ball3, Part corn, Part topping, Part sprinkle) {
    balls = {std::move(ball1), std::move(ball2), std::move(ball3)};
    cornData = std::move(corn);
    toppingData = std::move(topping);
    sprinklelData = std::move(sprinkle);
}

void IceCreamData::SetData(const Part& partData) {
    for (Part* own : {&cornData, &toppingData, &sprinklelData}) {
        if ((*own)->partType != partData->partType) continue;
        *own = partData;
        return;
    }
}

void IceCreamData::SetBallsData(const Part& data, int indexBall) {
    if (indexBall >= 0 && indexBall < std::ssize(balls)) balls[size_t(indexBall)] = data;
}

int IceCreamData::Compare(const IceCreamData* rightSide) const {
    if (!rightSide) return 0;
    const auto own = All(), other = rightSide->All();
    int same = 0;
    for (size_t i = 0; i < own.size(); ++i)
        if (own[i]->id == other[i]->id) ++same;
    return same;
}

} // namespace IceCream
